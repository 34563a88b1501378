/*
 * Fills the account window each time it opens and signs the player out on request. Construct must
 * run before the logout button or Logout can work, since it supplies the services and the click
 * handler.
 */
using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>The account's name and address, and the way to sign out.</summary>
public sealed class UIModioProfileWindow : UIWindow
{
    [Authored] internal UIButton _logoutButton = null!;
    [Authored] internal Label _login = null!;
    [Authored] internal Label _email = null!;

    private UIService _uiService = null!;
    private ModIOService _modIOService = null!;

    public void Construct(UIService uiService, ModIOService modIOService)
    {
        (_uiService, _modIOService) = (uiService, modIOService);
        // Added without removal, so a second Construct would make one click log out twice.
        _logoutButton.ButtonClicked += _ => Logout();
    }

    public override Task Open(params object?[] parameters)
    {
        _login.Text = ModClient.Current.User?.Name ?? "";
        // The address comes from saved preferences, not from the signed-in user.
        _email.Text = Preferences.GetString(ModEmailPanel.AddressKey, "No Email");
        return base.Open(parameters);
    }

    public void Logout()
    {
        _modIOService.LogoutUser();
        Close();
        _uiService.CloseWindow<UIModioBrowserWindow>();
    }

    protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();
}
