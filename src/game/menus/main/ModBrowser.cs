namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>The menus' way to the workshop's browser window, which they know only by its address.</summary>
public static class ModBrowser
{
    private const string Address = "UIModioBrowserWindow";

    public static bool Exists => Assets.ByAddress.Contains(Address);

    public static void Open(UIService uiService)
    {
        if (Assets.ByAddress.Load<SceneObject>(Address) is { } template)
            uiService.OpenWindow(template.Require<UIWindow>().GetType()).Unawaited();
    }
}
