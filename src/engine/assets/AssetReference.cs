namespace Tarnwick.Engine;

/// <summary>The address of an asset that is loaded only when it is needed. May be unset.</summary>
public readonly record struct AssetReference(string? Address)
{
    public bool IsSet => !string.IsNullOrEmpty(Address);

    public static implicit operator AssetReference(string? address) => new(address);

    /// <summary>Fails when the reference is unset, or leads to no asset of that type.</summary>
    public Task<T> LoadAsync<T>() where T : class => Assets.ByAddress.LoadAsync<T>(Address ?? "");
}
