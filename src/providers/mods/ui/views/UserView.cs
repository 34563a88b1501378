/*
 * Passes a user on to the view's properties: one given to Show or, with ShowsSignedInUser set, the
 * client's own user while the view is enabled.
 */
namespace Tarnwick.Providers.Mods.UI;

/// <summary>Shows a user: a mod's creator, or whoever is signed in.</summary>
public sealed class UserView : PropertyView<IUserProperty>
{
    public bool ShowsSignedInUser { get; set; }

    public void Show(ModUser? user) => Properties.ForEach(property => property.Show(user));

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        if (!ShowsSignedInUser)
            return;

        ModClient.Current.UserChanged += Show;
        Show(ModClient.Current.User);
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        // Removing a handler that was never added does nothing, so the flag needs no check.
        ModClient.Current.UserChanged -= Show;
    }
}
