namespace Tarnwick.Engine.Rendering;

/// <summary>A strip through a row of points. Its texture runs along it in u, from the start to the end.</summary>
public abstract class RibbonVisual : Visual
{
    private static readonly Material Plain = new() { AssetName = "Ribbon", IsLit = false, Blending = Blending.Transparent };

    public float Width { get; set; } = 0.05f;

    /// <summary>The width at the end, as a share of the width at the start.</summary>
    public float Taper { get; set; } = 1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    /// <summary>Whether it lies level, like a skid mark, instead of turning to the camera.</summary>
    public bool LiesFlat { get; set; }

    public override Bounds WorldBounds
    {
        get
        {
            Vector3 start = Length > 0 ? WorldPoint(0) : Transform.Position;
            (Vector3 min, Vector3 max) = (start, start);
            for (int i = 1; i < Length; i++)
                (min, max) = (Vector3.Min(min, WorldPoint(i)), Vector3.Max(max, WorldPoint(i)));

            var margin = new Vector3(Width * Math.Max(Taper, 1f) * 0.5f);
            return Bounds.Between(min - margin, max + margin);
        }
    }

    private protected abstract int Length { get; }

    private protected override Material FallbackMaterial => Plain;

    private protected abstract Vector3 WorldPoint(int index);

    /// <summary>How far along the ribbon a point is, from 0 to 1.</summary>
    private protected abstract float Progress(int index);

    internal override void AddTo(DrawList list, in Bounds bounds)
    {
        if (Length < 2)
            return;

        (DrawVertex left, DrawVertex right) = Edges(0, list.Viewpoint);
        for (int i = 1; i < Length; i++)
        {
            (DrawVertex nextLeft, DrawVertex nextRight) = Edges(i, list.Viewpoint);
            list.AddQuad(left, right, nextRight, nextLeft);
            (left, right) = (nextLeft, nextRight);
        }

        list.EndQuads(MaterialAt(0), Tint, bounds.Center);
    }

    private (DrawVertex Left, DrawVertex Right) Edges(int index, in Viewpoint viewpoint)
    {
        Vector3 point = WorldPoint(index);
        Vector3 along = (WorldPoint(Math.Min(index + 1, Length - 1)) - WorldPoint(Math.Max(index - 1, 0))).Normalized;
        Vector3 facing = LiesFlat ? Vector3.Up : viewpoint.DirectionToEye(point);
        Vector3 side = Vector3.Cross(along, facing).Normalized;

        float progress = Progress(index);
        Vector3 offset = side * (Width * 0.5f * Maths.Lerp(1f, Taper, progress));
        var color = Pixel.From(Color.Lerp(StartColor, EndColor, progress));

        // Normals that lean outwards make a lit ribbon read as a round rope.
        Vector3 lean = LiesFlat ? Vector3.Zero : side * 2f;
        return (new DrawVertex(point - offset, facing - lean, new Vector2(progress, 0f), color),
            new DrawVertex(point + offset, facing + lean, new Vector2(progress, 1f), color));
    }
}
