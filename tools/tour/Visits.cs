namespace Tarnwick.Tour;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data;
using Tarnwick.Data.App;
using Tarnwick.Engine.UI;
using Tarnwick.Testing;

/// <summary>
/// The scenes, windows and kinds of controllable that one scenario came to. Each scenario leaves its list beside its pictures, so a
/// tour that was dealt out to several windows can be checked as a whole.
/// </summary>
internal sealed class Visits
{
    private const string Extension = ".visits.txt";

    private readonly SortedSet<string> _seen = [];

    /// <summary>What the game holds and no list in the folder names.</summary>
    public static List<string> MissedIn(string folder) =>
        [.. Everything().Except(Directory.EnumerateFiles(folder, "*" + Extension).SelectMany(File.ReadLines))];

    public void LookAround()
    {
        if (SceneDirector.Current is { } scene)
            _seen.Add(OfScene(scene.AssetName));

        foreach (UIWindow window in UiSearch.Shown().Select(rect => rect.Get<UIWindow>()).OfType<UIWindow>())
            _seen.Add(OfWindow(window.GetType()));

        if (SceneDirector.SceneContainer.TryResolve<PlayerManager>()?.CurrentInteractableObjectController is { } controller)
            _seen.Add(OfControllable(controller.Interactable.GetType()));
    }

    public void Keep(string folder, string scenario) => File.WriteAllLines(Path.Combine(folder, scenario + Extension), _seen);

    /// <summary>Whatever is registered here must be visited.</summary>
    private static List<string> Everything()
    {
        using var engine = TestEngine.Start();
        GameContent.Register();
        SideLaunch.RegisterAll();

        IEnumerable<Type> windows = AppDomain.CurrentDomain.GetAssemblies()
            .SelectMany(assembly => assembly.GetTypes()).Where(type => type.IsSubclassOf(typeof(UIWindow)) && HasTemplate(type));
        return
        [
            .. Assets.ByPath.LoadAll<SceneEntity>(StaticDataService.EntitiesFolder).Select(scene => OfScene(scene.Name)),
            .. SideScenes.Names.Select(OfScene),
            .. windows.Select(OfWindow),
            .. Assets.ByPath.Load<ControllersData>(ControllersData.Path)!.ControllablePairs.Select(row => OfControllable(row.Interactable)),
        ];
    }

    /// <summary>The current game files a window under the short name of its class, the older one under the full name.</summary>
    private static bool HasTemplate(Type window) => Assets.ByAddress.Contains(window.Name) || Assets.ByAddress.Contains(window.FullName!);

    private static string OfScene(string name) => $"the scene {name}";

    private static string OfWindow(Type window) => $"the window {window.FullName}";

    private static string OfControllable(Type entity) => $"the controllable {entity.Name}";
}
