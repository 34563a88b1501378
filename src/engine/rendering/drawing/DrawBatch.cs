namespace Tarnwick.Engine.Rendering;

/// <summary>One draw call: instances of a submesh or, without a mesh, a run of the draw list's quads.</summary>
public record struct DrawBatch(Material Material, Mesh? Mesh, int Submesh)
{
    /// <summary>In place of a submesh: all of them.</summary>
    public const int WholeMesh = -1;

    public int FirstInstance { get; set; }

    public int InstanceCount { get; set; }

    public int FirstQuadVertex { get; init; }

    public int QuadVertexCount { get; init; }

    public SurfacePaint? Paint { get; init; }

    public bool IsSkinned { get; init; }

    /// <summary>Whether a negative scale has turned its triangles inside out.</summary>
    public bool IsMirrored { get; init; }

    /// <summary>Whether it is blended with what was drawn before it, and so must come after all solid things.</summary>
    public bool IsSeeThrough { get; init; }

    /// <summary>Quads fade out over this many metres in front of anything solid, where the quality allows.</summary>
    public float Softness { get; init; }

    /// <summary>Metres from the eye to its nearest instance.</summary>
    public float Distance { get; set; }
}
