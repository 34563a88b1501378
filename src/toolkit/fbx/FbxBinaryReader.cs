/*
 * Turns a binary FBX stream into a tree of nodes. Read checks the header, takes the version, which
 * settles how wide node counts are, and then reads nodes recursively until an empty record ends
 * the top level. Lengths are checked against the bytes that remain before they are used, so the
 * stream must be seekable. It is left open, and whatever follows the last top-level record is not
 * read.
 */
namespace Tarnwick.Toolkit.Fbx;

using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

/// <summary>Reads binary FBX files. It is strict: whatever does not add up is an error.</summary>
public sealed class FbxBinaryReader
{
    /// <summary>The most that deflating can shrink anything.</summary>
    private const long BestCompression = 1032;

    private readonly BinaryReader _input;
    /// <summary>
    /// Set from the version before the first node is read, as Count depends on it.
    /// </summary>
    private bool _isWide;

    private FbxBinaryReader(Stream stream) => _input = new BinaryReader(stream, Encoding.UTF8, leaveOpen: true);

    private long Position => _input.BaseStream.Position;

    /// <exception cref="InvalidDataException">The stream is not a whole, sound file.</exception>
    public static FbxDocument Read(Stream stream)
    {
        try
        {
            return new FbxBinaryReader(stream).ReadDocument();
        }
        catch (EndOfStreamException exception)
        {
            throw new InvalidDataException("The FBX file is cut short.", exception);
        }
    }

    private FbxDocument ReadDocument()
    {
        Require(FbxBinary.Header.SequenceEqual(Bytes(FbxBinary.Header.Length)), "The header is wrong");
        var document = new FbxDocument { Version = _input.ReadInt32() };
        _isWide = FbxBinary.IsWide(document.Version);
        while (ReadNode(depth: 0) is { } node)
            document.Add(node);
        return document;
    }

    /// <summary>Nothing for the record of zeros that ends a list of nodes.</summary>
    private FbxNode? ReadNode(int depth)
    {
        // Each level of nesting is a recursive call, so this limit keeps a file from exhausting
        // the stack.
        Require(depth <= FbxDocument.DeepestNesting, "Nodes are nested too deeply");
        (long end, long propertyCount, long propertyBytes) = (Count(), Count(), Count());
        // The name comes before the test for an end record, so that its length byte is consumed
        // too: such a record takes 13 bytes, or 25 when wide.
        var node = new FbxNode(Encoding.UTF8.GetString(Bytes(_input.ReadByte())));
        if (end == 0)
            return null;

        long propertiesEnd = Position + propertyBytes;
        while (node.Properties.Count < propertyCount)
            node.Properties.Add(ReadProperty());
        Require(Position == propertiesEnd, "Properties have the wrong length");

        // A node without children already stands at its end and needs no closing record. One with
        // children stops at the record of zeros, which must finish exactly at the end that the
        // node declared.
        while (Position < end && ReadNode(depth + 1) is { } child)
            node.Add(child);
        Require(Position == end, "A node has the wrong length");
        return node;
    }

    private object ReadProperty() => (char)_input.ReadByte() switch
    {
        'C' => (_input.ReadByte() & 1) != 0,
        'Y' => _input.ReadInt16(),
        'I' => _input.ReadInt32(),
        'L' => _input.ReadInt64(),
        'F' => _input.ReadSingle(),
        'D' => _input.ReadDouble(),
        'S' => FbxBinary.FromStored(Encoding.UTF8.GetString(Bytes(_input.ReadUInt32()))),
        'R' => Bytes(_input.ReadUInt32()),
        'b' => Array.ConvertAll(ReadArray<byte>(), value => value != 0),
        'i' => ReadArray<int>(),
        'l' => ReadArray<long>(),
        'f' => ReadArray<float>(),
        'd' => ReadArray<double>(),
        _ => throw Fault("A property is of no known type"),
    };

    private T[] ReadArray<T>() where T : unmanaged
    {
        (long length, int encoding) = (_input.ReadUInt32(), _input.ReadInt32());
        byte[] stored = Bytes(_input.ReadUInt32());
        long size = length * Unsafe.SizeOf<T>();
        // Checked before the array is allocated, so a few bytes cannot claim a huge one: 10
        // deflated bytes may stand for at most 10,320, which is 1,290 doubles.
        bool isPlausible = encoding == FbxBinary.Uncompressed
            ? size == stored.Length
            : encoding == FbxBinary.Deflated && size <= Math.Min(stored.Length * BestCompression, int.MaxValue);
        Require(isPlausible, "An array has the wrong length");

        using Stream source = encoding == FbxBinary.Deflated
            ? new ZLibStream(new MemoryStream(stored), CompressionMode.Decompress)
            : new MemoryStream(stored);
        var values = new T[length];
        try
        {
            source.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        }
        catch (IOException)
        {
            throw Fault("An array cannot be unpacked");
        }

        return values;
    }

    private long Count() => _isWide ? _input.ReadInt64() : _input.ReadUInt32();

    /// <summary>
    /// ReadBytes would return a shorter array at the end of the stream instead of failing, so the
    /// count is compared with what is left first. Read turns the exception into an
    /// InvalidDataException.
    /// </summary>
    private byte[] Bytes(long count) => count <= Math.Min(_input.BaseStream.Length - Position, int.MaxValue)
        ? _input.ReadBytes((int)count)
        : throw new EndOfStreamException();

    private void Require(bool isSound, string problem)
    {
        if (!isSound)
            throw Fault(problem);
    }

    /// <summary>
    /// The position is where reading stopped, which for an array is past its stored bytes.
    /// </summary>
    private InvalidDataException Fault(string problem) => new($"{problem} at byte {Position} of the FBX file.");
}
