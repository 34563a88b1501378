/*
 * Checks scene loading, time, graphics settings, windows and the asset cache of an ordinary game,
 * mostly where something fails or two requests overlap. The services come from a PlayedGame that
 * is started anew for each test, because xUnit creates the class again each time, and Dispose ends
 * it.
 */
namespace Tarnwick.Gameplay.Tests;

using System.Runtime.CompilerServices;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Game.Settings;

public sealed class ServiceTests : IDisposable
{
    private readonly PlayedGame _game = PlayedGame.Start();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnUnknownOrBrokenSceneChangesNothing()
    {
        GameScenesService scenes = _game.Service<GameScenesService>();
        int announced = 0;
        scenes.SceneChangingStarted += () => announced++;

        _game.ExpectError("There is no scene with id 'nowhere'");
        scenes.LoadSceneByID("nowhere", () => Assert.Fail("Nothing was loaded."));
        Assert.Equal(0, announced);

        _game.ExpectError("Failed to load scene Plane");
        SceneEntity plane = _game.Service<StaticDataService>().GetSceneByTag(SceneTag.Sandbox)!;
        // The scene entity is still known by its ID, but its prefab can no longer be found, so
        // this load fails later than the one above. The active scene must remain the main menu.
        Assets.ByAddress.Unregister(plane.PrefabReference.Address!);
        scenes.LoadSceneByID(plane.ID, () => Assert.Fail("Nothing was loaded."));
        _game.RunFrames(3);
        Assert.Equal(SceneTag.MainMenu, scenes.ActiveScene!.SceneTag);
    }

    [Fact]
    public void AQualityChangeWhilePausedKeepsTheStepScaledAndOutlastsThePause()
    {
        TimeService time = _game.Service<TimeService>();
        time.Slow();
        _game.Run(0.1f);
        time.Pause();
        _game.Service<GameSettingsService>().GraphicsSettings.DecreaseQualityLevel();
        _game.Run(0.5f);
        // The quality change sets the step while time is nearly stopped, so the step must be
        // multiplied by the pause scale of 0.001. A plain 1/30 belongs to full speed and is
        // expected once the scale is back at 1.
        Assert.Equal((0.001f, 0.001f * (1f / 30f)), (Clock.Scale, Clock.Step));

        time.Unslow();
        _game.Run(0.35f);
        Assert.Equal((1f, 1f / 30f), (Clock.Scale, Clock.Step));
    }

    [Fact]
    public void TheFrameRateWrapsBothWaysFromAFreshProfile()
    {
        GraphicsSettings graphics = _game.Service<GameSettingsService>().GraphicsSettings;
        // One step down from a fresh profile goes round to 300, and one step up from there goes
        // round to -1, so two calls cover both ends.
        graphics.DecreaseTargetFPS();
        Assert.Equal(300, Host.TargetFrameRate);
        graphics.IncreaseTargetFPS();
        Assert.Equal(-1, Host.TargetFrameRate);
    }

    [Fact]
    public void AWindowThatFailedToBeMadeCanBeOpenedLaterAndIsMadeOnlyOnce()
    {
        UIService windows = _game.Service<UIService>();
        Assert.Throws<KeyNotFoundException>(() => _game.Finish(windows.OpenWindow<LateWindow>()));

        Assets.ByAddress.Register(nameof(LateWindow), () => new SceneObject("late").Add<LateWindow>());
        Task<LateWindow?> first = windows.OpenWindow<LateWindow>();
        // The first opening is still under way, so this overlapping request gets null. Once the
        // window exists, a further request returns that same window.
        Assert.Null(_game.Finish(windows.OpenWindow<LateWindow>()));
        LateWindow window = _game.Finish(first)!;
        Assert.Same(window, _game.Finish(windows.OpenWindow<LateWindow>()));

        windows.CloseWindow<LateWindow>();
        _game.RunFrames();
        Assert.False(window.IsAlive() || window.IsOpen);
    }

    [Fact]
    public void LowMemoryReleasesTheAssetsThatNothingHolds()
    {
        List<string> made = [];
        foreach (string key in (string[])["held", "loose"])
        {
            Assets.ByPath.Register(key, () =>
            {
                made.Add(key);
                return new EffectEntity();
            });
        }

        EffectEntity held = Assets.ByPath.Load<EffectEntity>("held")!;
        LoadAndForget("loose");
        // The variable held is used again below, which keeps its asset referenced while memory is
        // low. The loose asset has no holder and must be made a second time, as the list made
        // records.
        Host.SetMemoryLow(true);

        Assert.Same(held, Assets.ByPath.Load<EffectEntity>("held"));
        LoadAndForget("loose");
        Assert.Equal(["held", "loose", "loose"], made);
    }

    /// <summary>
    /// Without inlining, the loaded reference stays in this method's own frame and ends with it.
    /// Inlined, it could linger in the test and keep the asset alive.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void LoadAndForget(string key) => Assets.ByPath.Load<EffectEntity>(key);

    private sealed class LateWindow : UIWindow
    {
        protected override void CloseWindowButtonClicked(UIButton uiButton) => Close();
    }
}
