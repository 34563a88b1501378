/*
 * Measures a session from four sides: the garbage of a fight, the drawing of a fight, the spawning
 * of a person, and the memory kept over many changes of scene. The fights go through a Brawl,
 * whose Play hands each frame to a callback that runs it and returns what was measured. Both
 * fights first play untimed frames and then wait for other threads to go quiet, because some of
 * their counters cover the whole process. Later figures of a fight continue from where the earlier
 * frames left it.
 */
namespace Tarnwick.Bench;

using System.Diagnostics;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;

/// <summary>What an ordinary session costs.</summary>
internal static class PlayBenchmarks
{
    private const int LowestQuality = 0;
    private const int WarmUpFrames = 300;
    private const int FramesInHalfAMinute = 1800;
    private const double Megabyte = 1024 * 1024;

    [Benchmark("play")]
    public static void Garbage(Report report)
    {
        using var brawl = new Brawl(DrawingQuality.DefaultLevel);
        brawl.Play(WarmUpFrames, Measure.Milliseconds);
        WaitForOtherThreads();

        // Read after the warm-up and the wait, so that collections during the start are not held
        // against the session.
        int fullCollections = GC.CollectionCount(GC.MaxGeneration);
        List<(double Time, long Bytes)> frames = brawl.Play(FramesInHalfAMinute, frame =>
        {
            long before = GC.GetTotalAllocatedBytes(precise: true);
            // A tuple is evaluated from left to right, so the frame runs for Time before Bytes
            // reads the counter again. The counter covers all threads, and so includes what the
            // frame hands to others.
            return (Time: Measure.Milliseconds(frame), Bytes: GC.GetTotalAllocatedBytes(precise: true) - before);
        });

        report.FigureOfAtLeast("play, people shot down", brawl.PeopleHit, "people", least: 5);
        report.Figure("play, simulation in the median frame", frames.Select(frame => frame.Time).Median(), "ms");
        report.Figure("play, simulation in the longest frame", frames.Max(frame => frame.Time), "ms");
        report.Figure("play, allocated", frames.Average(frame => frame.Bytes), "bytes a frame", limit: 4096);
        report.Figure("play, full collections", GC.CollectionCount(GC.MaxGeneration) - fullCollections, "in 30 s", limit: 0);
    }

    [Benchmark("town")]
    public static void Drawing(Report report)
    {
        const int Frames = 300;
        if (!Screen.Exists)
        {
            report.Skipped("town", "as there is no display");
            return;
        }

        using var screen = new Screen();
        using var brawl = new Brawl(LowestQuality);
        brawl.Play(Frames / 3, Measure.Milliseconds);
        WaitForOtherThreads();

        // Processor time adds up over all threads: a frame that keeps four cores busy for 5 ms
        // counts as 20 ms.
        TimeSpan workBefore = Environment.CpuUsage.TotalTime;
        List<(double Time, int Calls)> frames = brawl.Play(Frames, frame => (Time: Measure.Milliseconds(frame), Calls: screen.DrawCalls));
        report.Figure(
            "town at the lowest quality, all cores' work",
            (Environment.CpuUsage.TotalTime - workBefore).TotalMilliseconds / Frames,
            "ms a frame");
        // The average time is turned into a rate: 40 ms a frame gives 1000 / 40 = 25, just the
        // least allowed.
        report.FigureOfAtLeast("town at the lowest quality", 1000 / frames.Average(frame => frame.Time), "frames a second", least: 25);
        report.Figure("town at the lowest quality, most draw calls", frames.Max(frame => frame.Calls), "calls", limit: 400);
        // Counts this thread alone, unlike the garbage figure of the other fight.
        report.Figure(
            "town, allocated with drawing",
            brawl.Play(Frames / 3, frame => Measure.AllocatedBytes(1, frame)).Average(),
            "bytes a frame",
            limit: 4096);

        // Timed afresh just before the switch, so that the ratio compares neighbouring stretches
        // of the same fight, 30 frames each.
        double lowest = brawl.Play(Frames / 10, Measure.Milliseconds).Median();
        DrawingQuality.Level = DrawingQuality.DefaultLevel;
        frames = brawl.Play(Frames / 10, frame => (Time: Measure.Milliseconds(frame), Calls: screen.DrawCalls));
        double usual = frames.Select(frame => frame.Time).Median();
        report.Figure("town at the usual quality", 1000 / usual, "frames a second");
        report.Figure("town at the usual quality, time a frame against the lowest", usual / lowest, "times", limit: 4.5);
        report.Figure("town at the usual quality, most draw calls", frames.Max(frame => frame.Calls), "calls", limit: 400);
    }

