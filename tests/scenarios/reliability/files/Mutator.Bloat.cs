/*
 * Builds files that are well formed enough to be read but expensive to read: padded JSON, pictures
 * with huge sides or many scans, and archives that unpack to far more than their size. With Bloats
 * set, the general entry points for JSON, pictures and archives come here. Pictures and the
 * archive of many entries are built once and kept, while padded JSON is made anew each time, since
 * it depends on the text it is given.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using Entry = (string Name, byte[] Bytes);

// Files that are made to cost time and memory, on both sides of the game's limits.
internal sealed partial class Mutator
{
    private const int Megabyte = BoundedFile.Megabyte;

    private static readonly Dictionary<string, byte[]> Costly = [];

    /// <summary>Makes every file a costly one in place of a spoilt one.</summary>
    public bool Bloats { get; init; }

    private static byte[] Png(int side, int dataBytes)
    {
        byte[] header = [.. BigEndian(side), .. BigEndian(side), 1, 0, 0, 0, 0];
        using var data = new MemoryStream();
        using (var packing = new ZLibStream(data, CompressionLevel.Optimal))
            WriteRepeated(packing, [0], dataBytes);
        return [.. SoundFiles.Png[..8], .. Chunk("IHDR"u8, header), .. Chunk("IDAT"u8, data.ToArray()), .. Chunk("IEND"u8, [])];

        static byte[] Chunk(ReadOnlySpan<byte> kind, byte[] bytes) => [.. BigEndian(bytes.Length), .. kind, .. bytes, .. BigEndian(0)];

        static byte[] BigEndian(int value) => BitConverter.GetBytes(BinaryPrimitives.ReverseEndianness(value));
    }

    private static byte[] Jpeg(int side, int scans)
    {
        byte[] sound = [.. SoundFiles.Jpeg];
        BinaryPrimitives.WriteInt32BigEndian(sound.AsSpan(sound.IndexOf<byte>([0xFF, 0xC0]) + JpegHeightAfterMarker), side << 16 | side);
        int scanAt = sound.IndexOf<byte>([0xFF, 0xDA]);
        // Repeats everything from the first scan marker up to the end marker, which is the last
        // two bytes and is written once.
        return [.. sound[..scanAt], .. Enumerable.Repeat(sound[scanAt..^2], scans).SelectMany(scan => scan), .. sound[^2..]];
    }

    /// <summary>
    /// Writes whole blocks of 4096 pieces, so it may overshoot: 10,000 bytes of "{}," become one
    /// block of 12,288.
    /// </summary>
    private static void WriteRepeated(Stream stream, byte[] piece, int bytes)
    {
        byte[] block = [.. Enumerable.Repeat(piece, 4096).SelectMany(same => same)];
        for (int written = 0; written < bytes; written += block.Length)
            stream.Write(block);
    }

    /// <summary>
    /// The note is also the key under which the bytes are kept, so it must name everything that
    /// make depends on, or one file would be served for another. The array is shared, so it must
    /// not be changed.
    /// </summary>
    private byte[] Made(string note, Func<byte[]> make) => Noted(note, Costly[note] = Costly.GetValueOrDefault(note) ?? make());

    private byte[] BloatedJson(string sound)
    {
        using var text = new MemoryStream();
        WriteBloated(text, sound, Any([10_000, 250_000, Megabyte, 5 * Megabyte, 15 * Megabyte, 40 * Megabyte]));
        return text.ToArray();
    }

    private void WriteBloated(Stream stream, string sound, int bytes)
    {
        // Behind a list's bracket go items, and behind a value's quote letters.
        (string after, string piece) = Any([("{", " "), ("[", "{},"), ("[", "{},"), ("[", "[],"), ("Name\":\"", "W"), ("{", "\"a\":0,")]);
        // If the text lacks the chosen marker, the padding goes in behind its first character.
        int at = sound.Contains(after) ? sound.IndexOf(after, StringComparison.Ordinal) + after.Length : 1;
        stream.Write(Encoding.UTF8.GetBytes(sound[..at]));
        WriteRepeated(stream, Encoding.UTF8.GetBytes(piece), bytes);
        // The list pieces end in a comma, which needs an item after it. An empty list therefore
        // gets a last "{}": [] becomes [{},{},{}], while [1] becomes [{},{},1].
        stream.Write(Encoding.UTF8.GetBytes(sound[at] == ']' ? "{}" + sound[at..] : sound[at..]));
        _done.Add($"{bytes} bytes of '{piece}' at {at}");
    }

    private byte[] BloatedPicture()
    {
        (int side, int scans) = (Any([2048, 4096, 8192]), Any([1, 4, 20, 2000]));
        return random.Next(4) switch
        {
            0 => Made("a small PNG that inflates to 900 MB", () => Png(8, 900 * Megabyte)),
            1 => Made($"a JPEG of side {side} in {scans} scans", () => Jpeg(side, scans)),
            _ => Made($"a one-bit PNG of side {side}", () => Png(side, (side / 8 + 1) * side)),
        };
    }

    private byte[] BloatedArchive(Entry record, Entry picture) => random.Next(8) switch
    {
        0 => Made("an archive of 300,000 entries", () => Zip(Enumerable.Range(0, 300_000).Select(EmptyEntry))),
        1 or 2 => Zip([record, (picture.Name, BloatedPicture())]),
        3 => Zip(archive =>
        {
            using Stream stream = Add(archive, record.Name);
            // Written straight into the packed entry, so the 240 MB are never held in memory
            // unpacked.
            WriteBloated(stream, Encoding.UTF8.GetString(record.Bytes), 240 * Megabyte);
        }),
        _ => Zip([(record.Name, BloatedJson(Encoding.UTF8.GetString(record.Bytes))), picture]),
    };
}
