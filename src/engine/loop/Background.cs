namespace Tarnwick.Engine;

/// <summary>For work on plain data that would hold up a frame, such as reading files. The scene belongs to the main thread.</summary>
public static class Background
{
    /// <summary>Whoever awaits it goes on in the frame loop. A seeded run does the work at once, so as to be repeatable.</summary>
    public static Task<T> Run<T>(Func<T> work)
    {
        var task = new Task<T>(work);
        if (Runtime.IsDeterministic)
            task.RunSynchronously(TaskScheduler.Default);
        else
            task.Start(TaskScheduler.Default);

        return task;
    }
}