    /// <summary>From the order to the dressed and initialised person, less what as many frames take without one.</summary>
    [Benchmark("spawn")]
    public static void Spawning(Report report)
    {
        const int Spawns = 60;
        const int FramesEach = 4;
        using PlayedGame game = Newcomer.StartIn("Plane", DrawingQuality.DefaultLevel);
        EntityFactory factory = game.Service<EntityFactory>();

        double[] costs = [.. Enumerable.Range(0, Spawns).Select(index =>
        {
            // Set inside the timed action, which has run by the time the order is read.
            Task<InteractableObject?> order = null!;
            double spawning = Measure.Milliseconds(() =>
            {
                order = factory.CreateEntity(
                    CharactersContent.All[index % CharactersContent.All.Count], game.Ahead(5f), Quaternion.Identity);
                game.RunFrames(FramesEach);
            });
            // Outside the timed part. The person has to be gone, and the world settled, before the
            // frames without a spawn are timed.
            game.Finish(order)!.SceneObject.Destroy();
            game.Run(0.5f);
            // With 23 ms for the spawning frames and 18 ms for the empty ones, the cost is 5 ms.
            // It can fall below zero when the empty frames happen to be slower, which the median
            // evens out.
            return spawning - Measure.Milliseconds(() => game.RunFrames(FramesEach));
        })];

        // Leaves out the first person of each kind, who also pays for what is built once. There
        // must be fewer than 60 kinds, or no costs remain to take the median of.
        report.Figure("spawning a person", costs[CharactersContent.All.Count..].Median(), "ms", limit: 5);
    }

    /// <summary>Goes round the menu and the locations, leaving people and a car in each.</summary>
    [Benchmark("memory")]
    public static void Memory(Report report)
    {
        const int Changes = 30;
        using var screen = new Screen();
        using PlayedGame game = Newcomer.StartIn("Plane", LowestQuality);
        StaticDataService data = game.Service<StaticDataService>();
        SceneEntity[] round = [data.GetSceneByTag(SceneTag.MainMenu)!, .. data.GetAllSandboxScenesData()];

        List<(double Heap, double Process)> afterRounds = [];
        // Counts scenes, not rounds: with six scenes the bound is 30 + 12 = 42, which gives seven
        // rounds. The early three are then rounds 1 to 3 and the late three 4 to 6, counted from
        // 0, with none in both.
        for (int change = 0; change < Changes + 2 * round.Length; change += round.Length)
        {
            Array.ForEach(round, scene => Visit(game, scene));
            // The forced collection comes first, so the working set is read after the garbage is
            // gone.
            afterRounds.Add((GC.GetTotalMemory(forceFullCollection: true) / Megabyte, Environment.WorkingSet / Megabyte));
        }

        // The first round builds what is kept on purpose. Pools hold on to a scene now and then, so the lows are compared.
        (List<(double Heap, double Process)> early, List<(double Heap, double Process)> late) = (afterRounds[1..4], afterRounds[^3..]);
        using var process = Process.GetCurrentProcess();
        // The peak covers the whole life of the process, its start included.
        report.Figure("memory, peak of the process", process.PeakWorkingSet64 / Megabyte, "MB", limit: 700);
        report.Figure("memory, live objects", late.Min(use => use.Heap), "MB");
        report.Figure("memory, growth of live objects", late.Min(use => use.Heap) - early.Min(use => use.Heap), "MB", limit: 3);
        report.Figure("memory, growth of the process", late.Min(use => use.Process) - early.Min(use => use.Process), "MB", limit: 30);
    }

    /// <summary>The simulated clock hurries through the menus, where a player's time lets the sounds be made.</summary>
    private static void WaitForOtherThreads()
    {
        const long QuietBytes = 10_000;
        long before;
        // Ends after the first whole second in which the process allocates no more than 10,000
        // bytes: 50,000 and then 4,000 make two turns. It goes on for as long as some thread keeps
        // allocating more.
        do
        {
            before = GC.GetTotalAllocatedBytes(precise: true);
            Thread.Sleep(TimeSpan.FromSeconds(1));
        }
        while (GC.GetTotalAllocatedBytes(precise: true) - before > QuietBytes);
    }

    /// <summary>
    /// Nothing spawned here is removed again, so whatever outlives the change to the next scene
    /// shows as growth. The menu has no player to wait for and only runs its frames.
    /// </summary>
    private static void Visit(PlayedGame game, SceneEntity scene)
    {
        game.Enter(scene);
        if (scene.SceneTag == SceneTag.Sandbox)
        {
            game.WaitForPlayer();
            game.WaitUntilPlayable();
            game.Spawn<Humanoid>(CharactersContent.Citizen, game.Ahead(3f)).Explode(damage: 1000f);
            game.Spawn(CharactersContent.Soldier, game.Ahead(5f));
            game.Spawn(Cars.All[0], game.Ahead(6f, right: 4f));
        }

        game.Run(0.3f);
    }
}
