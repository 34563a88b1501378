/*
 * Turns boxes, shadows, pictures, icons and glyphs into triangles. Each drawing method builds a
 * Patch in screen pixels, through Rounded for soft-edged boxes or Masked for entries of the atlas,
 * and gives it to Add. Add drops what would not show and passes on two triangles, or a fan from
 * AddSector. _toScreen, _canvasScale and _opacity are read during the call, so they must be set
 * before it.
 */
namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Rendering;

public sealed partial class UiPainter
{
    private const float SectorStepDegrees = 45f;

    private static readonly Rect WholePicture = new(Vector2.Zero, Vector2.One);

    /// <summary>
    /// Pixels per unit along the more stretched axis. Row lengths are used because a turned matrix
    /// can have zeros on its diagonal.
    /// </summary>
    private float Scale =>
        MathF.Max(new Vector2(_toScreen.M11, _toScreen.M12).Length(), new Vector2(_toScreen.M21, _toScreen.M22).Length());

    /// <summary>Neither turned nor scaled against its canvas, so that it can be set on whole pixels.</summary>
    private bool IsAtRest => MathF.Abs(_toScreen.M11 - _canvasScale) + MathF.Abs(_toScreen.M22 - _canvasScale) < 1e-3f;

    // Something that a tween is scaling passes through endless sizes; those share a few masks, half an octave apart.
    private float MaskScale => IsAtRest
        ? _canvasScale
        : _canvasScale * MathF.Pow(2f, MathF.Round(2f * MathF.Log2(MathF.Max(Scale / _canvasScale, 0.25f))) / 2f);

    internal void Box(Rect area, BoxLook look) => Add(Rounded(area, look));

    internal void Shadow(Rect area, float radius, float size, Color color)
    {
        var dropped = new Rect(area.Min - new Vector2(0f, size / 4f), area.Size);
        // Half of the softness lies outside the edge, so a shadow of size 8 fades out 8 units
        // beyond the dropped box. Softness is scaled here because it replaces the one from
        // Rounded, which scales only the radius and rim.
        Add(Rounded(dropped, new BoxLook(color, radius + size / 2f)) with { Softness = 2f * size * Scale });
    }

    internal void Picture(Rect area, Texture picture, Rect uv, BoxLook look) =>
        Add(Rounded(area, look) with { Source = UiVertex.PictureSource, Picture = picture, UvFrom = uv.Min, UvTo = uv.Max });

    internal void SlicedPicture(Rect area, Texture picture, Edges border, Color color)
    {
        // The border is taken from the area in canvas units and from the picture in its own
        // pixels, so the corners keep their size while the rest stretches.
        var whole = new Vector2(picture.Width, picture.Height);
        Rect middle = border.Shrink(area);
        Rect uvMiddle = border.Shrink(new Rect(Vector2.Zero, whole));
        ReadOnlySpan<Vector2> cuts = [area.Min, middle.Min, middle.Max, area.Max];
        ReadOnlySpan<Vector2> uvCuts = [WholePicture.Min, uvMiddle.Min / whole, uvMiddle.Max / whole, WholePicture.Max];

        for (int slice = 0; slice < 9; slice++)
        {
            (int y, int x) = Math.DivRem(slice, 3);
            Picture(Cell(cuts, x, y), picture, Cell(uvCuts, x, y), new BoxLook(color));
        }

        static Rect Cell(ReadOnlySpan<Vector2> cuts, int x, int y) =>
            Rect.Between(new Vector2(cuts[x].X, cuts[y].Y), new Vector2(cuts[x + 1].X, cuts[y + 1].Y));
    }

    internal void Icon(Rect area, VectorIcon icon, BoxLook look)
    {
        float side = MathF.Min(area.Size.X, area.Size.Y);
        int pixels = (int)MathF.Round(side * MaskScale);
        if (pixels < 1)
            return;

        AtlasEntry entry = Atlas.Icon(icon, Math.Min(pixels, MaskAtlas.LargestMask));
        // At rest the side becomes a whole number of pixels: 10.3 units at scale 2 are 20.6
        // pixels, so 21 are shown, as 10.5 units. Above LargestMask the mask is capped but this
        // size is not, which stretches it.
        var shown = new Vector2(IsAtRest ? pixels / _canvasScale : side);
        Patch patch = Masked(new Rect(area.Center - shown / 2f, shown), entry, look);
        Add(IsAtRest ? patch with { Corner = Vector2.Round(patch.Corner) } : patch);
    }

