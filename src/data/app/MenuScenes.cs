namespace Tarnwick.Data.App;

using CodeBase.Infrastructure;
using Tarnwick.Data.Locations;

/// <summary>The scenes that come before play.</summary>
internal static class MenuScenes
{
    public static void Boot()
    {
        SceneParts.Installers();
        new SceneObject("Bootstrapper").Add<GameBootstraper>();
    }

    public static void MainMenu()
    {
        SceneParts.Installers();
        Scenery.MenuBackdrop.Build();
        SceneParts.MainCamera(Scenery.MenuBackdrop.CardView);
    }
}
