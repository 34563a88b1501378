namespace Tarnwick.Bench;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Testing;

/// <summary>How long the player waits for the menu and for each location, without the work of the graphics card.</summary>
internal static class StartupBenchmark
{
    [Benchmark("startup")]
    public static void Run(Report report)
    {
        PlayedGame game = null!;
        double work = Measure.Milliseconds(() =>
        {
            game = PlayedGame.Start(Newcomer.Options, seed: null);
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
}
