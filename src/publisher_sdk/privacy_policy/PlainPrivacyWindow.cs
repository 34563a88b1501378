/*
 * Builds a simple privacy window in code, with the description, two link buttons and an accept
 * button. The accept button only stores the acceptance through PrivacyPolicyController.Accept.
 * Closing the window is left to the caller, which gets its scene object.
 */
namespace OstrelSDK.Module.PrivacyPolicy;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Providers;
using Tarnwick.Toolkit.UI;

/// <summary>Asks for the player's acceptance when the settings name no window, so that the start-up never waits on nothing.</summary>
internal static class PlainPrivacyWindow
{
    private const float Width = 600f;

    public static SceneObject Open(IPrivacyPolicyService service)
    {
        Ostrel.Logger.LogError("The settings have no privacy window. A plain one is shown instead.");
        PrivacyPolicyTexts texts = PrivacyPolicyTexts.Defaults;
        WindowNode window = Ui.Window(texts.Header, Width,
            Ui.Paragraph(PrivacyPolicyController.DescriptionFor(service, texts)),
            Ui.Actions(
                ButtonFor(texts.PrivacyPolicyLinkText, service.OpenPrivacyPolicyLink),
                ButtonFor(texts.TermsOfUseLinkText, service.OpenTermsOfUseLink),
                ButtonFor(texts.AcceptButton, () => PrivacyPolicyController.Accept(service)).Primary()));
        // Without a close button the player cannot dismiss the window unanswered, which would
        // leave the start-up waiting for an acceptance with nothing on screen.
        return OverlayOrder.Raise(window.WithoutCloseButton(), OverlayOrder.PrivacyWindow);
    }

    private static ButtonNode ButtonFor(string text, Action action) => Ui.Button(text).Adjusted(button => button.Widget.Clicked += action);
}
