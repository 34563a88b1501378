namespace Tarnwick.Data.Menus;

using CodeBase.UI.Windows;

/// <summary>The menus, the dialogs and the windows around ads.</summary>
internal static class MenusContent
{
    public static void Register()
    {
        Register<UIMessageWindow>(Dialogs.Message);
        Register<UIBinaryOptionWindow>(Dialogs.Question);

        Register<UIFakeAdsBannerWindow>(TesterWindows.Banner);
        Register<UIFakeAdsInterstitialWindow>(TesterWindows.Interstitial);
        Register<UIFakeAdsRewardWindow>(TesterWindows.Reward);
        Register<UIEventsTrayWindow>(TesterWindows.EventsTray);
    }

    private static void Register<T>(Func<SceneObject> template) => Assets.ByAddress.Register(typeof(T).Name, template);
}
