namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A sky, with the sunlight that goes with it.</summary>
public sealed class SkyboxMaterialEntity : ResourceEntity
{
    public Color Color { get; init; }

    public float Intensity { get; init; }
}
