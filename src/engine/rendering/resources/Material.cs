namespace Tarnwick.Engine.Rendering;

/// <summary>How a surface mixes with what is behind it. Additive only ever brightens: fire, sparks, beams.</summary>
public enum Blending { Opaque, Transparent, Additive }

/// <summary>
/// Where a texture's coordinates come from. World and Object project it along the three axes, one tile a metre before
/// <see cref="Material.TextureScale"/>, and need no UVs. Object sticks to a moving thing and does not stretch with its scale.
/// </summary>
public enum TextureMapping { Uv, World, Object }

/// <summary>What a mesh's vertex colours mean. As a dent mask, white is whole and anything darker shows scraped metal.</summary>
public enum VertexColorUse { Tint, DentMask, Ignored }

/// <summary>How a surface looks. Shared: to change one object only, use its visual's tint or its own copy.</summary>
public class Material : Asset
{
    /// <summary>Plain, lit and white, so that vertex colours show as they are. Empty slots are drawn with it.</summary>
    public static Material Default { get; } = new() { AssetName = "Default" };

    public Color Color { get; set; } = Color.White;

    public Texture? Texture { get; set; }

    public TextureMapping Mapping { get; set; }

    public Vector2 TextureScale { get; set; } = Vector2.One;

    public Vector2 TextureOffset { get; set; }

    public VertexColorUse VertexColors { get; set; }

    public Blending Blending { get; set; }

    public bool IsLit { get; set; } = true;

    /// <summary>Light given off, added to the lit colour.</summary>
    public Color Emission { get; set; } = Color.Black;

    /// <summary>From 0, chalk, to 1, glass.</summary>
    public float Gloss { get; set; } = 0.3f;

    /// <summary>From 0, paint or plastic, to 1, bare metal, whose reflections take its colour.</summary>
    public float Metal { get; set; }

    public bool IsTwoSided { get; set; }

    /// <summary>Drawn last and through everything else, as editing handles are.</summary>
    public bool DrawsOnTop { get; set; }

    /// <summary>
    /// Lies flat on something solid, so it needs no sorting: equal ones share a draw call, before all else that is see-through.
    /// </summary>
    public bool IsDecal { get; set; }

    /// <summary>A line around the silhouette, in pixels of a 720-line screen. With a clear colour only the line shows.</summary>
    public float OutlineWidth { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    public Material Copy() => (Material)MemberwiseClone();
}
