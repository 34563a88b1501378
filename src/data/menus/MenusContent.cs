/*
 * Ties the address of each menu, dialog and card to the method that builds it. Register is to run
 * before any of these addresses is asked for. It passes the building methods on without calling
 * them, so no window is built during registration. Most addresses are the name of the window's
 * class, which the private overload works out.
 */
namespace Tarnwick.Data.Menus;

using _Tarnwick2.CodeBase.UI.Windows.PauseMenu;
using CodeBase.Infrastructure.Factories;
using CodeBase.UI.Windows;

/// <summary>The menus, the dialogs and the windows around ads.</summary>
internal static class MenusContent
{
    public static void Register()
    {
        Register<UIMainMenuWindow>(MainMenu.Build);
        Register<UIChooseEditorsWindows>(EditorWindows.Choice);
        Register<UIEditorSelectorWindow>(EditorWindows.Selector);
        Register<UIPauseMenuWindow>(OptionWindows.Pause);
        Register<UISettingsWindow>(OptionWindows.Settings);

        Register<UISandboxSelectionWindow>(LocationWindows.Selection);
        Register<UISceneSelectionWindow>(LocationWindows.SceneSelection);
        Register<UILocationButton>(LocationWindows.LocationCard);
        // The map card is looked up by an address that UIFactory defines, not by its class name,
        // so it has to skip the helper and use that same constant.
        Assets.ByAddress.Register(UIFactory.MapEditorLocationButtonAddress, LocationWindows.MapCard);

        Register<UISaveLocationWindow>(SaveWindows.Save);
        Register<UILoadLocationWindow>(SaveWindows.Load);
        Register<UILocationSaveDataButton>(SaveWindows.ListItem);
        Register<UIDeleteSaveDataWindow>(SaveWindows.Delete);

        Register<UILoadingWindow>(LoadingWindows.Plain);
        Register<UILoadingWithParamsWindow>(LoadingWindows.WithCaption);
        Register<UIMessageWindow>(Dialogs.Message);
        Register<UIBinaryOptionWindow>(Dialogs.Question);

        Register<UIInterstitialWindow>(AdWindows.Countdown);
        Register<UINoAdsChoiseWindow>(AdWindows.Choice);
        Register<UINoAdsFreeWindow>(AdWindows.FreeOffer);
        Register<UIDisableAdsWindow>(AdWindows.DueOffer);
        Register<UIAdsDisabledWindow>(AdWindows.Disabled);
        Register<UIFailedToLoadAdsWindow>(AdWindows.Failed);

        Register<UIFakeAdsBannerWindow>(TesterWindows.Banner);
        Register<UIFakeAdsInterstitialWindow>(TesterWindows.Interstitial);
        Register<UIFakeAdsRewardWindow>(TesterWindows.Reward);
        Register<UIEventsTrayWindow>(TesterWindows.EventsTray);
        Register<UITestingWindow>(DeveloperWindow.Build);
    }

    /// <summary>
    /// The key is the bare class name without its namespace, for example "UIPauseMenuWindow".
    /// Renaming a class therefore changes its address, and two classes of the same name in
    /// different namespaces would get the same key.
    /// </summary>
    private static void Register<T>(Func<SceneObject> template) => Assets.ByAddress.Register(typeof(T).Name, template);
}
