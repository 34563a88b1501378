/*
 * Spoils pictures and zip archives so that their headers and directories contradict their
 * contents. Picture either falsifies the stated size or passes the bytes on to the general
 * spoiler, and Archive draws one of several faults for a record and its picture. When Bloats is
 * set, both hand over to the costly variants instead. Each fault leaves a note, so that a failure
 * can be traced to what was done.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Entry = (string Name, byte[] Bytes);

// Pictures and archives that lie about themselves.
internal sealed partial class Mutator
{
    /// <summary>
    /// A PNG's width follows 8 bytes of signature, 4 of chunk length and 4 of chunk name. A JPEG's
    /// height follows 2 bytes of marker, 2 of length and 1 of precision.
    /// </summary>
    private const int PngWidthAt = 16;
    private const int JpegHeightAfterMarker = 5;

    private static readonly int[] Sizes = [0, 1, 3, 255, 5000, 30_000, 65_535, int.MaxValue, -1];
    private static readonly Dictionary<string, byte[]> Bombs = [];

    public static byte[] Zip(IEnumerable<Entry> entries) => Zip(archive =>
    {
        foreach ((string name, byte[] bytes) in entries)
        {
            using Stream stream = Add(archive, name);
            stream.Write(bytes);
        }
    });

    public byte[] Picture(byte[] sound)
    {
        if (Bloats)
            return BloatedPicture();
        if (!OneIn(4))
            return Bytes(sound);

        byte[] bytes = [.. sound];
        (int width, int height) = (Any(Sizes), Any(Sizes));
        int jpegHeightAt = bytes.IndexOf<byte>([0xFF, 0xC0]) + JpegHeightAfterMarker;
        // The uint cast keeps a height of -1 from setting the width's bits as well: 3 x -1 gives
        // 00000003 FFFFFFFF. A JPEG has 16 bits for each side, so there -1 and int.MaxValue both
        // end up as 65535.
        if (bytes is [0x89, ..])
            BinaryPrimitives.WriteInt64BigEndian(bytes.AsSpan(PngWidthAt), (long)width << 32 | (uint)height);
        else
            BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(jpegHeightAt), height << 16 | (ushort)width);
        return Noted($"claims {width} x {height}", bytes);
    }

    /// <summary>An archive of a record and its picture, with something wrong about one of the three.</summary>
    public byte[] Archive(Entry record, Entry picture) => Bloats ? BloatedArchive(record, picture) : random.Next(12) switch
    {
        0 or 1 => Zip([(record.Name, Json(Encoding.UTF8.GetString(record.Bytes))), picture]),
        2 => Zip([record, (picture.Name, Picture(picture.Bytes))]),
        3 or 4 => WithStray(record, picture),
        5 => Noted("an entry missing or doubled", Zip(Any<Entry[]>([[], [record], [picture], [record, picture, record]]))),
        6 => Noted("a great many entries", Zip([record, picture, .. Enumerable.Range(0, 1100).Select(EmptyEntry)])),
        7 => OneIn(2) ? Noted("a bomb", Bomb(record.Name)) : WithFalseField(Bomb(record.Name)),
        8 or 9 => WithFalseField(Zip([record, picture])),
        _ => Bytes(Zip([record, picture])),
    };

    private static byte[] Zip(Action<ZipArchive> fill)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so this must close before the
        // bytes are taken.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
            fill(archive);
        return bytes.ToArray();
    }

    private static Entry EmptyEntry(int number) => ($"{number}", []);

    private static Stream Add(ZipArchive archive, string name)
    {
        ZipArchiveEntry entry = archive.CreateEntry(name);
        // A new entry would otherwise carry the current time, and one seed would no longer give
        // the same bytes.
        entry.LastWriteTime = new DateTime(2020, 1, 1);
        return entry.Open();
    }

    /// <summary>
    /// Packs 300 MB of zeros once for each name and then hands out the same array, so a caller must
    /// copy it before changing it, as WithFalseField does.
    /// </summary>
    private static byte[] Bomb(string name) => Bombs[name] = Bombs.GetValueOrDefault(name) ?? Zip(archive =>
    {
        const int Megabytes = 300;
        byte[] megabyte = new byte[1024 * 1024];
        using Stream stream = Add(archive, name);
        for (int written = 0; written < Megabytes; written++)
            stream.Write(megabyte);
    });

    private byte[] WithStray(Entry record, Entry picture)
    {
        string name = Any([.. Yard.EscapingNames, "deep/" + record.Name, record.Name + "/x", "a\0b", "CON", new string('n', 300), "x.tmp"]);
        return Noted($"entry {name}", Zip([record, picture, (name, record.Bytes)]));
    }

    // The directory at the end of an archive gives each entry's flags, method, sizes and place.
    private byte[] WithFalseField(byte[] zip)
    {
        byte[] bytes = [.. zip];
        (int offset, int value) = (Any([8, 10, 16, 20, 24, 24, 28, 38, 42]), Any(Sizes));
        // Offsets count from the signature of the first directory entry. Four bytes are written
        // whatever the field's width, so offset 8 overwrites both flags and method. Offset 24, the
        // unpacked size, is listed twice and comes up twice as often.
        BinaryPrimitives.WriteInt32LittleEndian(bytes.AsSpan(bytes.IndexOf("PK\x01\x02"u8) + offset), value);
        return Noted($"directory field {offset} = {value}", bytes);
    }
}
