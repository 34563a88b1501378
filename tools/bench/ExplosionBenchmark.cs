/*
 * Plays five rounds in one game, each of which spawns a crowd, sends a rocket down on it and times
 * the next 120 frames one by one. The first two rounds are thrown away, and the other three give
 * the figures. Each round removes its people before it ends, so that the next one starts with a
 * fresh crowd.
 */
namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Explosives;
using Tarnwick.Testing;

/// <summary>The slowest frame after a rocket lands among thirty people. The first crowds only warm the code up.</summary>
internal static class ExplosionBenchmark
{
    private const int People = 30;
    private const int WarmUpRounds = 2;
    private const int TimedRounds = 3;
    private const int Frames = 120;
    private const double LongestFrame = 33;

    private static readonly Vector3 Site = new(0f, 0f, -60f);

    [Benchmark("explosion")]
    public static void Run(Report report)
    {
        using var game = PlayedGame.StartIn();
        (double[] Times, int Killed)[] rounds =
            Enumerable.Range(0, WarmUpRounds + TimedRounds).Select(_ => Round(game)).ToArray()[WarmUpRounds..];
        // The lowest count of the timed rounds, so that a rocket which did little in one of them
        // shows.
        report.Figure("explosion, killed", rounds.Min(round => round.Killed), "people");
        report.Figure("explosion, average frame", rounds.Average(round => round.Times.Average()), "ms");

        // The median over the rounds, so that one hiccup of the machine does not count.
        double slowest = rounds.Select(round => round.Times.Max()).Order().ElementAt(TimedRounds / 2);
        report.Figure("explosion, slowest frame", slowest, "ms", limit: LongestFrame);
    }

    private static (double[] Times, int Killed) Round(PlayedGame game)
    {
        // Six to a row: person 8 stands (2 - 2.5, 0, 1 - 2) * 1.2 = (-0.6, 0, -1.2) from the site.
        Humanoid[] crowd = [.. Enumerable.Range(0, People).Select(i =>
            game.Spawn<Humanoid>(CharactersContent.Builder, Site + new Vector3(i % 6 - 2.5f, 0f, i / 6 - 2f) * 1.2f))];
        game.Run(1f);
        Missiles.Rocket.Instantiate(Site + Vector3.Up * 4f, Quaternion.Looking(Vector3.Down));

        double[] times = [.. Enumerable.Range(0, Frames).Select(_ => Measure.Milliseconds(() => game.RunFrames()))];
        int killed = crowd.Count(person => person.IsDead);
        Array.ForEach(crowd, person => person.DestroySelf());
        // Run untimed, so that clearing the crowd away does not slow the first frames of the next
        // round.
        game.Run(0.2f);
        return (times, killed);
    }
}
