/*
 * Lays out the older file manager and the notice shown after an import, and registers both windows
 * along with the two kinds of list button. Build creates the preview first, because the folder and
 * save panels both hold a reference to it. The helpers hand their parts back through out
 * parameters, which fill the fields of the panel objects, and the finished window receives those
 * panels and buttons. The code here decides layout and references; what the buttons do lies with
 * the UI classes.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The older file manager: a list on the left, and what is selected in it on the right.</summary>
internal static class FileManagerWindow
{
    private const float PreviewIconSize = 96f;

    /// <summary>
    /// Windows are filed under their type's full name, list buttons under the short name that
    /// nameof gives. Renaming one of these classes changes its address too.
    /// </summary>
    public static void Register()
    {
        OlderCatalogue.RegisterWindow<UIFileManagerWindow>(Build);
        OlderCatalogue.RegisterWindow<UIFileCopiedWindow>(Copied);
        Assets.ByAddress.Register(nameof(UIFileManagerFolderButton), FolderItem);
        Assets.ByAddress.Register(nameof(UIFileManagerSaveButton), SaveItem);
    }

    private static SceneObject Build()
    {
        Node preview = Preview(out UIFileManagerPreviewPanel previewPanel, out UIFileManagerDataButton file);
        // Both panels exist before their lists, since List writes its results straight into their
        // fields.
        var folders = new UIFileManagerFoldersPanel { _previewPanel = previewPanel };
        var saves = new UIFileManagerSavesPanel { _previewPanel = previewPanel };
        // The two lists share one space and both start hidden, so whoever opens the window has to
        // show one of them.
        Node lists = Ui.Layer(
            List("No locations", "There is nowhere to save yet.", out folders._buttonsRoot, out folders._noDataPanel).AsPanel(folders),
            List("No saves", "Save from the menu while you play.", out saves._buttonsRoot, out saves._noDataPanel).AsPanel(saves));

        // The preview keeps a fixed 320 of the 860 width and the lists grow into what is left.
        return Ui.Window("Files", 860f, Ui.Row(lists.Grow(), preview.Width(320f)).Gap(Theme.HugeGap).Across(Align.Stretch).Grow())
            .WithTools(
                Ui.Button("Folders", Icons.ArrowLeft).Small().AsHighlighted(out UIHighlightedButton back),
                Ui.Button("Import", Icons.Import).Small().AsHighlighted(out UIHighlightedButton import))
            .Tall(520f).Above(MenuOrder.Window)
            .AsWindow(new UIFileManagerWindow
            {
                _fileDataPreviewPanel = previewPanel,
                _foldersPanel = folders,
                _savesPanel = saves,
                _backButton = back,
                _importButton = import,
                _selectedFile = file,
            });
    }

    private static Node List(string heading, string advice, out Transform items, out SceneObject empty)
    {
        // The notice is hidden separately from the list around it, so showing the list does not
        // also claim that it is empty.
        Node notice = Ui.Empty(Icons.Folder, heading, advice).Fill().Hidden();
        // Items belong in the scroll view's content, not in the view itself, which is why the
        // content's transform is handed out.
        Node list = Ui.Layer(Ui.List().As(out ScrollView scroll).Fill(), notice).Fill().Hidden();
        (items, empty) = (scroll.Content.Transform, notice);
        return list;
    }

    private static Node Preview(out UIFileManagerPreviewPanel panel, out UIFileManagerDataButton file)
    {
        // Created here but bound to its node at the end, after the icons, text and buttons have
        // been put in its fields.
        panel = new UIFileManagerPreviewPanel();
        (Node folder, Node save, Node nothing) = (Large(Icons.Folder), Large(Icons.File), Large(Icons.Search));
        (panel._folderIcon, panel._fileIcon, panel._notFoundIcon) = (folder, save, nothing);

        // The name is itself a data button, handed out so that the window can use it as its
        // selected file.
        ButtonNode name = Ui.ListItem(icon: Icons.Document);
        name.AsButton(new UIFileManagerDataButton { _saveNameFields = [name.Caption], _fileIcons = [name.Icon.SceneObject] }, out file);
        return Ui.Group(
                Ui.Column(folder, save, nothing, Ui.Heading("").As(out panel._text), name).Along(Align.Center).Across(Align.Center).Grow(),
                Ui.Button("Open", Icons.FolderOpen).Primary().AsButton(out panel._openButton),
                Ui.Button("Export", Icons.Export).AsButton(out panel._exportButton),
                Ui.Button("Delete file", Icons.Trash).Danger().AsButton(out panel._deleteButton))
            .AsPanel(panel);

        static Node Large(Sprite icon) => Ui.Icon(icon).Size(PreviewIconSize, PreviewIconSize).Hidden();
    }

    private static SceneObject FolderItem()
    {
        ButtonNode item = Ui.ListItem(icon: Icons.Folder).Holding(Ui.Icon(Icons.FolderOpen).As(out Image open));
        // Gives the open icon the closed one's position in the row, so that swapping them does not
        // move the picture.
        open.Transform.SiblingIndex = item.Icon.Transform.SiblingIndex;
        return item.AsButton(new UIFileManagerFolderButton
        {
            _folderNames = [item.Caption],
            _folderCloseIcons = [item.Icon],
            _folderOpenIcons = [open],
        });
    }

    private static SceneObject SaveItem()
    {
        ButtonNode item = Ui.ListItem(icon: Icons.Save);
        return item.AsButton(new UIFileManagerSaveButton { _saveNameFields = [item.Caption] });
    }

    private static SceneObject Copied()
    {
        // The button is kept in a variable because it must close the dialog, which does not exist
        // until this expression ends.
        WindowNode dialog =
            Ui.Dialog("Imported", "The file has been copied among your saves.", Ui.Button("OK").Primary().Keep(out ButtonNode ok));
        ok.ClosesThe(dialog);
        // Uses the notice order, where the file manager uses the window order.
        return dialog.Above(MenuOrder.Notice).AsWindow(new UIFileCopiedWindow());
    }
}
