namespace Game.Older;

/// <summary>The base of the older descriptors. Older classes whose names the newer generation also uses live in this namespace.</summary>
public abstract class Resource : Asset
{
    public required string ID { get; init; }

    public EntityStatus EntityStatus { get; set; }
}
