namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>The menus' way to the workshop's browser window.</summary>
public static class ModBrowser
{
    public static void Open(UIService uiService) => uiService.OpenWindow<UIModioBrowserWindow>().Unawaited();
}
