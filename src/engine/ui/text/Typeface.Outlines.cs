/*
 * Builds a glyph's outline from the bytes of a TrueType font file. AddGlyph finds the glyph's data
 * and passes it to AddContours, or to AddPieces, which calls AddGlyph again for each part with a
 * combined placement matrix. The readers share a position passed by reference, each leaving it
 * just past what it read, so they must run in the order in which the file stores the data.
 */
namespace Tarnwick.Engine.UI;

internal sealed partial class Typeface
{
    private const int GlyphHeaderBytes = 10;

    [Flags]
    private enum PointFlags : byte
    {
        OnCurve = 1,
        ShortX = 2,
        ShortY = 4,
        Repeats = 8,
        /// <summary>
        /// For a short step this bit is the sign, set for plus. For a long one, set means no step
        /// at all and no bytes to read.
        /// </summary>
        SameOrPositiveX = 16,
        SameOrPositiveY = 32,
    }

    [Flags]
    private enum PieceFlags : ushort
    {
        WideOffsets = 1,
        OneScale = 8,
        MorePieces = 32,
        TwoScales = 64,
        FullMatrix = 128,
    }

    /// <summary>The glyph's shape in ems, y up, with the pen's start on the baseline as its origin.</summary>
    public VectorPath OutlineOf(int glyph)
    {
        var path = new VectorPath();
        AddGlyph(path, glyph, Matrix3x2.CreateScale(_emsPerUnit));
        return path;
    }

    private void AddGlyph(VectorPath path, int glyph, Matrix3x2 placement)
    {
        // A glyph without a shape, such as a space, takes up no bytes; reading on would draw the
        // next glyph's shape.
        if (OffsetOf(glyph) == OffsetOf(glyph + 1))
            return;

        int at = _tables["glyf"] + OffsetOf(glyph);
        // A negative contour count marks a glyph made of pieces.
        if (Int16(at) < 0)
            AddPieces(path, at + GlyphHeaderBytes, placement);
        else
            AddContours(path, at + GlyphHeaderBytes, Int16(at), placement);
    }

    /// <summary>
    /// The short form of the table stores half the offset, so 300 means byte 600.
    /// </summary>
    private int OffsetOf(int glyph) =>
        Int16(_tables["head"] + 50) == 0 ? 2 * UInt16(_tables["loca"] + 2 * glyph) : Int32(_tables["loca"] + 4 * glyph);

    // Accented letters, and Cyrillic ones that look like Latin ones, are put together from other glyphs.
    private void AddPieces(VectorPath path, int at, Matrix3x2 placement)
    {
        PieceFlags flags;
        do
        {
            flags = (PieceFlags)UInt16(at);
            ushort glyph = UInt16(at + 2);
            bool wide = flags.HasFlag(PieceFlags.WideOffsets);
            Vector2 offset = wide ? new Vector2(Int16(at + 4), Int16(at + 6)) : new Vector2((sbyte)_file[at + 4], (sbyte)_file[at + 5]);
            at += wide ? 8 : 6;
            Matrix3x2 scale = ReadPieceScale(flags, ref at);
            // Applied from left to right: the piece is scaled, then moved in its parent's units,
            // then placed with the parent.
            AddGlyph(path, glyph, scale * Matrix3x2.CreateTranslation(offset) * placement);
        }
        while (flags.HasFlag(PieceFlags.MorePieces));
    }

    private Matrix3x2 ReadPieceScale(PieceFlags flags, ref int at)
    {
        if (flags.HasFlag(PieceFlags.OneScale))
            return Matrix3x2.CreateScale(ReadFraction(ref at));
        if (flags.HasFlag(PieceFlags.TwoScales))
            return Matrix3x2.CreateScale(ReadFraction(ref at), ReadFraction(ref at));
        if (flags.HasFlag(PieceFlags.FullMatrix))
            return new Matrix3x2(ReadFraction(ref at), ReadFraction(ref at), ReadFraction(ref at), ReadFraction(ref at), 0f, 0f);

        return Matrix3x2.Identity;
    }

    private float ReadFraction(ref int at)
    {
        // Fixed point with 14 fractional bits: 8192 gives 0.5 and 16384 gives 1.
        at += 2;
        return Int16(at - 2) / 16384f;
    }

    private void AddContours(VectorPath path, int contourEnds, int contourCount, Matrix3x2 placement)
    {
        // The ends are the index of each contour's last point. Ends of 3 and 7 mean 8 points,
        // sliced below as 0 up to 4 and 4 up to 8.
        int hints = contourEnds + 2 * contourCount;
        int at = hints + 2 + UInt16(hints);
        PointFlags[] flags = ReadPointFlags(UInt16(hints - 2) + 1, ref at);
        int[] xs = ReadCoordinates(flags, PointFlags.ShortX, PointFlags.SameOrPositiveX, ref at);
        int[] ys = ReadCoordinates(flags, PointFlags.ShortY, PointFlags.SameOrPositiveY, ref at);
        Vector2[] points = xs.Zip(ys, (x, y) => Vector2.Transform(new Vector2(x, y), placement)).ToArray();

        for (int contour = 0, first = 0; contour < contourCount; contour++)
        {
            int end = UInt16(contourEnds + 2 * contour) + 1;
            AddContour(path, points.AsSpan(first..end), flags.AsSpan(first..end));
            first = end;
        }
    }

    private PointFlags[] ReadPointFlags(int count, ref int at)
    {
        var flags = new PointFlags[count];
        for (int i = 0; i < count;)
        {
            var flag = (PointFlags)_file[at++];
            // The byte after a repeating flag counts the extra copies: 3 fills four entries.
            int run = flag.HasFlag(PointFlags.Repeats) ? 1 + _file[at++] : 1;
            Array.Fill(flags, flag, i, run);
            i += run;
        }

        return flags;
    }

    private int[] ReadCoordinates(PointFlags[] flags, PointFlags isShort, PointFlags sameOrPositive, ref int at)
    {
        int[] values = new int[flags.Length];
        // Each stored value is a step from the previous point: 100, then a short negative 20, then
        // no step gives 100, 80, 80.
        for (int i = 0, value = 0; i < flags.Length; i++)
        {
            if (flags[i].HasFlag(isShort))
            {
                value += flags[i].HasFlag(sameOrPositive) ? _file[at++] : -_file[at++];
            }
            else if (!flags[i].HasFlag(sameOrPositive))
            {
                value += Int16(at);
                at += 2;
            }

            values[i] = value;
        }

        return values;
    }

    // Between two control points in a row, the point on the curve is implied half-way.
    private static void AddContour(VectorPath path, ReadOnlySpan<Vector2> points, ReadOnlySpan<PointFlags> flags)
    {
        // Starts where the loop below will end, so the contour closes.
        bool startsOnCurve = flags[^1].HasFlag(PointFlags.OnCurve);
        path.MoveTo(startsOnCurve ? points[^1] : flags[0].HasFlag(PointFlags.OnCurve) ? points[0] : (points[^1] + points[0]) / 2f);

        for (int i = 0; i < points.Length; i++)
        {
            int next = (i + 1) % points.Length;
            if (flags[i].HasFlag(PointFlags.OnCurve))
                path.LineTo(points[i]);
            else
                path.CurveTo(points[i], flags[next].HasFlag(PointFlags.OnCurve) ? points[next] : (points[i] + points[next]) / 2f);
        }
    }
}
