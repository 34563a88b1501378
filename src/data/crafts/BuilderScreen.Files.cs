/*
 * Builds the craft editor's windows for saving, loading, deleting and clearing crafts, and its
 * menu. The methods share a pattern: they create a panel object, let the out arguments store the
 * new controls in its fields, and tie it to its window with AsPanel. Panels that the rest of the
 * screen needs are kept in _commands, and controls whose use is reported go through Reported or
 * _reports. Inside a method the order counts, since later nodes often take a grid, panel or window
 * made just before.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class BuilderScreen
{
    public static SceneObject SaveLine()
    {
        // Created before the row, because the out arguments fill its fields while the row is being
        // built. With then attaches it to the finished row.
        var line = new UIVehicleBuildingSaveButton();
        return Ui.Row(
                Ui.Text().Bold().Verbatim().Grow().As(out line._saveName),
                Ui.Button("Open").Small().Primary().AsButton(out line._loadButton),
                Ui.Button("Export", Icons.Export).Small().AsButton(out line._exportButton),
                Ui.IconButton(Icons.Trash, "Delete file").Small().AsButton(out line._deleteButton))
            .Padding(Theme.Gap, Theme.SmallGap).Background(Theme.Tint, Theme.Radius).With(line);
    }

    public static SceneObject SavePreview()
    {
        var button = new UIVehicleBuildingSandboxSavePreviewButton();
        ButtonNode line = Ui.ListItem().AsButton(button);
        // Relies on ListItem making a caption even though no text is given. Without one the field
        // would be null, and the compiler has been told not to warn.
        button._saveName = line.Caption!;
        return line;
    }

    /// <summary>A question whose other answer is to close it.</summary>
    private static WindowNode Confirmation(string title, string message, ButtonNode yes)
    {
        // The dialog needs the button and the button needs the dialog, so the closing action is
        // added last. The yes button is only given its danger style here; what it does is up to
        // the caller.
        ButtonNode cancel = Ui.Button("Cancel");
        WindowNode dialog = Ui.Dialog(title, message, cancel, yes.Danger());
        cancel.ClosesThe(dialog);
        return dialog;
    }

    /// <summary>
    /// The collection expression runs the builders at once, not lazily, so their fields in
    /// _commands are filled by the time this returns.
    /// </summary>
    private IEnumerable<Node> FileWindows() => [.. SaveWindows(), LoadWindow(), .. OwnFilesWindows()];

    private IEnumerable<Node> SaveWindows()
    {
        // One object under two names: what is stored through naming below is also seen through
        // _commands.
        UIVehicleBuildingCreateSavePanel naming = _commands._vehicleBuildingCreateSavePanel = new();
        Node notice = Ui.Note("Type a name, without / \\ : * ? \" < > | or a full stop at its end.").Verbatim().Colored(Theme.Danger);
        WindowNode window = Ui.Window("Save your craft", 520f,
            Ui.TextField("Craft name").Named("Craft name").As(out naming._saveNameField),
            notice,
            Ui.Actions(Reported(Ui.Button("Save", Icons.Save).Named("Confirm save").Primary().AsButton(out naming._createSaveButton),
                "Saves", "Save")));
        (naming._closeButton, naming._badNameNotice) = (window.Cross, notice);
        Reported(window.CloseButton, "Saves", "CloseSavePanel");

        // The two panels refer to each other. This one gets its link at creation, and naming gets
        // the link back two statements later, once this panel exists.
        var rewriting = new UIVehicleBuildingRewriteSavePanel { _savePanel = naming };
        WindowNode question = Confirmation(
            "Overwrite it?", "You already have a craft of that name.", Ui.Button("Overwrite").AsButton(out rewriting._rewriteSaveButton));
        (rewriting._closeButton, naming._saveExistPanel) = (question.Cross, rewriting);
        // The question is a window of its own and not a child of the first, so both have to be
        // returned.
        return [window.AsPanel(naming), question.AsPanel(rewriting)];
    }

    private Node LoadWindow()
    {
        // The grid has to come first: the tabs, the reports and the empty notice below are all
        // given this same grid.
        Node cards = CatalogueParts.Grid(out _commands._saveEntitiesGrid);
        Node tabs = CatalogueParts.CategoryRow(
            _commands._saveEntitiesGrid,
            [("Mine", ResourceTag.LocalVehicleCraft), ("Ready-made", ResourceTag.WorkshopVehicleCraft)],
            out _commands._saveEntitiesCategoryPanel);
        _reports._savesEntitiesGrid = _commands._saveEntitiesGrid;
        // Pairs tabs with report names by position, so Mine becomes LocalSaves and Ready-made
        // becomes WorkshopSaves. The names must follow the order of the tabs above. Zip stops at
        // the shorter side, so a third tab without a third name would go unreported, with no
        // error.
        _reports._buttons.AddRange(_commands._saveEntitiesCategoryPanel._selectCategoryButtons.Keys
            .Zip(["LocalSaves", "WorkshopSaves"], (tab, item) => ((UIButton)tab, "SavesGrid", item)));

        // Starts hidden and is handed, together with the grid, to the EmptyGridNotice below. As it
        // fills its space, it lets clicks through to what lies under it.
        Node empty = Ui.Empty(Icons.Car, "No crafts here yet", "Build one and save it, or import a package.")
            .Fill().ClickThrough().Hidden();
        Node top = Ui.Row(tabs, Ui.Spacer(), Ui.Note("Loading replaces the craft that is open."));
        WindowNode window = Ui.Window("Load a craft", 760f, top, cards.Height(330f), empty).WithTools(
            Reported(Ui.Button("Import", Icons.Import).Small().AsHighlighted(out _commands._importButton), "SavesGrid", "Import"),
            Ui.Button("My files", Icons.Folder).Small().AsButton(out _commands._filesButton));
        _commands._saveEntitiesPanelCloseButton = window.Cross;
        Reported(window.CloseButton, "SavesGrid", "Close");
        return window.With(new EmptyGridNotice { _grid = _commands._saveEntitiesGrid, _notice = empty })
            .AsPanel(out _commands._saveEntitiesPanel);
    }

    private IEnumerable<Node> OwnFilesWindows()
    {
        // Lists the player's craft files. The panel gets the body of the scroll view as its root,
        // not the view itself, so rows put there scroll together with the empty notice.
        UIVehicleBuildingSavesPanel files = _commands._vehicleBuildingSavesPanel = new();
        Node empty = Ui.Empty(Icons.Wheel, "No crafts yet", "Build one and save it, or import a package.");
        Node<ScrollView> list = Ui.List(empty).Height(320f);
        WindowNode window = Ui.Window("My craft files", 620f, list)
            .WithTools(Ui.Button("Import", Icons.Import).Small().AsButton(out files._importButton));
        (files._root, files._emptyNotice, files._closeButton) = (list.Body.Transform, empty, window.Cross);

        WindowNode question = Confirmation(
            "Delete this craft?", "Its file cannot be brought back.", Ui.Button("Delete it").AsButton(out files._deleteSaveButton));
        // This panel gets no close button field, so hiding it is wired up here. AsPanel has to
        // come first in the chain: it fills _deleteSavePanel, which the OnClick argument then
        // reads. The panel is passed in as an argument because a static lambda cannot capture it.
        question.AsPanel(out files._deleteSavePanel).CloseButton.OnClick(files._deleteSavePanel, static panel => panel.Hide());
        return [window.AsPanel(files), question];
    }

    private Node ClearDialog()
    {
        // Reads _window at this moment, so that field must be set before this method runs. A later
        // assignment would not reach the panel.
        UIVehicleBuildingClearMapPanel panel = _commands._clearMapPanel = new() { _uiVehicleBuildingWindow = _window };
        // Reported wraps the button before Confirmation receives it, so the same button is styled,
        // shown and reported.
        WindowNode dialog = Confirmation("Clear the craft?", "What you have not saved is lost, and the starter buggy comes back.",
            Reported(Ui.Button("Start over").AsButton(out panel._clearButton), "ClearMap", "ClearMap"));
        panel._closeButton = dialog.Cross;
        Reported(dialog.CloseButton, "ClearMap", "CloseClearMapPanel");
        return dialog.AsPanel(panel);
    }

    private Node MenuWindow()
    {
        // Follows the same pattern as the other windows, except that its buttons are not passed
        // through Reported.
        UIVehicleBuildingPauseMenuPanel panel = _commands._pauseMenuPanel = new();
        WindowNode window = Ui.Window("Craft editor", 380f,
            Ui.Button("Settings", Icons.Settings).Large().AsButton(out panel._settingsButton),
            Ui.Button("Main menu", Icons.Home).Large().AsButton(out panel._mainMenuButton));
        panel._closeButton = window.Cross;
        return window.AsPanel(panel);
    }
}
