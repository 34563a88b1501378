namespace Tarnwick.Providers;

/// <summary>Why a provider could not do what it was asked.</summary>
public sealed record ProviderError(int Code, string Message)
{
    public const int General = -1;

    public static ProviderError NoFill { get; } = new(204, "No ad is available.");

    public override string ToString() => $"{Message} ({Code})";
}
