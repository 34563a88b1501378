namespace Tarnwick.Data;

using Tarnwick.Providers;

/// <summary>What a host may choose about a launch.</summary>
public sealed record GameOptions
{
    /// <summary>A test build: the developer window is offered, and the outside services take their test forms.</summary>
    public bool IsTest { get; init; }

    /// <summary>Without one, a new player starts at the lowest quality.</summary>
    public bool HasGpu { get; init; } = true;

    /// <summary>What to start instead of the main menu.</summary>
    public IOtherGame? OtherGame { get; init; }

    public ProviderOptions Providers { get; init; } = new();
}
