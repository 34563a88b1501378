namespace Kestrow;

/// <summary>The templates that the kit makes its scene-wide objects from.</summary>
public sealed class ResourcesSettings : Asset
{
    public GroundDetection DefaultGroundDetection { get; init; } = null!;
}
