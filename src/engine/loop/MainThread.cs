namespace Tarnwick.Engine;

using System.Collections.Concurrent;

/// <summary>Brings work, and the continuations of tasks, onto the frame loop.</summary>
public static class MainThread
{
    private static LoopContext _context = new();

    /// <summary>Runs the work on the frame loop, soon but never inside this call. May be called from any thread.</summary>
    public static void Post(Action work) => _context.Queue.Enqueue(work);

    /// <summary>Lets a task run on without anyone waiting for it. A failure is logged; a cancellation is not.</summary>
    public static async void Unawaited(this Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Whoever cancelled it knows.
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "A task failed");
        }
    }

    internal static void Claim() => SynchronizationContext.SetSynchronizationContext(_context);

    internal static void RunPosted()
    {
        for (int left = _context.Queue.Count; left > 0 && _context.Queue.TryDequeue(out Action? work); left--)
            Log.Guard(work);
    }

    /// <summary>Tasks of the run that has ended keep the old context, which nobody serves any more.</summary>
    internal static void Reset() => _context = new LoopContext();

    private sealed class LoopContext : SynchronizationContext
    {
        public ConcurrentQueue<Action> Queue { get; } = [];

        public override void Post(SendOrPostCallback callback, object? state) => Queue.Enqueue(() => callback(state));
    }
}
