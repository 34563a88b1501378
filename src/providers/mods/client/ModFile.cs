namespace Tarnwick.Providers.Mods;

/// <summary>A mod's file, and how far it has come on its way to this machine.</summary>
[Shared]
public sealed class ModFile
{
    private readonly Mod _mod;

    internal ModFile(Mod mod) => _mod = mod;

    /// <summary>The revision that is installed, or else the one on offer.</summary>
    public long Id => InstalledId ?? _mod.Listing.FileId;

    public ModFileState State { get; internal set; }

    /// <summary>From 0 to 1, within the present state.</summary>
    public float Progress { get; internal set; }

    public long BytesPerSecond { get; internal set; }

    /// <summary>What ended the last operation, if it failed.</summary>
    public ModError? Error { get; internal set; }

    /// <summary>Whether it waits in the queue or is being fetched or unpacked.</summary>
    public bool IsOnItsWay => State is >= ModFileState.Queued and <= ModFileState.Installing or ModFileState.Updating;

    internal long? InstalledId { get; set; }
}

public enum ModFileState
{
    None,
    Queued,
    Downloading,
    Downloaded,
    Installing,
    Installed,
    Updating,
    Uninstalling,
    Failed,
}

public enum ModOperation
{
    Download,
    Install,
    Update,
    Uninstall,
    Validate,
    Scan,
}

public enum ModOperationPhase
{
    Checking,
    Started,
    Completed,
    Cancelled,
    Failed,
}
