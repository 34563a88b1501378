/*
 * Builds the picker's controls and refills them for each folder. Compose runs once, before
 * anything else touches the fields, and wires the controls to Browse, GoTo, Confirm and Close.
 * After each folder that Browse can read, ShowEntries replaces the cards and resets selection and
 * status. AskToReplace and Complain talk to the player while the picker stays open.
 */
namespace Tarnwick.Toolkit.UI;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;

internal sealed partial class FilePickerWindow
{
    /// <summary>
    /// One step below the order of a dropdown's popup, so an unfolded list still sorts over the
    /// picker.
    /// </summary>
    private const int SortOrder = Theme.PopupOrder - 1;

    private readonly List<(ButtonNode Button, string Path)> _places = [];
    /// <summary>
    /// This and the controls below are null until Compose assigns them.
    /// </summary>
    private TextField _address = null!;
    private TextField _name = null!;
    private ScrollView _entries = null!;
    private Label _status = null!;
    private Button _up = null!;
    private Button _confirm = null!;
    private Node _nothingHere = null!;

    private WindowNode Compose()
    {
        // Made in both modes, because Select writes to _name even when a file is being opened;
        // then the field is merely hidden.
        Node<TextField> nameField = Ui.TextField("File name").Named("File name").Width(300f).As(out _name);
        string advice = IsExport ? "The file will be saved here." : "Open another folder, or drop a file onto this window.";
        WindowNode window = Ui.Window(request.Title, 980f,
            Ui.Row(
                Ui.Column(FolderListing.Places().Select(Place)).Gap(Theme.TinyGap).Width(180f),
                Ui.Column(
                    Ui.Row(
                        Ui.IconButton(Icons.ArrowUp, "Folder above").As(out _up),
                        Ui.TextField("Path", Icons.FolderOpen).Named("Address").Grow().As(out _address)),
                    Ui.Layer(
                        Ui.ScrollGrid(128f, 136f).Fill().As(out _entries),
                        Ui.Empty(Icons.FolderOpen, "Nothing to show here", advice).Fill().Keep(out _nothingHere)).Grow()).Grow())
                .Gap(Theme.LargeGap).Across(Align.Stretch).Grow(),
            Ui.Actions(
                Ui.Note().Verbatim().Wrapped().Grow().As(out _status),
                IsExport ? nameField : nameField.Hidden(),
                Ui.Button("Cancel").As(out Button cancel),
                Ui.Button(IsExport ? "Save" : "Open").Primary().Shortcut(Key.Enter).As(out _confirm)));

        _name.Text = Path.GetFileName(request.FileToExport);
        _name.Submitted += _ => Confirm();
        _address.Submitted += GoTo;
        // At a root there is no parent and GetDirectoryName gives null, so the same folder is read
        // again.
        _up.Clicked += () => Browse(Path.GetDirectoryName(_folder) ?? _folder);
        _confirm.Clicked += Confirm;
        cancel.Clicked += () => Close("");
        window.CloseButton.Widget.Clicked += () => Close("");
        return window.Tall(620f).SortedAt(SortOrder);
    }

    private Node Place((string Name, Sprite Icon, string Path) place)
    {
        ButtonNode button = Ui.ListItem(place.Name, place.Icon).Background(Color.Clear);
        button.Widget.Clicked += () => Browse(place.Path);
        _places.Add((button, place.Path));
        return button;
    }

    private void ShowEntries(List<FileSystemInfo> entries)
    {
        // Hidden first, so that old cards take no room in the layout forced below. Thumbnails
        // still queued for them are dropped as well.
        _cards.ForEach(entry => entry.Card.Hidden().SceneObject.Destroy());
        _cards.Clear();
        _awaitingThumbnails.Clear();
        foreach (FileSystemInfo entry in entries)
            AddCard(entry);

        foreach ((ButtonNode button, string path) in _places)
            button.Selection.SetActive(path == _folder);

        _entries.ScrollToStart();
        _nothingHere.SceneObject.SetActive(entries.Count == 0);
        _up.IsInteractable = Path.GetDirectoryName(_folder) is not null;
        // Clears the selection but leaves the name field alone, so a name typed for an export
        // survives a change of folder.
        Select("");
        // EachFrame compares the cards' bounds with the view to choose thumbnails, so the new
        // cards need their real places now.
        UiRect.LayOutNow();

        _status.Color = Theme.MutedText;
        _status.Text = IsExport ? "Choose a folder and a name."
            : $"Choose a file{(request.Extensions.Count > 0 ? $" ({request.Kinds})" : "")}, or drop one onto this window.";
    }

    /// <summary>
    /// Only picture files are queued for a thumbnail; folders and other files keep their icon.
    /// </summary>
    private void AddCard(FileSystemInfo entry)
    {
        ButtonNode card = Ui.Card(entry.Name, FolderListing.IconOf(entry), FolderListing.Describe(entry)).Into(_entries.Content.Transform);
        card.Icon.Color = entry is DirectoryInfo ? Theme.Accent : Theme.Text;
        card.Widget.Clicked += () => Choose(entry);
        _cards.Add((card, entry.FullName));
        if (entry is FileInfo && FolderListing.IsPicture(entry.Name))
            _awaitingThumbnails.Add((card, entry.FullName));
    }

    private void AskToReplace(string path)
    {
        WindowNode dialog = Ui.Dialog("Replace the file?", $"This folder already has a file called {Path.GetFileName(path)}.",
            Ui.Button("Keep it").As(out Button keep),
            Ui.Button("Replace").Danger().As(out Button replace)).Into(Transform);

        // A file name may contain something that looks like a tag, and must be shown as it is.
        dialog.Message.ReadsTags = false;
        foreach (Button button in (Button[])[keep, replace, dialog.CloseButton])
            button.Clicked += () => dialog.Hidden().SceneObject.Destroy();

        // Added after the closing handler, so the dialog is gone before the copy starts and a
        // failure can be read in the picker's status line.
        replace.Clicked += () => CopyTo(path);
    }

    private void Complain(string text) => (_status.Text, _status.Color) = (text, Theme.Danger);
}
