namespace Kestrow;

/// <summary>The root of the car kit's settings.</summary>
public sealed class Settings : Asset
{
    public const string Path = "Settings";

    public GameSettings GameSettings { get; init; } = new();

    public ResourcesSettings ResourcesSettings { get; init; } = new();
}
