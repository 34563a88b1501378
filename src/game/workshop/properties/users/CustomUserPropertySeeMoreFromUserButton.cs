namespace CodeBase.UI;

using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>Lists a user's mods, and takes the mod page out of the way of that list.</summary>
public sealed class CustomUserPropertySeeMoreFromUserButton : IUserProperty, IFollowsView
{
    [Authored] internal Button? _button;

    private ModUser? _user;

    public void Show(ModUser? user) => _user = user;

    public void ViewEnabled() => _button?.Clicked += OnClicked;

    public void ViewDisabled() => _button?.Clicked -= OnClicked;

    private void OnClicked()
    {
        if (_user is null)
            return;

        ModSearch.Default?.ShowModsOf(_user);
        if (ModPanels.Find<ModPagePanel>() is { HasFocus: true } page)
            page.Close();
    }
}
