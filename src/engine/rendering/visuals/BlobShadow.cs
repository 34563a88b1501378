namespace Tarnwick.Engine.Rendering;

using Tarnwick.Engine.Physics;

/// <summary>A soft dark patch on the ground below something. It stands in for a shadow at a quality that has no shadow maps.</summary>
public sealed class BlobShadow : Component
{
    private const float FarthestSeen = 70f;
    private const float SeenFromSizesAway = 28f;
    private const float HighestCast = 4f;
    private const float WidestBlur = 0.4f;

    /// <summary>Enough to lie over road markings, which have no collider.</summary>
    private const float Lift = 0.045f;

    private static readonly HashSet<BlobShadow> Running = [];
    private static readonly LayerMask Ground = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall);
    private static readonly Color Shade = new(0.04f, 0.07f, 0.16f, 0.55f);

    static BlobShadow() => Runtime.OnReset(Running.Clear);

    /// <summary>The patch shows only while this is drawn. A skin gives it the shape of its present pose.</summary>
    public SurfaceVisual Caster { get; set; } = null!;

    /// <summary>For a rigid caster: what casts the shadow, in its own space, if not the whole of its mesh.</summary>
    public Bounds? Box { get; set; }

    private static Material Look => field ??= new Material
    {
        AssetName = "Blob shadow",
        Blending = Blending.Transparent,
        IsLit = false,
        IsDecal = true,
        Texture = Texture.Generate(
            64, 64, uv => Color.White.WithAlpha(Maths.SmoothStep(1f, 0f, (uv * 2f - Vector2.One).Length())), repeats: false),
    };

    /// <summary>All that are in view, as one batch.</summary>
    internal static void AddAll(DrawList list, in ViewVolume volume, LayerMask layers)
    {
        bool isAnyShown = false;
        foreach (BlobShadow shadow in Running)
            isAnyShown |= layers.Contains(shadow.SceneObject.Layer) && shadow.TryAddTo(list, volume);

        if (isAnyShown)
            list.EndQuads(Look, Color.White, list.Viewpoint.Position);
    }

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);

    /// <summary>Three quads by three: the middle one is evenly dark, and those around it carry the blur.</summary>
    private static void AddPatch(DrawList list, in RayHit ground, in Footprint print, Pixel color)
    {
        (Vector3 middle, Vector3 normal) = (ground.Point + ground.Normal * Lift, ground.Normal);
        Vector3 across = Vector3.Cross(normal, print.Along).Normalized;
        var along = Vector3.Cross(across, normal);
        float blur = MathF.Min(MathF.Min(print.HalfWidth, print.HalfLength) * 0.7f, WidestBlur);
        var size = new Vector2(print.HalfWidth, print.HalfLength);
        for (int cell = 0; cell < 9; cell++)
        {
            (int row, int column) = Math.DivRem(cell, 3);
            list.AddQuad(Corner(column, row), Corner(column, row + 1), Corner(column + 1, row + 1), Corner(column + 1, row));
        }

        DrawVertex Corner(int column, int row)
        {
            ((float Offset, float Uv) x, (float Offset, float Uv) y) = (Line(column, size.X), Line(row, size.Y));
            return new DrawVertex(middle + across * x.Offset + along * y.Offset, normal, new Vector2(x.Uv, y.Uv), color);
        }

        (float Offset, float Uv) Line(int index, float half) =>
            index switch { 0 => (-half - blur, 0f), 1 => (blur - half, 0.5f), 2 => (half - blur, 0.5f), _ => (half + blur, 1f) };
    }

    private bool TryAddTo(DrawList list, in ViewVolume volume)
    {
        if (Caster is not { IsRunning: true, Mesh: { } mesh })
            return false;

        Bounds bounds = Caster.WorldBounds;
        float farthest = MathF.Min(bounds.Size.Length() * SeenFromSizesAway, FarthestSeen);
        float nearness = Maths.InverseLerp(farthest, farthest * 0.7f, Vector3.Distance(bounds.Center, list.Viewpoint.Position));
        if (nearness <= 0f || !volume.Touches(Bounds.Between(bounds.Min - Vector3.UnitY * HighestCast, bounds.Max)))
            return false;

        Footprint print =
            Caster is SkinnedVisual skin ? Footprint.Of(skin) : Footprint.Of(Box ?? mesh.Bounds, Caster.Transform.WorldMatrix);
        if (!Cast.Ray(print.Center, Vector3.Down, out RayHit ground, print.Center.Y - bounds.Min.Y + HighestCast, Ground, Triggers.Ignore))
            return false;

        float strength = nearness * Maths.InverseLerp(HighestCast, 0f, bounds.Min.Y - ground.Point.Y);
        AddPatch(list, ground, print, Pixel.From(Shade.WithAlpha(Shade.A * strength)));
        return true;
    }
}
