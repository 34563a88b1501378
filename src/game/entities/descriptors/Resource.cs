namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>The base of all descriptors.</summary>
public abstract class Resource : Asset
{
    /// <summary>32 lowercase hexadecimal digits. Saves hold it, so it never changes.</summary>
    public required string ID { get; init; }
}
