namespace Tarnwick.Bench;

using Tarnwick.Scenarios.AI;
using Tarnwick.Testing;

/// <summary>Three minutes of forty fighters, with deletions all the while. Any logged error fails the run.</summary>
internal static class BattleBenchmark
{
    private const int Fighters = 40;
    private const float Seconds = 180f;

    [Benchmark("battle")]
    public static void Run(Report report)
    {
        using var game = PlayedGame.StartIn();
        var battle = new Battle(game, Fighters);
        int firstFrame = Clock.Frame;
        double milliseconds = Measure.Milliseconds(() => battle.Fight(Seconds));

        report.Figure("battle, killed", battle.Deaths, "people");
        report.Figure("battle, deleted", battle.Deletions, "fighters and weapons");
        report.Figure("battle, average frame", milliseconds / (Clock.Frame - firstFrame), "ms");
    }
}
