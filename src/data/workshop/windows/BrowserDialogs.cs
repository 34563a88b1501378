/*
 * Builds the dialogs of the mod browser and ties them to their panels. Build creates the panels
 * that several dialogs share, passes them to the methods that lay out the windows, and returns the
 * nodes in stacking order. Buttons hold the panel they act on, so sign-in can open the e-mail form
 * or a notice without searching for it. ReportedTo notes buttons in the analytics along the way.
 */
namespace Tarnwick.Data.Workshop;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The questions and notices that come up over the browser, the one that lies lowest first.</summary>
internal static class BrowserDialogs
{
    private const string Terms = "Share only what you have made yourself, and nothing that is meant to hurt anybody. Whoever uses the same "
        + "workshop folder may download and play what you publish, and whoever keeps that folder may take it out.";

    /// <summary>
    /// The e-mail dialog makes the same promise about the address, so change both texts together.
    /// </summary>
    private const string Privacy = "The workshop is a folder, and nothing is sent over the internet. It holds your player name, what you "
        + "publish, download, rate, follow and report. An e-mail address, if you give one, stays in your own preferences.";

    public static Node[] Build(UIModioBrowserWindowAnalytics analytics, out ModioAuthenticationPanelCallbacks callbacks)
    {
        (ModSignInPanel signIn, ModEmailPanel email, ModMessagePanel message, ModErrorPanel error) =
            (new ModSignInPanel(), new ModEmailPanel(), new ModMessagePanel(), new ModErrorPanel());
        // These must be the same panels that the dialogs below are attached to, or the callbacks
        // would act on panels that are not in the window.
        callbacks = new ModioAuthenticationPanelCallbacks { _authenticationPanel = signIn, _modioAuthenticationIEmailPanel = email };
        // The notices come after the sign-in dialog because its buttons open the terms and the
        // privacy text in one of them, and that has to lie on top.
        return
        [
            Dependencies(),
            Report(),
            SignIn(signIn, email, message, analytics),
            Email(email),
            Ui.Window("Signing in", 360f, Ui.Row(Ui.Spinner(), Ui.Text("One moment, please.")).Gap(Theme.Gap))
                .AsModPanel(new ModWaitingPanel()),
            Notice("Workshop", message, out message._text),
            Notice("That did not work", error, out error._text),
        ];
    }

    /// <summary>
    /// Adds an entry for the button and returns the same button, so it fits into a chain of calls.
    /// It does not change what a click does, and a second call for one button adds a second entry.
    /// </summary>
    public static ButtonNode ReportedTo(this ButtonNode button, UIModioBrowserWindowAnalytics analytics, string panel, string name)
    {
        analytics._buttons.Add(new() { Button = button, Panel = panel, Name = name });
        return button;
    }

    /// <summary>
    /// The dialog makes its own message label. It goes back through the out argument into the
    /// panel's field, so the panel can change the text later.
    /// </summary>
    private static Node Notice(string title, ModPanel panel, out Label text)
    {
        WindowNode dialog = Ui.Dialog(title, "", Ui.Button("OK").Primary().Keep(out ButtonNode ok));
        ok.ClosesThe(dialog);
        text = dialog.Message;
        return dialog.AsModPanel(panel);
    }

    /// <summary>
    /// The click handlers are static and get their panel as an argument, so they capture nothing.
    /// Terms and privacy share the message panel, and opening one puts its text where the other's
    /// was.
    /// </summary>
    private static Node SignIn(ModSignInPanel panel, ModEmailPanel email, ModMessagePanel message, UIModioBrowserWindowAnalytics analytics)
    {
        WindowNode dialog = Ui.Window("Join the workshop", 560f,
            Ui.Paragraph(
                "With an account you can publish your creations, rate mods and follow their creators. By joining you agree to the terms."),
            Ui.Row(
                Ui.Button("Terms of use", Icons.Document).Small().OnClick(message, static notice => notice.Open(Terms))
                    .ReportedTo(analytics, "TOS", "TermsCondition"),
                Ui.Button("Privacy", Icons.Lock).Small().OnClick(message, static notice => notice.Open(Privacy))
                    .ReportedTo(analytics, "TOS", "PrivacyPolicy"),
                Ui.Button("Add an e-mail address", Icons.Mail).Small().OnClick(email, static form => form.Open())),
            Ui.Actions(
                Ui.Button("Not now").Keep(out ButtonNode cancel).ReportedTo(analytics, "TOS", "Cancel"),
                Ui.Button("Agree and join").Primary()
                    .OnClick(panel, static signIn => signIn.Agree())
                    .ReportedTo(analytics, "TOS", "Agree")));
        // Has to wait until the dialog exists, which is why the button was kept in a variable. It
        // closes the dialog without calling Agree.
        cancel.ClosesThe(dialog);
        return dialog.AsModPanel(panel);
    }

    /// <summary>
    /// The panel gets both the address field and the complaint beneath it, so Submit can read the
    /// one and the panel can reach the other.
    /// </summary>
    private static Node Email(ModEmailPanel panel) => Ui.Window("Your e-mail address", 480f,
        Ui.Paragraph("It is shown in your account window, and never leaves this computer."),
        Ui.TextField("name@example.org", Icons.Mail).As(out panel._address).Named("E-mail"),
        Ui.Note("That is not an e-mail address.").Colored(Theme.Danger).Adjusted(complaint => panel._complaint = complaint),
        Ui.Actions(Ui.Button("Agree and join").Primary().OnClick(panel, static form => form.Submit()))).AsModPanel(panel);

    /// <summary>
    /// No other dialog refers to this panel, so it is made here and not in Build. The list goes
    /// into the panel's field before the button can call Confirm.
    /// </summary>
    private static Node Dependencies()
    {
        var panel = new ModDependenciesPanel();
        return Ui.Window("This mod needs others", 480f,
            ModCards.Dependencies(out panel._dependencies),
            Ui.Actions(Ui.Button("Add them all").Primary().OnClick(panel, static question => question.Confirm()))).AsModPanel(panel);
    }

    /// <summary>
    /// Reason and details are stored in the panel, where Send can read them. The details stop at
    /// 500 characters.
    /// </summary>
    private static Node Report()
    {
        var panel = new ModReportPanel();
        return Ui.Window("Report this mod", 500f,
            Ui.Dropdown("It does not work", "It is offensive", "It is somebody else's work", "Something else").As(out panel._reason),
            Ui.TextArea("Tell us more, if you like").As(out panel._details).Adjusted(details => details.Widget.CharacterLimit = 500),
            Ui.Actions(Ui.Button("Send report", Icons.Flag).Danger().OnClick(panel, static form => form.Send()))).AsModPanel(panel);
    }
}