    internal void Glyph(Vector2 pen, StyledCharacter character, float fontSize, BoxLook look)
    {
        if (char.IsWhiteSpace(character.Value) || char.IsControl(character.Value))
            return;

        // Steps of an eighth let nearly equal sizes share a mask: 15.4 becomes 15.375.
        float pixelsPerEm = Math.Clamp(MathF.Round(fontSize * MaskScale * 8f) / 8f, 1f, MaskAtlas.LargestMask);
        var onScreen = Vector2.Transform(pen, _toScreen);
        bool isExact = IsAtRest && pixelsPerEm < MaskAtlas.LargestMask;
        // Splits the pen's position into a whole column and a phase in thirds. 10.4 gives column
        // 10, phase 1; 10.9 is nearer to the next pixel and gives column 11, phase 0.
        float column = MathF.Floor(onScreen.X + 0.5f / MaskAtlas.GlyphPhases);
        int phase = isExact ? Math.Clamp((int)MathF.Round((onScreen.X - column) * MaskAtlas.GlyphPhases), 0, MaskAtlas.GlyphPhases - 1) : 0;

        AtlasEntry entry = Atlas.Glyph(character.Value, character.Weight, pixelsPerEm, phase);
        float unitsPerPixel = isExact ? 1f / _canvasScale : fontSize / pixelsPerEm;
        Patch patch = Masked(new Rect(pen + entry.Corner * unitsPerPixel, entry.Size * unitsPerPixel), entry, look);
        // The phase is already drawn into the mask and entry.Corner is whole, so an exact glyph
        // lands on whole pixels.
        Add(isExact ? patch with { Corner = new Vector2(column, MathF.Round(onScreen.Y)) + entry.Corner } : patch);
    }

    private Patch Placed(Rect area, BoxLook look) => new()
    {
        Corner = Vector2.Transform(area.Min, _toScreen),
        Right = Vector2.TransformNormal(area.Size with { Y = 0f }, _toScreen),
        Up = Vector2.TransformNormal(area.Size with { X = 0f }, _toScreen),
        Look = look,
    };

    private Patch Masked(Rect area, AtlasEntry entry, BoxLook look) =>
        Placed(area, look) with { Source = UiVertex.AtlasSource, UvFrom = entry.UvBottomLeft, UvTo = entry.UvTopRight };

    private Patch Rounded(Rect area, BoxLook look)
    {
        // A rim that is asked for never gets thinner than one pixel.
        float rim = look.RimWidth > 0f ? MathF.Max(1f, MathF.Round(look.RimWidth * Scale)) : 0f;
        Patch patch = Placed(area, look with { Radius = look.Radius * Scale, RimWidth = rim }) with { Softness = 1f };
        if (!IsAtRest || area.IsEmpty)
            return patch;

        var corner = Vector2.Round(patch.Corner);
        // The far corner is rounded, not the size, so that boxes sharing an edge still meet: 0 to
        // 10.4 and 10.4 to 20.8 become 0 to 10 and 10 to 21. The minimum keeps thin lines visible,
        // which is why empty areas return earlier.
        var size = Vector2.Max(Vector2.Round(patch.Corner + patch.Right + patch.Up) - corner, Vector2.One);
        return patch with { Corner = corner, Right = size with { Y = 0f }, Up = size with { X = 0f } };
    }

