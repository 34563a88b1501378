/*
 * Encodes a node tree as binary FBX in a memory buffer, then copies the finished buffer to the
 * target stream. WriteDocument frames the top-level list with header and footer, while WriteList
 * and WriteNode call each other down the tree. WriteNode writes its counts as zeros and comes back
 * to fill them in, so _output and _file must share one position.
 */
namespace Tarnwick.Toolkit.Fbx;

using System.Runtime.InteropServices;
using System.Text;

/// <summary>Writes binary FBX files, uncompressed.</summary>
public sealed class FbxBinaryWriter
{
    private const int FooterAlignment = 16;
    private const int FooterGap = 120;

    private static readonly byte[] FooterStart = Convert.FromHexString("FABCAB09D0C8D466B176FB831CF7267E");
    private static readonly byte[] FooterEnd = Convert.FromHexString("F85A8C6ADEF5D97EECE90CE3758F290B");

    // A node begins with where it ends, so the file is put together where it can be patched.
    private readonly MemoryStream _file = new();
    private readonly BinaryWriter _output;
    private readonly bool _isWide;

    private FbxBinaryWriter(int version) => (_output, _isWide) = (new BinaryWriter(_file), FbxBinary.IsWide(version));

    public static void Write(FbxDocument document, string path) => AtomicFile.Write(path, stream => Write(document, stream));

    /// <summary>The stream stays open.</summary>
    /// <exception cref="ArgumentException">A name is too long, or a property is of a type that the format lacks.</exception>
    public static void Write(FbxDocument document, Stream stream)
    {
        var writer = new FbxBinaryWriter(document.Version);
        writer.WriteDocument(document);
        // Reached only once the whole tree is encoded, so a name or property that is refused
        // leaves the stream untouched.
        writer._file.WriteTo(stream);
    }

    private void WriteDocument(FbxDocument document)
    {
        _output.Write(FbxBinary.Header);
        _output.Write(document.Version);
        WriteList(document.Children);

        _output.Write(FooterStart);
        _output.Write(0);
        // The padding is 1 to 16 bytes, never none: position 40 gets 8, and position 48, already
        // aligned, gets a full 16.
        _output.Write(new byte[FooterAlignment - _file.Position % FooterAlignment]);
        _output.Write(document.Version);
        _output.Write(new byte[FooterGap]);
        _output.Write(FooterEnd);
    }

    private void WriteList(List<FbxNode> nodes)
    {
        nodes.ForEach(WriteNode);
        // Zero counts and an empty name close the list, in place of a further node.
        WriteCounts(0, 0, 0);
        _output.Write((byte)0);
    }

    private void WriteNode(FbxNode node)
    {
        byte[] name = Encoding.UTF8.GetBytes(node.Name);
        // The length is stored in one byte and counts UTF-8 bytes, not characters: 128 letters of
        // two bytes each are too many.
        if (name.Length > byte.MaxValue)
            throw new ArgumentException($"The name \"{node.Name}\" is too long for an FBX node.");

        long start = _file.Position;
        WriteCounts(0, 0, 0);
        _output.Write((byte)name.Length);
        _output.Write(name);

        long propertiesStart = _file.Position;
        node.Properties.ForEach(WriteProperty);
        long propertyBytes = _file.Position - propertiesStart;
        // A node with neither properties nor children still gets the closing record of an empty
        // list; one with properties alone gets none.
        if (node.Children.Count > 0 || node.Properties.Count == 0)
            WriteList(node.Children);

        _file.Position = start;
        // The end is counted from the start of the document. With 32-bit counts, a node "Version"
        // at 100 with one int ends at 100 + 12 + 1 + 7 + 5 = 125, so this writes 125, 1, 5.
        WriteCounts(_file.Length, node.Properties.Count, propertyBytes);
        // Without this, the next node would overwrite this one's name and properties.
        _file.Position = _file.Length;
    }

    private void WriteCounts(params ReadOnlySpan<long> counts)
    {
        foreach (long count in counts)
        {
            // Both passes over a node must use the same width. A MemoryStream cannot outgrow 2 GB,
            // so the narrow cast loses nothing.
            if (_isWide)
                _output.Write(count);
            else
                _output.Write((uint)count);
        }
    }

    /// <summary>
    /// The runtime type alone picks the code, so an int is written as 'I' even where the format
    /// wants a long. Types must be settled before this.
    /// </summary>
    private void WriteProperty(object property)
    {
        (char type, byte[] bytes) = property switch
        {
            bool value => ('C', Raw(value)),
            short value => ('Y', Raw(value)),
            int value => ('I', Raw(value)),
            long value => ('L', Raw(value)),
            float value => ('F', Raw(value)),
            double value => ('D', Raw(value)),
            string text => ('S', Block(Encoding.UTF8.GetBytes(FbxBinary.ToStored(text)))),
            byte[] block => ('R', Block(block)),
            bool[] values => ('b', Packed(values)),
            int[] values => ('i', Packed(values)),
            long[] values => ('l', Packed(values)),
            float[] values => ('f', Packed(values)),
            double[] values => ('d', Packed(values)),
            _ => throw new ArgumentException($"An FBX property cannot be a {property.GetType().Name}."),
        };
        _output.Write((byte)type);
        _output.Write(bytes);
    }

    private static byte[] Raw<T>(params ReadOnlySpan<T> values) where T : unmanaged => MemoryMarshal.AsBytes(values).ToArray();

    private static byte[] Block(byte[] bytes) => [.. Raw(bytes.Length), .. bytes];

    /// <summary>
    /// Three ints are stored as the count 3, the marker for uncompressed data, the byte length 12
    /// and the twelve bytes.
    /// </summary>
    private static byte[] Packed<T>(T[] values) where T : unmanaged =>
        [.. Raw(values.Length, FbxBinary.Uncompressed), .. Block(Raw<T>(values))];
}
