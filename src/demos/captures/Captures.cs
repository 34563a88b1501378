using Tarnwick.Engine.UI;

/// <summary>Writes the files of the capturing tools, so that a screen can say where they went.</summary>
internal static class Captures
{
    public static event Action<string>? Written;

    public static void Write(string path, byte[] bytes) => Write(path, stream => stream.Write(bytes));

    public static void Write(string path, Action<Stream> write)
    {
        AtomicFile.Write(path, write);
        Written?.Invoke(Path.GetFullPath(path));
    }
}

/// <summary>Names the last file that a capturing tool wrote.</summary>
public sealed class LastCaptureLine : Component
{
    [Authored] internal Label _line = null!;

    protected override void WhenEnabled() => Captures.Written += Show;

    protected override void WhenDisabled() => Captures.Written -= Show;

    private void Show(string path) => _line.Text = $"Wrote {path}";
}
