namespace CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>A shape that the map editor generates from parameters.</summary>
public sealed class PrimitiveEntity : ResourceEntity
{
    public string PrimitiveName { get; init; } = "";

    public Vector3 RotationOffset { get; init; }
}
