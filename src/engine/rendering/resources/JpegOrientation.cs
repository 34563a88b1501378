/*
 * Reads the orientation tag of a JPEG and turns decoded pixels upright by it. Of has FindExif walk
 * the file's segments to the Exif data and ReadTag look up the number there, then maps it to three
 * flags for Apply. Data that is cut short or malformed ends in an empty span or 0, which means
 * upright, and not in an exception.
 */
namespace Tarnwick.Engine.Rendering;

using System.Buffers.Binary;

/// <summary>How a JPEG file wants its pixels shown. A phone stores them as its sensor lies, and notes in a tag how it was held.</summary>
internal readonly record struct JpegOrientation(bool SwapsAxes, bool MirrorsColumns, bool MirrorsRows)
{
    private const byte ExifMarker = 0xE1;
    private const byte StartOfScanMarker = 0xDA;
    private const int OrientationTag = 0x0112;
    private const int EntryBytes = 12;
    private const int ValueOffset = 8;

    private static ReadOnlySpan<byte> ExifHeader => "Exif\0\0"u8;

    /// <summary>Upright for any other kind of file, and where the tag is missing or damaged.</summary>
    public static JpegOrientation Of(ReadOnlySpan<byte> file) => ReadTag(FindExif(file)) switch
    {
        2 => new(SwapsAxes: false, MirrorsColumns: true, MirrorsRows: false),
        3 => new(SwapsAxes: false, MirrorsColumns: true, MirrorsRows: true),
        4 => new(SwapsAxes: false, MirrorsColumns: false, MirrorsRows: true),
        5 => new(SwapsAxes: true, MirrorsColumns: true, MirrorsRows: true),
        6 => new(SwapsAxes: true, MirrorsColumns: true, MirrorsRows: false),
        7 => new(SwapsAxes: true, MirrorsColumns: false, MirrorsRows: false),
        8 => new(SwapsAxes: true, MirrorsColumns: false, MirrorsRows: true),
        _ => default,
    };

    public Texture Apply(Texture stored)
    {
        // The same texture comes back if nothing has to turn, so a caller cannot count on a copy.
        if (this == default)
            return stored;

        (int width, int height) = SwapsAxes ? (stored.Height, stored.Width) : (stored.Width, stored.Height);
        var shown = new Texture(width, height) { Repeats = stored.Repeats };
        for (int y = 0; y < stored.Height; y++)
        {
            for (int x = 0; x < stored.Width; x++)
            {
                (int column, int row) = (MirrorsColumns ? stored.Width - 1 - x : x, MirrorsRows ? stored.Height - 1 - y : y);
                // Mirroring works on stored coordinates and comes before the swap. For tag 6 and a
                // picture 3 wide and 2 high, pixel (0, 0) gets column 2 and row 0, so it lands at
                // 2 * 2 + 0 = 4, the start of the last row.
                shown.Pixels[SwapsAxes ? column * width + row : row * width + column] = stored.Pixels[y * stored.Width + x];
            }
        }

        return shown;
    }

    private static ReadOnlySpan<byte> FindExif(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<byte> rest = file is [0xFF, 0xD8, .. var segments] ? segments : [];
        // The walk ends at the scan, because compressed data follows it instead of segments with
        // lengths.
        while (rest is [0xFF, not StartOfScanMarker and var marker, var high, var low, .. var body])
        {
            // The length counts its own two bytes.
            int length = Math.Clamp((high << 8 | low) - sizeof(ushort), 0, body.Length);
            // Other data can use the same marker, so the header decides. The result starts right
            // after it, where the offsets inside count from.
            if (marker == ExifMarker && body[..length].StartsWith(ExifHeader))
                return body[ExifHeader.Length..length];

            rest = body[length..];
        }

        return [];
    }

    private static int ReadTag(ReadOnlySpan<byte> exif)
    {
        if (exif is not [var order, _, _, _, _, _, _, _, ..])
            return 0;

        bool isBigEndian = order == 'M';
        uint table = isBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(exif[4..]) : BinaryPrimitives.ReadUInt32LittleEndian(exif[4..]);
        // Checked while still unsigned, so that a huge offset is turned away before the cast to
        // int.
        if (table > exif.Length - sizeof(ushort))
            return 0;

        ReadOnlySpan<byte> entries = exif[((int)table + sizeof(ushort))..];
        // The count comes from the file and may promise too much, so the bytes left also limit the
        // loop.
        for (int left = Read(exif[(int)table..]); left > 0 && entries.Length >= EntryBytes; left--, entries = entries[EntryBytes..])
        {
            // The value is a 16-bit number in the first two bytes of its field, in either byte
            // order.
            if (Read(entries) == OrientationTag)
                return Read(entries[ValueOffset..]);
        }

        return 0;

        int Read(ReadOnlySpan<byte> bytes) =>
            isBigEndian ? BinaryPrimitives.ReadUInt16BigEndian(bytes) : BinaryPrimitives.ReadUInt16LittleEndian(bytes);
    }
}
