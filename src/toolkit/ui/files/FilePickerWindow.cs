/*
 * Runs the picker from the first folder to the single answer. Open composes the window, attaches
 * this component and browses to the remembered folder. Clicks on cards go through Choose, typed
 * and dropped paths through GoTo; both lead to another Browse, or towards Close with a full path.
 * Close and WhenDestroyed end in Answer, which lets only one result out. Meanwhile EachFrame loads
 * thumbnails one by one for the cards in view.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.UI;

/// <summary>The window of the <see cref="FilePicker"/>: browses folders, and ends with a path or with none.</summary>
internal sealed partial class FilePickerWindow(FileRequest request, Action<string> answer) : Component
{
    private readonly List<(ButtonNode Card, string Path)> _cards = [];
    private readonly List<(ButtonNode Card, string Path)> _awaitingThumbnails = [];
    /// <summary>
    /// The last folder that could be read, as a full path without a trailing separator unless it is
    /// a root.
    /// </summary>
    private string _folder = "";
    private string _selected = "";
    private bool _hasAnswered;
    /// <summary>
    /// Starts out completed, so that the first frame may begin a load.
    /// </summary>
    private Task _thumbnail = Task.CompletedTask;

    private bool IsExport => request.FileToExport is not null;

    public static void Open(FileRequest request, Action<string> answer)
    {
        var window = new FilePickerWindow(request, answer);
        // Compose comes first because the component's callbacks use the controls it creates.
        window.Compose().With(window);
        window.Browse(Directory.Exists(FilePicker.Folder) ? FilePicker.Folder : FolderListing.Home);
    }

    protected override void WhenEnabled() => DroppedFiles.Arrived += TakeDropped;

    protected override void WhenDisabled() => DroppedFiles.Arrived -= TakeDropped;

    // The scene can be changed under an open picker, and the caller still needs its answer.
    protected override void WhenDestroyed() => Answer("");

    // One picture at a time, and only of those in view, so that a folder of photographs opens at once.
    protected override void EachFrame()
    {
        if (!_thumbnail.IsCompleted)
            return;

        int index = _awaitingThumbnails.FindIndex(entry => entry.Card.Rect.ScreenBounds.Overlaps(_entries.Rect.ScreenBounds));
        if (index < 0)
            return;

        (ButtonNode card, string path) = _awaitingThumbnails[index];
        // Taken off the queue before loading, so a picture that yields no thumbnail is not tried
        // again.
        _awaitingThumbnails.RemoveAt(index);
        _thumbnail = ShowThumbnail(card, path);
    }

    private static async Task ShowThumbnail(ButtonNode card, string path)
    {
        // The player may have moved to another folder during the load, which destroys the card.
        if (await FolderListing.Thumbnail(path) is not { } thumbnail || !card.SceneObject.IsAlive())
            return;

        (card.Icon.Texture, card.Icon.Color, card.Icon.Fit) = (thumbnail, Color.White, ImageFit.Contain);
        card.Icon.Rect.Fill();
    }

    private void Browse(string folder)
    {
        try
        {
            // Read before anything is changed: if it throws, the old folder and its cards stay,
            // and the address field goes back to the old path.
            List<FileSystemInfo> entries = FolderListing.Read(folder, request);
            // Without the trim, the folder above "/home/docs/" would come out as "/home/docs", and
            // the comparison with the listed places would miss.
            FilePicker.Folder = _folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder));
            ShowEntries(entries);
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ArgumentException)
        {
            Complain("That folder cannot be opened.");
        }

        _address.Text = _folder;
    }

    /// <summary>Follows a path that was typed or dropped: into a folder, or to a file.</summary>
    internal void GoTo(string path)
    {
        // A relative path counts from the current folder, so "pics" in "/home/docs" means
        // "/home/docs/pics"; a rooted path replaces the folder altogether.
        path = Path.Combine(_folder, path.Trim());
        if (!File.Exists(path))
            Browse(path);
        else if (IsExport)
            Browse(Path.GetDirectoryName(path)!);
        else if (request.Accepts(path))
            Close(Path.GetFullPath(path));
        else
            Complain($"That kind of file cannot be used here. Choose one of: {request.Kinds}");
    }

    private void TakeDropped(IReadOnlyList<string> paths)
    {
        // With ".png" wanted, dropping "a.txt" and "b.png" takes "b.png". If nothing fits, the
        // first path goes on, so that GoTo can open it as a folder or complain.
        if (paths.Count > 0)
            GoTo(paths.FirstOrDefault(request.Accepts) ?? paths[0]);
    }

    /// <summary>
    /// A click on the file already selected confirms it, however long after the first.
    /// </summary>
    private void Choose(FileSystemInfo entry)
    {
        if (entry is DirectoryInfo)
            Browse(entry.FullName);
        else if (entry.FullName == _selected)
            Confirm();
        else
            Select(entry.FullName);
    }

    private void Select(string path)
    {
        _selected = path;
        // An export can always be confirmed, because its name may be typed instead of picked.
        _confirm.IsInteractable = IsExport || path.Length > 0;
        if (path.Length > 0)
            _name.Text = Path.GetFileName(path);

        foreach ((ButtonNode card, string cardPath) in _cards)
            card.Selection.SetActive(cardPath == path);
    }

    private void Confirm()
    {
        if (IsExport)
            ExportAs(_name.Text.Trim());
        else if (File.Exists(_selected))
            Close(_selected);
        else
            Complain("That file is no longer there.");
    }

    private void ExportAs(string name)
    {
        // Refuses empty names and those made of dots, such as "..". The backslash is added because
        // not every platform lists it as invalid.
        if (name.Trim('.').Length == 0 || name.IndexOfAny([.. Path.GetInvalidFileNameChars(), '\\']) >= 0)
        {
            Complain("Enter a plain file name, without slashes.");
            return;
        }

        // For an export of a ".png", "copy" becomes "copy.png" and "copy.jpg" becomes
        // "copy.jpg.png". An empty extension list accepts every name, so index 0 is read only when
        // it exists.
        string path = Path.Combine(_folder, request.Accepts(name) ? name : name + request.Extensions[0]);
        if (File.Exists(path))
            AskToReplace(path);
        else
            CopyTo(path);
    }

    private void CopyTo(string path)
    {
        try
        {
            // The source is read completely before writing starts. On failure the window stays
            // open and unanswered, so the player can try another place.
            AtomicFile.WriteBytes(path, File.ReadAllBytes(request.FileToExport!));
        }
        catch (Exception error) when (error.IsDiskTrouble() || error is ArgumentException)
        {
            Complain($"The file could not be written: {error.Message}");
            return;
        }

        Close(path);
    }

    private void Close(string path)
    {
        // The window is out of sight before the caller's code runs.
        SceneObject.SetActive(false);
        SceneObject.Destroy();
        Answer(path);
    }

    private void Answer(string path)
    {
        if (_hasAnswered)
            return;

        // Set before the callback, so that a callback leading back here cannot answer twice.
        _hasAnswered = true;
        answer(path);
    }
}
