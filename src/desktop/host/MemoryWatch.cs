namespace Tarnwick.Desktop;

/// <summary>Tells the game when the machine's memory is short.</summary>
internal static class MemoryWatch
{
    private static int _collectionsSeen;

    public static void Poll()
    {
        // The runtime measures only when it collects, and asking it for the figures allocates.
        int collections = GC.CollectionCount(0);
        if (collections == _collectionsSeen)
            return;

        _collectionsSeen = collections;
        GCMemoryInfo memory = GC.GetGCMemoryInfo();
        Host.SetMemoryLow(memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes);
    }
}
