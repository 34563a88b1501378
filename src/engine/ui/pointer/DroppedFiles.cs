namespace Tarnwick.Engine.UI;

/// <summary>Files that the player drags onto the window from outside.</summary>
public static class DroppedFiles
{
    static DroppedFiles() => Runtime.OnReset(() => Arrived = null);

    public static event Action<IReadOnlyList<string>>? Arrived;

    /// <summary>For the host. Listeners hear of it during the next frame.</summary>
    public static void Report(params IReadOnlyList<string> paths) => MainThread.Post(() => Arrived?.Invoke(paths));
}
