namespace Tarnwick.Providers.Mods;

/// <summary>The public side of an account.</summary>
[Shared]
public sealed record ModUser(long Id, string Name)
{
    /// <summary>What the platform calls the user, where that is known.</summary>
    public string PortalName { get; init; } = "";
}
