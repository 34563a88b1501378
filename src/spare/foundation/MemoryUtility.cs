/// <summary>Rough figures for deciding whether something big will fit. Nothing uses it.</summary>
public static class MemoryUtility
{
    /// <summary>What the system and the program are taken to need besides the managed heap: 2.25 GiB.</summary>
    private const long ReservedBytes = 2_415_919_104;

    public static long GetManagedUsedByteCount(bool precise = false) => GC.GetTotalMemory(precise);

    public static long GetEngineTotalSystemByteCount() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes;

    /// <summary>As of the last collection; there is no figure before the first.</summary>
    public static bool TryGetNativeFreeByteCount(out long count)
    {
        GCMemoryInfo memory = GC.GetGCMemoryInfo();
        count = memory.Index > 0 ? memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes : 0;
        return memory.Index > 0;
    }

    /// <summary>Can be negative.</summary>
    public static long MakeRoughApproximateFreeByteCount() => GetEngineTotalSystemByteCount() - GetManagedUsedByteCount() - ReservedBytes;
}
