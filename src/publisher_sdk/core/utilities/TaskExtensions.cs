namespace OstrelSDK.Module.Core;

/// <summary>Bounds the wait for a task. Nothing uses it.</summary>
public static class TaskExtensions
{
    /// <exception cref="TimeoutException">The task did not end in time.</exception>
    public static async Task<T> TaskWithTimeoutAndException<T>(
        this Task<T> task, TimeSpan timeout, CancellationToken cancellation = default)
    {
        double deadline = Clock.RealTime + timeout.TotalSeconds;
        while (!task.IsCompleted)
        {
            cancellation.ThrowIfCancellationRequested();
            if (Clock.RealTime >= deadline)
                throw new TimeoutException();

            await Wait.NextFrame;
        }

        return await task;
    }
}
