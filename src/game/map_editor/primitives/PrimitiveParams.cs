using Tarnwick.Engine.Rendering;

/// <summary>The measures from which a primitive's mesh is made. Each kind adds its own as public fields.</summary>
public abstract class PrimitiveParams
{
    /// <summary>The kind's key, as saves hold it.</summary>
    public string Type { get; protected init; } = "";

    /// <summary>The angles by which the mesh is turned once it is made.</summary>
    public Vector3 RotationOffset { get; set; }

    public virtual bool ConvexColliderIsEnabled => false;

    public IReadOnlyList<SliderField> SliderFields => SliderField.Of(GetType());

    /// <summary>The bare shape, wherever the generator puts it. None for a kind that the generator does not know.</summary>
    internal virtual Mesh? Generate() => null;

    /// <summary>A cheaper mesh to collide with, of the same size and submeshes. None where the drawn one will do.</summary>
    internal virtual Mesh? GenerateSolid() => null;
}
