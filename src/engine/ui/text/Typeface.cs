/*
 * Parses an embedded font's bytes in the constructor into a table directory, a few metrics and a
 * glyph lookup with one entry per UTF-16 code unit. Of loads a weight when it is first asked for
 * and keeps it in a static array, so later calls share that instance. Afterwards GlyphOf is a
 * plain array read, while AdvanceOf goes back to the file's bytes through the offsets kept here.
 * Numbers in the file are big-endian.
 */
namespace Tarnwick.Engine.UI;

using System.Buffers.Binary;
using System.Text;

/// <summary>A TrueType font file: which glyph stands for a character, how wide it is, and its outline. Lengths are in ems.</summary>
internal sealed partial class Typeface
{
    /// <summary>
    /// The enum's numeric values are the indexes, so each must stay below the number of weights.
    /// </summary>
    private static readonly Typeface?[] Loaded = new Typeface?[Enum.GetValues<FontWeight>().Length];

    private readonly byte[] _file;
    private readonly Dictionary<string, int> _tables = [];
    private readonly ushort[] _glyphOfCharacter = new ushort[char.MaxValue + 1];
    private readonly float _emsPerUnit;
    private readonly int _advances;
    private readonly int _advanceCount;

    private Typeface(byte[] file)
    {
        _file = file;
        // Table records start at byte 12 and take 16 bytes each: a four-letter tag, then the
        // table's file offset 8 bytes in, hence 20.
        for (int i = 0; i < UInt16(4); i++)
            _tables[Encoding.ASCII.GetString(file, 12 + 16 * i, 4)] = Int32(20 + 16 * i);

        _emsPerUnit = 1f / UInt16(_tables["head"] + 18);
        _advances = _tables["hmtx"];
        _advanceCount = UInt16(_tables["hhea"] + 34);
        CapitalHeight = Int16(_tables["OS/2"] + 88) * _emsPerUnit;
        ReadCharacterMap();
    }

    public float CapitalHeight { get; }

    public static Typeface Of(FontWeight weight) => Loaded[(int)weight] ??= Load($"OpenSans-{weight}.ttf");

    /// <summary>Glyph 0, an empty box, stands for any character that the font lacks.</summary>
    public int GlyphOf(char character) => _glyphOfCharacter[character];

    /// <summary>
    /// The metrics table stores only _advanceCount advances, 4 bytes apart; glyphs beyond them
    /// share the last one, so the index is clamped.
    /// </summary>
    public float AdvanceOf(char character) => UInt16(_advances + 4 * Math.Min(GlyphOf(character), _advanceCount - 1)) * _emsPerUnit;

    private static Typeface Load(string name)
    {
        using Stream stream = typeof(Typeface).Assembly.GetManifestResourceStream(name)
            ?? throw new FileNotFoundException($"The font {name} was not embedded in the engine.");
        byte[] file = new byte[stream.Length];
        stream.ReadExactly(file);
        return new Typeface(file);
    }

    private void ReadCharacterMap()
    {
        const int RangesFormat = 4;
        int map = _tables["cmap"];
        int table = Enumerable.Range(0, UInt16(map + 2)).Select(i => map + Int32(map + 8 + 8 * i)).First(at => UInt16(at) == RangesFormat);
        ushort columnBytes = UInt16(table + 6);

        // Four parallel columns of columnBytes each describe the ranges: last codes, first codes,
        // shifts and links. Two padding bytes follow the first column, which is where the extra 2
        // comes from.
        for (int row = table + 14; row < table + 14 + columnBytes; row += 2)
        {
            ushort first = UInt16(row + 2 + columnBytes);
            short shift = Int16(row + 2 + 2 * columnBytes);
            int link = row + 2 + 3 * columnBytes;
            // The code is an int and stops short of 0xFFFF, which therefore keeps glyph 0.
            for (int code = first; code <= UInt16(row) && code < char.MaxValue; code++)
            {
                // A zero link means the code itself is shifted: code 65 with shift -36 gives glyph
                // 29. Otherwise the link is a byte distance from its own position to the range's
                // glyph list.
                int glyph = UInt16(link) == 0 ? code : UInt16(link + UInt16(link) + 2 * (code - first));
                _glyphOfCharacter[code] = (ushort)(glyph == 0 ? 0 : glyph + shift);
            }
        }
    }

    private short Int16(int at) => BinaryPrimitives.ReadInt16BigEndian(_file.AsSpan(at));

    private ushort UInt16(int at) => BinaryPrimitives.ReadUInt16BigEndian(_file.AsSpan(at));

    private int Int32(int at) => BinaryPrimitives.ReadInt32BigEndian(_file.AsSpan(at));
}
