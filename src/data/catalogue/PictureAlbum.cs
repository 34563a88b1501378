/*
 * Stores finished card pictures as PNG files in a folder named after the running build, and gives
 * them back when asked. PictureStudio tries TryLoad first and calls Keep once it has taken a
 * missing picture. Keep queues the file and lets a pool thread compress it; the frame loop then
 * writes at most one a frame, and a reset writes all that are left. Deterministic runs compress
 * and write within Keep itself.
 */
namespace Tarnwick.Data;

using Tarnwick.Engine.Rendering;

/// <summary>Keeps the cards' pictures on disk until the content changes.</summary>
internal static class PictureAlbum
{
    private static readonly string Edition = typeof(PictureAlbum).Module.ModuleVersionId.ToString("N");
    private static readonly Queue<(string Path, Lazy<byte[]> File)> Unwritten = [];

    static PictureAlbum()
    {
        FrameLoop.On(FramePhase.End, () =>
        {
            // Writes only what is already compressed, so the frame does not wait for the encoder.
            // A file still in work holds back those queued behind it.
            if (Unwritten.TryPeek(out (string Path, Lazy<byte[]> File) next) && next.File.IsValueCreated)
                WriteNext();
        });
        Runtime.OnReset(() =>
        {
            while (Unwritten.Count > 0)
                WriteNext();
        });
    }

    public static Texture? TryLoad(string name)
    {
        try
        {
            return File.Exists(PathOf(name)) ? TextureUtility.Load(File.ReadAllBytes(PathOf(name))) : null;
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            return null;
        }
    }

    /// <summary>Compressing a picture takes longer than taking it, so another thread does that.</summary>
    public static void Keep(string name, Texture picture)
    {
        var file = new Lazy<byte[]>(picture.EncodePng);
        Unwritten.Enqueue((PathOf(name), file));
        if (Runtime.IsDeterministic)
            WriteNext();
        else
            ThreadPool.QueueUserWorkItem(static file => _ = file.Value, file, preferLocal: false);
    }

    private static string PathOf(string name) => Path.Combine(Host.DataFolder, "Cache", "Pictures", Edition, name + ".png");

    private static void WriteNext()
    {
        (string path, Lazy<byte[]> file) = Unwritten.Dequeue();
        try
        {
            DirectoryInfo edition = new FileInfo(path).Directory!;
            // This build has no folder yet, so the parent goes, and with it the pictures of other
            // builds.
            if (edition is { Exists: false, Parent: { Exists: true } olderEditions })
                olderEditions.Delete(recursive: true);

            AtomicFile.WriteBytes(path, file.Value);
        }
        catch (Exception exception) when (exception.IsDiskTrouble())
        {
            Log.Warning($"[Pictures] Could not keep {path}: {exception.Message}");
        }
    }
}
