/*
 * Measures frames of fifty people in two separate worlds, first steered by hand in a gym and then
 * walking by AI in a played game. The steered part takes its figures standing and then running
 * with the same people, so the order of the two matters. The strolling part sends idle people on
 * new walks between timed frames, and reports how many were under way beside what a frame cost.
 */
namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Scenarios.AI;
using Tarnwick.Scenarios.Humanoids;
using Tarnwick.Testing;
using Tarnwick.Toolkit.Paths;

/// <summary>A whole frame, on one thread, of people who stand about, run in circles, and walk as their graphs tell them.</summary>
internal static class CrowdBenchmark
{
    private const int PeopleCount = 50;
    private const int Frames = 300;
    private const int StrollingFrames = 1000;

    [Benchmark("crowd")]
    public static void Run(Report report)
    {
        MeasureSteered(report);
        MeasureStrolling(report);
    }

    private static void MeasureStrolling(Report report)
    {
        using var game = PlayedGame.StartIn();
        Humanoid[] people = [.. Enumerable.Range(0, PeopleCount).Select(i =>
            game.LetLoose(CharactersContent.Citizen, Arena.At((i % 10 - 5) * 4f, i / 10 * 4f)))];
        game.Run(20f);

        List<double> times = [];
        double walking = 0;
        for (int i = 0; i < StrollingFrames; i++)
        {
            // Called outside the timed action, so that asking for a path is not counted as part of
            // the frame.
            KeepWalking(people);
            times.Add(Measure.Milliseconds(() => game.RunFrames()));
            walking += people.Count(person => person.Require<HumanoidPathFollower>().IsFollowing);
        }

        report.Figure($"crowd of {PeopleCount} with AI, under way on average", walking / StrollingFrames, "people");
        report.Figure($"crowd of {PeopleCount} with AI, average frame", times.Average(), "ms", limit: 6);
        // Of 1000 times in rising order this takes index 990, which leaves nine frames above it.
        report.Figure($"crowd of {PeopleCount} with AI, 99th percentile", times.Order().ElementAt(StrollingFrames * 99 / 100), "ms");
    }

    /// <summary>Left alone, half of them would be lingering between two walks.</summary>
    private static void KeepWalking(Humanoid[] people)
    {
        foreach (HumanoidPathFollower legs in people.Select(person => person.Require<HumanoidPathFollower>()))
        {
            if (legs.IsNotFollowingOrSeekingPath)
                legs.SeekAndThenSetPath(Route.Wandering(legs.BodyTransform.Position, 8 * Route.CostPerMetre, 0));
        }
    }

    private static void MeasureSteered(Report report)
    {
        using var gym = new Gym();
        // Person 23 stands at (3 - 5, 0, 2) * 8 = (-16, 0, 16).
        Humanoid[] people = [.. Enumerable.Range(0, PeopleCount).Select(i => gym.Person(new Vector3(i % 10 - 5, 0f, i / 10) * 8f))];
        MeasureFrames(report, "standing");
        Array.ForEach(people, person => person.Movement.Move(new Vector2(0.15f, 1f)));
        MeasureFrames(report, "running");
    }

    private static void MeasureFrames(Report report, string doing)
    {
        static void Frame() => FrameLoop.RunFrame(Clock.DefaultStep);
        static double Median(Func<double> take) => Enumerable.Range(0, Frames).Select(_ => take()).Order().ElementAt(Frames / 2);

        // Untimed frames, so that the change from standing to running is over before either median
        // is taken.
        for (int i = 0; i < Frames; i++)
            Frame();

        report.Figure($"crowd of {PeopleCount} {doing}, whole frame", Median(() => Measure.Milliseconds(Frame)), "ms");
        // The median is index 150 of 300, so zero means that at least 151 frames allocated nothing
        // on this thread; rarer allocations do not show.
        report.Figure($"crowd {doing}, allocated in the median frame", Median(() => Measure.AllocatedBytes(1, Frame)), "bytes", limit: 0);
    }
}
