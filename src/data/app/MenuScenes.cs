namespace Tarnwick.Data.App;

using CodeBase.Infrastructure;
using Tarnwick.Data.Locations;
using OstrelSDK.Module.Core;

/// <summary>The scenes that come before play.</summary>
internal static class MenuScenes
{
    public static void Boot()
    {
        SceneParts.Installers();
        new SceneObject("Bootstrapper").Add<GameBootstraper>();
        new SceneObject("Publisher SDK").Add<OstrelBootstrap>();
    }

    public static void MainMenu()
    {
        SceneParts.Installers();
        Scenery.MenuBackdrop.Build();
        SceneParts.MainCamera(Scenery.MenuBackdrop.CardView);
    }
}
