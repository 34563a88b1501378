/*
 * Loads FBX documents from binary or text files, logs them as an indented outline, and swaps their
 * embedded pictures for a small placeholder. FromFile checks the first bytes to choose a reader,
 * and PrintFile passes what it loaded to Print. StripTextures changes the document it is given, in
 * memory; StripTexturesAndSaveFile calls it and then writes the result as a new binary file.
 */
using System.Globalization;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Fbx;

/// <summary>Reads FBX files, prints them, strips their pictures, and makes them from objects.</summary>
public static partial class FbxUtility
{
    private const int PlaceholderSide = 16;

    private static ReadOnlySpan<byte> BinarySignature => "Kaydara FBX Binary"u8;

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static (FbxDocument Document, long FileSize) FromFile(string filePath)
    {
        using FileStream stream = File.OpenRead(filePath);
        // The length is read after the parsing, so the reader has to leave the stream open.
        return (IsBinary(stream) ? FbxBinaryReader.Read(stream) : FbxTextReader.Read(stream), stream.Length);
    }

    /// <summary>Leaves the stream at its start.</summary>
    public static bool IsBinary(Stream stream)
    {
        Span<byte> start = stackalloc byte[BinarySignature.Length];
        // A stream shorter than the signature does not throw here. The comparison then fails, so a
        // short or empty file goes to the text reader.
        stream.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        // The reader has to see the signature again, so the stream must be able to seek.
        stream.Position = 0;
        return start.SequenceEqual(BinarySignature);
    }

    public static void PrintFile(string filePath) => Print(FromFile(filePath).Document);

    public static void Print(FbxDocument document)
    {
        var writer = new FbxLogWriter();
        document.Children.ForEach(node => Print(node, writer, 0));
    }

    public static void Print(FbxNode? node, FbxLogWriter writer, int indentation)
    {
        // The writer is shared by the whole outline, so each call sets its own depth first. A node
        // writes all its lines before its children change the depth.
        writer.Indentation = indentation;
        if (node is null)
            return;

        writer.Write(string.IsNullOrEmpty(node.Name) ? "Node. Name is empty." : $"Node. Name: {node.Name}.");
        if (node.Properties.Count > 0)
            writer.Write($"Properties ({node.Properties.Count}): {string.Join(", ", node.Properties.Select(Describe))};");
        if (node.Children.Count > 0)
            writer.Write($"Child node count: {node.Children.Count}.");
        writer.Write("");
        node.Children.ForEach(child => Print(child, writer, indentation + 1));

        // Numbers print the same on every system language. An array shows only its type, such as
        // System.Byte[], not its contents.
        static string? Describe(object value) => value is string ? $"\"{value}\"" : Convert.ToString(value, CultureInfo.InvariantCulture);
    }

    /// <summary>Replaces every embedded picture by a tiny one.</summary>
    public static void StripTextures(FbxDocument document)
    {
        Log.Info("Fbx stripping began.");
        // A document that lacks either section is left unchanged and nothing is thrown, so
        // StripTexturesAndSaveFile still goes on to write it.
        if (document is not { Objects: { } objects, Connections: not null })
        {
            Log.Info("Fbx stripping failed.");
            return;
        }

        byte[] placeholder = new Texture(PlaceholderSide, PlaceholderSide).EncodePng();
        foreach (FbxNode clip in objects.Children.Where(node => node.Properties is [_, _, "Clip", ..]))
        {
            // A clip whose Content holds nothing has no picture embedded and does not get the
            // placeholder.
            foreach (FbxNode content in clip.Children.Where(child => child is { Name: "Content", Properties.Count: > 0 }))
            {
                // A text file spreads one picture over several properties.
                content.Properties.Clear();
                content.Properties.Add(placeholder);
                Log.Info($"Stripped {clip.Id}");
            }
        }

        Log.Info("Fbx stripping ended.");
    }

    /// <summary>Writes beside the original, which stays as it is.</summary>
    public static void StripTexturesAndSaveFile(FbxDocument document, string filePath)
    {
        StripTextures(document);
        // "models/car.fbx" becomes "models/car Stripped.fbx". A bare file name has an empty
        // directory, so the result is then relative to the working directory.
        string path = Path.Combine(Path.GetDirectoryName(filePath) ?? "", Path.GetFileNameWithoutExtension(filePath) + " Stripped.fbx");
        Log.Info($"Stripped fbx file path: {path}.");
        if (File.Exists(path))
            Log.Info("Deleting existing fbx file before writing new one.");
        FbxBinaryWriter.Write(document, path);
    }
}
