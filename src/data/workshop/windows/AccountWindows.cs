/*
 * Builds the account window and the window that shows a mod just received. Both methods first
 * create the window's component, then lay out the controls, which write themselves into its fields
 * through out arguments, and at the end attach the component to the finished window.
 */
namespace Tarnwick.Data.Workshop;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The small windows that open over the browser.</summary>
internal static class AccountWindows
{
    public static SceneObject Profile()
    {
        var profile = new UIModioProfileWindow();
        WindowNode window = Ui.Window("Your account", 480f,
            Ui.Group(
                Ui.Field("Name", Ui.Text().Bold().Verbatim().As(out profile._login)),
                Ui.Field("E-mail", Ui.Text().Bold().Verbatim().As(out profile._email))),
            Ui.Paragraph("If you sign out, the mods that you have installed stay on this computer."),
            Ui.Row(Ui.Button("Sign out", Icons.Exit).Danger().AsButton(out profile._logoutButton)).Along(Align.End));
        // Comes after the layout because the sign-out button is not set until then. The analytics
        // watch that same button and the window's own cross.
        return window.Above(MenuOrder.Window).AsWindow(profile)
            .With(new UIModioProfileAnalytics { _logoutButton = profile._logoutButton, _closeButton = window.Cross });
    }

    public static SceneObject Received()
    {
        var received = new UIModPurchasedWindow();
        WindowNode window = Ui.Window("It's yours!", 400f,
            StoreParts.Well(Ui.Picture().As(out received._modImage).Fill()).Height(198f),
            Ui.Heading("").Centered().Verbatim().As(out received._modName),
            Ui.Button("Great").Primary().Keep(out ButtonNode ok));
        // The button is made while the window is still being put together, so closing can be wired
        // only now that the window exists.
        ok.ClosesThe(window);
        return window.Above(MenuOrder.Window).AsWindow(received);
    }
}
