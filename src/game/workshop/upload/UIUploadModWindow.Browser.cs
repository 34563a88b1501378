namespace _Tarnwick._0._CodeBase.UI.Workshop.NewWorkshop;

using CodeBase.UI.Windows;
using Tarnwick.Providers.Mods;

// The ways from this window into the browser.
public sealed partial class UIUploadModWindow
{
    /// <summary>The sign-in panels are the browser's, so that opens over this window until they are done.</summary>
    private async Task LogIn()
    {
        SetWorking(true);
        ShowOnly(_mainPanel);
        await _uiService.OpenWindow<UIModioBrowserWindow>();
        await Wait.NextFrame;
        await WhileLoading();
        SetWorking(false);
        if (!await _modIOService.RequestAuthentication() || !IsOpen)
            return;

        // The sign-in's loading window is the one that the upload uses, and is about to be closed.
        await WhileLoading();
        _uiService.CloseWindow<UIModioBrowserWindow>();
        await UploadMod();
    }

    private async Task OpenDashboard()
    {
        Mod mod = _createdMod!;
        _uiService.CloseWindow<UIUploadModWindow>();
        if (await _uiService.OpenWindow<UIModioBrowserWindow>() is not { } browser)
            return;

        await Wait.NextFrame;
        await WhileLoading();
        await browser.OpenProfile();
        if (!browser.IsOpen)
            return;

        browser.SelectProfileSentTab();
        browser.OpenModDisplay(mod);
    }

    private Wait WhileLoading() => Wait.While(() => _uiService.GetWindow<UILoadingWithParamsWindow>() is { IsOpen: true });
}
