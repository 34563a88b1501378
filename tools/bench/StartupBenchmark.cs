namespace Tarnwick.Bench;

using System.Diagnostics;
using CodeBase.Gameplay.GameplayControllers;
using CodeBase.Infrastructure.Installers;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;
using Tarnwick.Data;
using Tarnwick.Testing;

/// <summary>How long the player waits for the menu and for each location, choosing each the moment that they can.</summary>
internal static class StartupBenchmark
{
    /// <summary>Only a build that carries its own runtime has that beside it.</summary>
    private static bool IsPublished => typeof(object).Assembly.Location.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal);

    /// <summary>All the work until the location has faded in, without that of the graphics card.</summary>
    [Benchmark("startup")]
    public static void Run(Report report)
    {
        PlayedGame game = null!;
        double work = Measure.Milliseconds(() =>
        {
            game = PlayedGame.Start(seed: Seed.None);
            game.WaitFor("PLAY");
        });

        using (game)
        {
            // The simulated clock skips what start-up spends waiting; a player sits through it.
            report.Figure("startup.to_menu", work / 1000 + Clock.RealTime, "s", limit: 3);
            foreach (SceneEntity location in game.Service<StaticDataService>().GetAllSandboxScenesData())
            {
                double seconds = Measure.Milliseconds(() =>
                {
                    game.Enter(location);
                    game.WaitUntilPlayable();
                }) / 1000;
                report.Figure($"startup.load_{location.Name.ToLowerInvariant()}", seconds, "s", limit: 2);
            }
        }
    }

    /// <summary>By the wall clock, with every frame drawn and paced as the program does, until the loading window has gone.</summary>
    [Benchmark("startup-drawn")]
    public static void RunDrawn(Report report)
    {
        const float FixedCover = PlayerManagerInstaller.SecondsBeforeBody + SandboxUnfade.CoverSeconds;

        var wait = Stopwatch.StartNew();
        GameContent.Precompile();
        using var screen = new Screen();
        using var game = PlayedGame.Launch(new() { HasGpu = false }, seed: Seed.None, prepare: PlayedGame.MarkIntroductionsDone);
        WaitInRealTime(game, until: () => game.Sees("PLAY") && !IsCovered());
        report.Figure("startup, drawn, to the menu", wait.Elapsed.TotalSeconds, "s", limit: IsPublished ? 2.5 : 3.5);

        foreach (SceneEntity location in game.Service<StaticDataService>().GetAllSandboxScenesData())
        {
            wait.Restart();
            game.Service<GameScenesService>().LoadSceneByID(location.ID);
            WaitInRealTime(game, until: () => game.ActiveScene == location && IsCovered());
            WaitInRealTime(game, until: () => !IsCovered());
            report.Figure($"startup, drawn, into {location.Name} (covered for {FixedCover} s on purpose)", wait.Elapsed.TotalSeconds, "s");
        }

        bool IsCovered() => game.Service<UIService>().GetWindow<UILoadingWindow>() is not null;
    }

    private static void WaitInRealTime(PlayedGame game, Func<bool> until)
    {
        const double ShortestFrame = 1000 / 60.0;
        while (!until())
        {
            double work = Measure.Milliseconds(() => game.RunFrames());
            Thread.Sleep(TimeSpan.FromMilliseconds(Math.Max(ShortestFrame - work, 0)));
            game.FrameLength = (float)Math.Max(ShortestFrame, work) / 1000;
        }
    }
}
