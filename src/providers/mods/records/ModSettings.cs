namespace Tarnwick.Providers.Mods;

/// <summary>Which game's catalogue the client talks to. It is a class so that printing it never shows the key.</summary>
[Shared]
public sealed class ModSettings
{
    public long GameId { get; init; }

    public string ApiKey { get; init; } = "";

    public string Address { get; init; } = "";
}
