namespace Tarnwick.Engine;

using System.Collections.Concurrent;

/// <summary>Does work ahead of time on cores that the game leaves idle.</summary>
public static class SpareCores
{
    /// <summary>
    /// Returns at once, and has the items done in their order. It is only a head start: on a single core and in a seeded run
    /// nothing is done, and what fails is dropped, to fail again when the game asks for it.
    /// </summary>
    public static void Work<T>(IEnumerable<T> items, Action<T> work, int mostThreads)
    {
        if (Runtime.IsDeterministic)
            return;

        var queue = new Lazy<ConcurrentQueue<T>>(() => new(items));
        for (int i = 0; i < Math.Min(Environment.ProcessorCount / 2, mostThreads); i++)
        {
            var thread = new Thread(() => Drain(queue.Value, work)) { IsBackground = true, Priority = ThreadPriority.Lowest };
            thread.Start();
        }
    }

    private static void Drain<T>(ConcurrentQueue<T> queue, Action<T> work)
    {
        while (queue.TryDequeue(out T? item))
        {
            try
            {
                work(item);
            }
            catch (Exception)
            {
                // The log belongs to the main thread, which will meet the same failure.
            }
        }
    }
}
