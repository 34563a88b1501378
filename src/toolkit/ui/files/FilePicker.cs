namespace Tarnwick.Toolkit.UI;

/// <summary>Lets the player choose a file to open, or a place to put one. One at a time; each answers exactly once.</summary>
public static class FilePicker
{
    static FilePicker() => Runtime.OnReset(() => (IsBusy, Folder) = (false, FolderListing.Home));

    public static bool IsBusy { get; private set; }

    /// <summary>Where the next picker opens. It follows the player, so that it is where the last one was left.</summary>
    public static string Folder { get; set; } = FolderListing.Home;

    /// <param name="title">Of the window.</param>
    /// <param name="extensions">Such as ".png"; none means any file.</param>
    /// <param name="answer">Gets the full path, or an empty one if the player cancels or another picker is open.</param>
    public static void Pick(string title, IReadOnlyList<string> extensions, Action<string> answer) =>
        Open(new FileRequest(title, extensions, FileToExport: null), answer);

    /// <summary>Copies a file to a folder and name of the player's choice, and answers whether it is there.</summary>
    public static void Export(string file, Action<bool> answer) =>
        Open(new FileRequest("Export", Path.HasExtension(file) ? [Path.GetExtension(file)] : [], file), path => answer(path.Length > 0));

    private static void Open(FileRequest request, Action<string> answer)
    {
        if (IsBusy)
        {
            answer("");
            return;
        }

        IsBusy = true;
        FilePickerWindow.Open(request, path =>
        {
            IsBusy = false;
            answer(path);
        });
    }
}

/// <summary>What a picker was opened for.</summary>
internal sealed record FileRequest(string Title, IReadOnlyList<string> Extensions, string? FileToExport)
{
    public string Kinds => string.Join(", ", Extensions);

    public bool Accepts(string path) =>
        Extensions.Count == 0 || Extensions.Contains(Path.GetExtension(path), StringComparer.OrdinalIgnoreCase);
}
