namespace Tarnwick.Engine.UI;

/// <summary>
/// One sheet of the glyphs and icons in use, each rasterised at the very pixel size it is shown at, which is what keeps them sharp.
/// </summary>
public sealed class MaskAtlas
{
    public const int Size = 2048;

    /// <summary>Larger masks would fill the sheet; they are stretched instead.</summary>
    internal const int LargestMask = 384;

    /// <summary>A glyph is rasterised at this many offsets within a pixel, so that letters stay evenly spaced.</summary>
    internal const int GlyphPhases = 3;

    private const int Gutter = 1;

    // Light text on a dark panel looks thin when blended as it is.
    private const float GlyphGamma = 0.8f;

    private readonly Dictionary<(FontWeight Weight, int Glyph, float Size, int Phase), AtlasEntry> _glyphs = [];
    private readonly Dictionary<(VectorIcon Icon, int Size), AtlasEntry> _icons = [];
    private int _shelfX = Gutter;
    private int _shelfY = Gutter;
    private int _shelfHeight;
    private int _firstChangedRow;
    private int _endOfChangedRows = Size;

    /// <summary>Coverage, a byte a pixel, top row first.</summary>
    public byte[] Pixels { get; } = new byte[Size * Size];

    internal bool IsFull { get; private set; }

    /// <summary>The rows written since the last call, which the renderer has to upload.</summary>
    public (int First, int Count) TakeChangedRows()
    {
        (int _firstChangedRow, int) rows = (_firstChangedRow, Math.Max(0, _endOfChangedRows - _firstChangedRow));
        (_firstChangedRow, _endOfChangedRows) = (Size, 0);
        return rows;
    }

    internal AtlasEntry Glyph(char character, FontWeight weight, float pixelsPerEm, int phase)
    {
        var typeface = Typeface.Of(weight);
        (FontWeight weight, int Glyph, float pixelsPerEm, int phase) key = (weight, Glyph: typeface.GlyphOf(character), pixelsPerEm, phase);
        if (_glyphs.TryGetValue(key, out AtlasEntry entry))
            return entry;

        VectorPath outline = typeface.OutlineOf(key.Glyph);
        (Vector2 min, Vector2 max) = outline.Extent();
        var corner = new Vector2(MathF.Floor(min.X * pixelsPerEm), MathF.Floor(min.Y * pixelsPerEm));
        float top = MathF.Ceiling(max.Y * pixelsPerEm);
        var mask = new CoverageMask((int)(max.X * pixelsPerEm - corner.X) + 2, (int)(top - corner.Y));
        mask.Fill(outline, new Matrix3x2(pixelsPerEm, 0f, 0f, -pixelsPerEm, (float)phase / GlyphPhases - corner.X, top));
        return _glyphs[key] = Store(mask, corner, GlyphGamma);
    }

    internal AtlasEntry Icon(VectorIcon icon, int pixels) =>
        _icons.TryGetValue((icon, pixels), out AtlasEntry entry) ? entry : _icons[(icon, pixels)] =
            Store(icon.Rasterise(pixels), default, 1f);

    internal void Clear()
    {
        _glyphs.Clear();
        _icons.Clear();
        Array.Clear(Pixels);
        (_shelfX, _shelfY, _shelfHeight, IsFull) = (Gutter, Gutter, 0, false);
        (_firstChangedRow, _endOfChangedRows) = (0, Size);
    }

    private AtlasEntry Store(CoverageMask mask, Vector2 corner, float gamma)
    {
        if (_shelfX + mask.Width + Gutter > Size)
            (_shelfX, _shelfY, _shelfHeight) = (Gutter, _shelfY + _shelfHeight + Gutter, 0);

        IsFull |= _shelfY + mask.Height + Gutter > Size;
        if (IsFull)
            return default;

        for (int y = 0; y < mask.Height; y++)
        {
            for (int x = 0; x < mask.Width; x++)
                Pixels[(_shelfY + y) * Size + _shelfX + x] = (byte)(MathF.Pow(mask[x, y], gamma) * byte.MaxValue + 0.5f);
        }

        var size = new Vector2(mask.Width, mask.Height);
        var bottomLeft = new Vector2(_shelfX, _shelfY + mask.Height);
        _firstChangedRow = Math.Min(_firstChangedRow, _shelfY);
        _endOfChangedRows = Math.Max(_endOfChangedRows, _shelfY + mask.Height);
        _shelfX += mask.Width + Gutter;
        _shelfHeight = Math.Max(_shelfHeight, mask.Height);
        return new AtlasEntry(corner, size, bottomLeft / Size, (bottomLeft + size with { Y = -size.Y }) / Size);
    }
}

/// <summary>A mask's place on the sheet. <paramref name="Corner"/> is its bottom-left pixel seen from the pen.</summary>
internal readonly record struct AtlasEntry(Vector2 Corner, Vector2 Size, Vector2 UvBottomLeft, Vector2 UvTopRight);
