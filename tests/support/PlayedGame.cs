namespace Tarnwick.Testing;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data;

/// <summary>
/// The real game, booted on a simulated clock and played through its controls. Each area adds its own moves in a part of this
/// class.
/// </summary>
public sealed partial class PlayedGame : TestEngine
{
    private PlayedGame(string? dataFolder, Seed seed)
        : base(dataFolder, seed)
    {
    }

    public SceneEntity? ActiveScene => Service<GameScenesService>().ActiveScene;

    /// <summary>Launches the game and does no more: on a fresh profile, everything that a newcomer meets is still to come.</summary>
    public static PlayedGame Launch(GameOptions? options = null, string? dataFolder = null, Seed seed = default, Action? prepare = null)
    {
        var game = new PlayedGame(dataFolder, seed);
        prepare?.Invoke();
        GameContent.Start(options ?? new GameOptions());
        return game;
    }

    /// <summary>Starts at the main menu, as someone who has accepted the terms and finished the tutorials.</summary>
    public static PlayedGame Start(GameOptions? options = null, string? dataFolder = null, Seed seed = default)
    {
        PlayedGame game = Launch(options, dataFolder, seed, MarkIntroductionsDone);
        game.RunUntil(() => game.ActiveScene is { SceneTag: SceneTag.MainMenu } && game.Sees("PLAY"), seconds: 30f);
        return game;
    }

    /// <summary>Starts in a sandbox location, without going through the menus. It is bare unless asked to be furnished.</summary>
    public static PlayedGame StartIn(
        string location = "Plane", GameOptions? options = null, Seed seed = default, bool furnished = false)
    {
        PlayedGame game = Start(options, seed: seed);
        if (!furnished)
            Unfurnish(location);

        game.Enter(game.Service<StaticDataService>().GetAllSandboxScenesData().Single(scene => scene.Name == location));
        game.WaitForPlayer();
        game.WaitUntilPlayable();
        return game;
    }

    /// <summary>Leaves out the loose things and the strollers that a location starts with, which get in a test's way.</summary>
    public static void Unfurnish(string location) => Assets.ByPath.Unregister(Data.Sandbox.Furnishings.PathOf(location));

    /// <summary>A service of the scene or of the application.</summary>
    public T Service<T>() where T : class => SceneDirector.SceneContainer.Resolve<T>();

    public void Enter(SceneEntity scene, LocationSaveData? save = null)
    {
        bool hasArrived = false;
        Service<GameScenesService>().LoadSceneByID(scene.ID, () => hasArrived = true, save);
        RunUntil(() => hasArrived);
        RunFrames();
    }

    public static void MarkIntroductionsDone()
    {
        string[] keys =
        [
            "OstrelGDPR", "ID_MAINMENU_TUTORIAL__STATE",
            "ID_TUTORIAL_SPAWN_PHASE_STATE", "ID_TUTORIAL_CONTROL_PHASE_STATE", "ID_TUTORIAL_BUILD_PHASE_STATE",
        ];
        Array.ForEach(keys, key => Preferences.SetInt(key, 1));
    }
}
