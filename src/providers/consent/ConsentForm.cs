/*
 * Builds the window with the two consent answers and reports the clicked one through a callback. A
 * click does not close the window: the caller gets its scene object and has to destroy it.
 */
namespace Tarnwick.Providers.Consent;

using Tarnwick.Toolkit.UI;

/// <summary>The consent form. It has to be answered, and both answers weigh the same.</summary>
internal static class ConsentForm
{
    private const float Width = 540f;

    public static SceneObject Open(Action<bool> choose)
    {
        // Both buttons are built and stretched alike, so that neither answer stands out.
        ButtonNode refuse = Ui.Button("Do not consent").Grow();
        ButtonNode consent = Ui.Button("Consent").Grow();
        refuse.Widget.Clicked += () => choose(false);
        consent.Widget.Clicked += () => choose(true);

        Node purpose = Ui.Row(
            Ui.Icon(Icons.Shield, Theme.LargeIconSize).Colored(Theme.Accent),
            Ui.Column(Ui.Heading("Store and access information on this device"), Ui.Note("For ads and for usage statistics"))
                .Gap(Theme.TinyGap));
        WindowNode window = Ui.Window("Your privacy choices", Width,
            Ui.Group(purpose.Gap(Theme.LargeGap)),
            Ui.Paragraph("Whichever you choose, nothing leaves this machine and the game plays the same. " +
                "You can change your answer at any time under Privacy Settings."),
            Ui.Row(refuse, consent));
        // Raising it also makes the window outlive a change of scene, so an unanswered form stays
        // open.
        return OverlayOrder.Raise(window.WithoutCloseButton().OnBackdrop(), OverlayOrder.ConsentForm);
    }
}
