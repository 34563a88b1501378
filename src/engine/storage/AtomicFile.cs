namespace Tarnwick.Engine;

using System.Text;

/// <summary>Writes a file so that, whatever happens meanwhile, it is afterwards either the old one or the new one, whole.</summary>
public static class AtomicFile
{
    private const string DraftEnding = ".tmp";

    /// <summary>Whether the file is what a crash left of a write.</summary>
    public static bool IsDraft(string path) => path.EndsWith(DraftEnding, StringComparison.Ordinal);

    /// <summary>UTF-8 without a byte order mark.</summary>
    public static void WriteText(string path, string text) => WriteBytes(path, Encoding.UTF8.GetBytes(text));

    public static void WriteBytes(string path, byte[] bytes) => Write(path, stream => stream.Write(bytes));

    /// <summary>Creates the folder when it is missing.</summary>
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string draft = path + DraftEnding;
        try
        {
            // In a folder that others can write to, a link could wait under that name and lead elsewhere. A new file follows none.
            File.Delete(draft);
            using (var stream = new FileStream(draft, FileMode.CreateNew))
            {
                write(stream);
                stream.Flush(flushToDisk: true);
            }

            File.Move(draft, path, overwrite: true);
        }
        finally
        {
            if (File.Exists(draft))
                File.Delete(draft);
        }
    }
}
