namespace Tarnwick.Providers.Mods;

/// <summary>What the service says about one mod.</summary>
public sealed record ModListing(long Id, string Name, ModUser Creator)
{
    public string Summary { get; init; } = "";

    public string Description { get; init; } = "";

    public IReadOnlyList<string> Tags { get; init; } = [];

    /// <summary>The ids of the mods that this one needs.</summary>
    public IReadOnlyList<long> Dependencies { get; init; } = [];

    public DateTime Published { get; init; }

    public DateTime Updated { get; init; }

    public ModReview Review { get; init; }

    /// <summary>Places it at the front of the featured mods; the highest comes first.</summary>
    public int Prominence { get; init; }

    /// <summary>Another number for each revision of the mod's file.</summary>
    public long FileId { get; init; } = 1;

    public string Version { get; init; } = "";

    public long ArchiveBytes { get; init; }

    /// <summary>As its uploader states it, within what sums can take.</summary>
    public long InstalledBytes { get; init => field = Math.Clamp(value, 0, int.MaxValue); }

    public long Downloads { get; init; }

    public long Subscribers { get; init; }

    public long Likes { get; init; }

    public long Dislikes { get; init; }
}

public enum ModReview
{
    Approved,

    /// <summary>Somebody has reported it. It stays in the catalogue.</summary>
    InReview,

    /// <summary>Only its creator finds it.</summary>
    Declined,
}