    private void Add(in Patch patch)
    {
        var size = new Vector2(patch.Right.Length(), patch.Up.Length());
        BoxFill fill = patch.Look.Fill;
        // Must come before the division by size below. The negated comparison also drops an amount
        // that is NaN.
        if (size.X <= 0f || size.Y <= 0f || !(fill.Amount > 0f) || MathF.Max(patch.Look.Top.A, patch.Look.Bottom.A) <= 0f)
            return;

        // The soft edge of a box lies half outside it, so the triangles have to reach that much further.
        Vector2 bleed = new Vector2(patch.Softness / 2f) / size;
        if (fill.IsSector)
        {
            AddSector(patch, size, bleed);
            return;
        }

        (Vector2 from, Vector2 to) = (fill.Window.From - bleed, fill.Window.To + bleed);
        UiVertex bottomLeft = VertexAt(patch, size, from);
        UiVertex topRight = VertexAt(patch, size, to);
        AddTriangle(bottomLeft, VertexAt(patch, size, new Vector2(to.X, from.Y)), topRight, patch.Picture);
        AddTriangle(bottomLeft, topRight, VertexAt(patch, size, new Vector2(from.X, to.Y)), patch.Picture);
    }

    // A fan from the middle, broken at every eighth of a turn so that its rim follows the sides of the box.
    private void AddSector(in Patch patch, Vector2 size, Vector2 bleed)
    {
        BoxFill fill = patch.Look.Fill;
        float sweep = 360f * fill.Amount;
        // An anticlockwise fill is walked clockwise from its far end, so one loop serves both: a
        // quarter from 0 runs from -90 to 0.
        float angle = fill.Direction == ImageFill.Clockwise ? fill.StartDegrees : fill.StartDegrees - sweep;
        var middle = new Vector2(0.5f);

        for (float end = angle + sweep; angle < end;)
        {
            // The added 1 moves on even from an exact multiple: 30 goes to 45, then to 90.
            float next = MathF.Min(end, (MathF.Floor(angle / SectorStepDegrees) + 1f) * SectorStepDegrees);
            (UiVertex first, UiVertex second) = (VertexAt(patch, size, Rim(next)), VertexAt(patch, size, Rim(angle)));
            // The later angle comes first, which gives the same winding as the triangles in Add.
            AddTriangle(VertexAt(patch, size, middle), first, second, patch.Picture);
            angle = next;
        }

        Vector2 Rim(float degrees)
        {
            (float x, float y) = MathF.SinCos(float.DegreesToRadians(degrees));
            // Zero degrees points up and angles grow clockwise, as sine is used for x. Dividing by
            // the larger part pushes the point out to the box's side: 30 degrees gives (0.58, 1)
            // before halving.
            return middle + new Vector2(x, y) / MathF.Max(MathF.Abs(x), MathF.Abs(y)) * (middle + bleed);
        }
    }

    private UiVertex VertexAt(in Patch patch, Vector2 size, Vector2 share)
    {
        // Shares pass 0 and 1 by the bleed, so the share is clamped to keep the gradient within
        // its two colours.
        var color = Vector4.Lerp(patch.Look.Bottom.ToVector(), patch.Look.Top.ToVector(), Math.Clamp(share.Y, 0f, 1f));
        // Position and Uv follow the share beyond the box too. A zero HalfSize goes with patches
        // without softness, and the radius stops at half the shorter side.
        return new UiVertex
        {
            Position = patch.Corner + patch.Right * share.X + patch.Up * share.Y,
            Uv = patch.UvFrom + (patch.UvTo - patch.UvFrom) * share,
            Color = color with { W = color.W * _opacity },
            FromMiddle = (share - new Vector2(0.5f)) * size,
            HalfSize = patch.Softness > 0f ? size / 2f : Vector2.Zero,
            Radius = MathF.Min(patch.Look.Radius, MathF.Min(size.X, size.Y) / 2f),
            RimWidth = patch.Look.RimWidth,
            Softness = patch.Softness,
            Source = patch.Source,
        };
    }

    /// <summary>A parallelogram on the screen. Its look is in pixels; without softness it has no rounded mask.</summary>
    private readonly record struct Patch(
        Vector2 Corner, Vector2 Right, Vector2 Up, BoxLook Look,
        Vector2 UvFrom, Vector2 UvTo, float Softness, float Source, Texture? Picture);
}
