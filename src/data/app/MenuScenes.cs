/*
 * Builds the boot scene, with the bootstrapper, the publisher SDK and the analytics wrappers, and
 * the main menu, with its backdrop, stage, camera and controllers. Both begin with
 * SceneParts.Installers, which brings the window service. GameContent.Start loads Boot unless
 * another game supplies its own, and AppContent registers MainMenu.
 */
namespace Tarnwick.Data.App;

using CodeBase.Infrastructure;
using CodeBase.UI;
using CodeBase.Utilities;
using OstrelSDK.Module.Core;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Menus;

/// <summary>The scenes that come before play.</summary>
internal static class MenuScenes
{
    public static void Boot()
    {
        SceneParts.Installers();
        new SceneObject("Bootstrapper").Add<GameBootstraper>();
        new SceneObject("Publisher SDK").Add<OstrelBootstrap>();

        var analytics = new SceneObject("Analytics");
        analytics.Add<AppsflyerAnalyticsWrapper>();
        analytics.Add<FacebookAnalyticsWrapper>();
        analytics.Add<GameAnalyticsWrapper>();
    }

    public static void MainMenu()
    {
        SceneParts.Installers();
        Scenery.MenuBackdrop.Build();
        MenuStage.Build();
        SceneParts.MainCamera(Scenery.MenuBackdrop.CardView);

        var menu = new SceneObject("Main menu controller");
        menu.Add<MainMenuController>();
        menu.Add<BanerShower>();
        menu.Add<SendMainMenuStartEvent>();
    }
}
