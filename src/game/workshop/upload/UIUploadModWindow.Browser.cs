namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

// The ways from this window into the browser.
public sealed partial class UIUploadModWindow
{
    private async Task LogIn()
    {
        ShowOnly(_mainPanel);
        if (await _modIOService.RequestAuthentication() && this.IsAlive())
            await UploadMod();
    }

    private Task OpenDashboard()
    {
        _uiService.CloseWindow<UIUploadModWindow>();
        return Task.CompletedTask;
    }
}
