namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2.Parallelization;

/// <summary>
/// Shares the engine's own loops among the solver's threads while those are in use, and else runs them in order. The work on one item
/// must change nothing that the work on another depends on, and must not reach game code.
/// </summary>
internal static class Workers
{
    /// <summary>More batches than threads, so that the others can step in for one that is held up.</summary>
    private const int BatchesPerThread = 2;

    /// <summary>With fewer things to work on, waking the threads costs more than it saves.</summary>
    private const int FewestItems = 64;

    public static bool AreInUse { get; private set; }

    /// <summary>Wakes the threads, if so many bodies or triggers are worth it and the run need not be repeatable.</summary>
    public static void StandByFor(int itemCount)
    {
        AreInUse = itemCount >= FewestItems && !Runtime.IsDeterministic;
        if (AreInUse)
            ThreadPool.Instance.ResumeWorkers();
    }

    /// <summary>The threads spin while they stand by, so this comes before game code runs.</summary>
    public static void StandDown()
    {
        if (AreInUse)
            ThreadPool.Instance.PauseWorkers();

        AreInUse = false;
    }

    /// <summary>Has the work done on runs of neighbouring items.</summary>
    public static void Share<T>(List<T> items, Action<ReadOnlySpan<T>> work)
    {
        if (!AreInUse || items.Count < 2)
        {
            work(CollectionsMarshal.AsSpan(items));
            return;
        }

        ThreadPool pool = ThreadPool.Instance;
        int batches = Math.Min(pool.ThreadCount * BatchesPerThread, items.Count);
        for (int index = 0; index < batches; index++)
        {
            Parallel.GetBounds(items.Count, batches, index, out int start, out int end);
            pool.AddTask(static batch => batch.Run(), new Batch<T>(items, start..end, work));
        }

        pool.Execute();
    }

    private readonly record struct Batch<T>(List<T> Items, Range Range, Action<ReadOnlySpan<T>> Work)
    {
        public void Run() => Work(CollectionsMarshal.AsSpan(Items)[Range]);
    }
}
