namespace Tarnwick.Data.App;

using CodeBase.Infrastructure.Services;
using OstrelSDK.Module.Core;
using Tarnwick.Toolkit.Graphs;

/// <summary>
/// The scenes that no menu of the game leads to: those of the older game, and the kits' demos. A launch names one of them, and only
/// such a launch registers their content.
/// </summary>
public static class SideScenes
{
    private const string Folder = "SideScenes/";

    public static IEnumerable<string> Names =>
        Assets.ByAddress.Keys.Where(key => key.StartsWith(Folder, StringComparison.Ordinal)).Select(key => key[Folder.Length..]);

    /// <param name="name">What a launch calls it: lower case, with hyphens.</param>
    public static void Register(string name, Action build) =>
        Assets.ByAddress.Register(AddressOf(name), () => new SceneAsset(build) { AssetName = name });

    public static string AddressOf(string name) => Folder + name;

    /// <summary>The first scene of such a launch. It leaves the choice of the next one to the start-up graph.</summary>
    internal static void Boot()
    {
        SceneParts.Installers();
        new SceneObject("Publisher SDK").Add<OstrelBootstrap>();

        var bootstrap = new SceneObject("Bootstrap");
        bootstrap.Add<Bootstrap>();
        StateMachineStandaloneLoader loader = bootstrap.Add(new StateMachineStandaloneLoader { IsEnabled = false });
        Ostrel.InvokeAfterInitialize(() => loader.IsEnabled = true);
    }

    /// <summary>The start-up graph's last step. An older location goes through its service, which must know where the player is.</summary>
    internal sealed class Enter(string name) : GraphAction<LocationsService>
    {
        protected override void WhenStarted()
        {
            string address = AddressOf(name);
            if (Agent.AllLocationsData.Find(location => location.SceneAssetReference.Address == address) is { } older)
                Agent.LoadLocation(older);
            else
                SceneDirector.LoadAsync(address).Unawaited();

            End();
        }
    }
}
