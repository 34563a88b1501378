/*
 * Bundles the clicks and waits that take a player through the store, for the workshop scenarios to
 * share. The usual order is OpenStore, OpenPageOf, GetIt and PlayIt, each of which expects the
 * screen that the one before leaves behind. The properties read the mod server, the search and the
 * client of the game now running.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Providers;
using Tarnwick.Providers.Mods;
using Tarnwick.Providers.Mods.UI;

/// <summary>What a player does in the workshop's browser.</summary>
internal static class StoreMoves
{
    /// <summary>
    /// The cast holds only while the game runs on the folder-based server.
    /// </summary>
    public static FolderModServer Server => (FolderModServer)OutsideServices.Current.Mods;

    /// <summary>
    /// Needs a search to exist, so open the browser first.
    /// </summary>
    public static string[] Listed => [.. ModSearch.Default!.Results.Select(mod => mod.Name)];

    public static string[] Installed => [.. ModClient.Current.InstalledMods.Select(mod => mod.Name)];

    extension(PlayedGame game)
    {
        public void OpenStore()
        {
            if (game.ActiveScene?.SceneTag != SceneTag.MainMenu)
                game.Enter(game.Service<StaticDataService>().GetSceneByTag(SceneTag.MainMenu)!);

            game.WaitFor("WORKSHOP");
            game.Click("WORKSHOP");
            game.WaitOutLoading();
        }

        public void WaitOutLoading()
        {
            // A loading window may take a few frames to appear; without these the check could pass
            // before it opens.
            game.RunFrames(3);
            game.RunUntil(() => game.Service<UIService>().GetWindow<UILoadingWithParamsWindow>() is null, seconds: 20f);
        }

        /// <summary>Searches for the mod, and opens its card.</summary>
        public void OpenPageOf(string name)
        {
            game.TypeInto("Search", name.ToLowerInvariant());
            game.RunFrames(4);
            game.Click(name);
            game.RunFrames(4);
        }

        /// <summary>On a mod's page: watches the video, and waits for the download.</summary>
        public void GetIt()
        {
            game.Click("Get it free");
            game.WaitFor("Great");
            game.Click("Great");
            game.WaitFor("Play now");
        }

        public void PlayIt(SceneTag scene)
        {
            game.Click("Play now");
            game.RunUntil(() => game.ActiveScene?.SceneTag == scene);
            game.WaitForPlayer();
            // Gives the loading window time to open before its absence is taken as the end of
            // loading.
            game.RunFrames(5);
            game.RunUntil(() => game.Service<UIService>().GetWindow<UILoadingWindow>() is null);
            Assert.Null(Scene.Find<UIModioBrowserWindow>());
        }
    }
}
