namespace Tarnwick.Data.App;

using CodeBase.Infrastructure.Installers;
using Tarnwick.Data.Demos;
using Tarnwick.Data.Older;
using Tarnwick.Toolkit.Graphs;

/// <summary>A launch that starts in a scene of the older game, or in a demo.</summary>
public sealed class SideLaunch(string scene) : IOtherGame
{
    public string Scene => scene;

    public static void RegisterAll()
    {
        OlderContent.Register();
        DemosContent.Register();
    }

    public void Register() => RegisterAll();

    public void Boot() => SideScenes.Boot();

    public GraphNode[] AddServices(SceneObject application, GlobalServicesInstaller current) =>
        OlderApplication.Add(application, current, scene);
}
