/*
 * Covers the profile, the options and signing out. Profile and options both ask for a sign-in
 * first, and go on only if it succeeded and the window is still open. Signing out closes the
 * browser.
 */
using Tarnwick.Providers.Mods.UI;

// The player's own side of the browser.
public sealed partial class UIModioBrowserWindow
{
    /// <summary>
    /// A signed-in player gets true at once, without a request.
    /// </summary>
    public async Task<bool> EnsureAuthenticated() => UserIsLoggedIn || await _modIOService.RequestAuthentication();

    public async Task OpenProfile()
    {
        if (!await EnsureAuthenticated() || !IsOpen)
            return;

        _uiService.CloseWindow<UIModioUploadWindow>();
        // Text and tag are emptied before the panel is shown, so a search left over from the
        // storefront does not narrow the profile's lists.
        ModSearch.Default?.ApplyText("");
        _filterDisplay.ClearFilter();
        _userProfilePanel.Show();
    }

    public void CloseProfile()
    {
        // First, or the profile's own filter row would put its tag back.
        _userProfilePanel.Hide();
        _filterDisplay.ClearFilter();
        SelectDefaultTab();
    }

    public void SelectDefaultTab() => UIModioUserProfilePanel.SelectAnew(_defaultTabToggle);

    public void SelectProfileSentTab() => UIModioUserProfilePanel.SelectAnew(_userProfilePanel.PendingTabToggle);

    public async Task OpenOptions()
    {
        if (await EnsureAuthenticated() && IsOpen)
            await _uiService.OpenWindow<UIModioProfileWindow>();
    }

    public void LogoutButtonOnClicked()
    {
        if (!UserIsLoggedIn)
        {
            Log.Warning("Log out attempt when user is not logged in.");
            return;
        }

        _modIOService.LogoutUser();
        Close();
    }
}
