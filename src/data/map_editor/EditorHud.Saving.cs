/*
 * Builds the windows for saving, replacing, loading, deleting and clearing maps, and the card that
 * shows one saved map. The save, rewrite and load panels store their components in _window and
 * copy some of their buttons to _reports. SavePanel has to run first, because RewritePanel and
 * LoadPanel read the component it leaves in _window._savePanel. LoadPanel in turn builds the
 * delete question, which writes its button and panel into the load panel's component.
 * ClearConfirmation and MapCard are static and stand apart from that shared state.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Menus;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class EditorHud
{
    private const int LongestName = 40;
    private const float MapCardWidth = 204f;
    private const float MapCardHeight = 152f;

    /// <summary>
    /// The confirm button is already assigned when the window component is created, since C#
    /// evaluates the Confirmation call before the arguments of AsWindow.
    /// </summary>
    public static SceneObject ClearConfirmation() => Confirmation(
            "Clear the map?", "Everything in it is removed. Your saved maps stay as they are.", "Clear", Icons.Broom, out UIButton clear)
        .AsWindow(new UIMapEditorClearMapConfirmation { _deleteButton = clear });

    /// <summary>
    /// Composes a saved map's card with a small menu on it for sharing and deleting. The menu comes
    /// first because the button that opens it needs the menu's panel for its click handler.
    /// </summary>
    public static SceneObject MapCard()
    {
        Node menu = Ui.Column(
                Ui.Button("Share", Icons.Share).Small().AsButton(out UIButton share),
                Ui.Button("Delete", Icons.Trash).Small().Danger().AsButton(out UIButton delete))
            .Gap(Theme.TinyGap).Padding(Theme.TinyGap).Background(Theme.Surface).At(Spot.TopLeft, Theme.Gap)
            .AsPanel(out UIPanel contextMenu);
        // One button both opens and closes the menu, as each click flips IsShowed. The panel is
        // passed in as an argument, which lets the lambda be static.
        ButtonNode more = Ui.IconButton(Icons.More, "More").Small().Glass().At(Spot.TopRight, Theme.Gap)
            .OnClick(contextMenu, static panel => panel.SetShown(!panel.IsShowed));
        // Added only now because it needs the button, which itself needed the menu's panel. The
        // toggle can serve as the close button, since pressing it while the menu is shown hides
        // the menu.
        menu.With(new ClosesOnEscape { CloseButton = more });

        ButtonNode card = Ui.Card().Holding(menu, more);
        return card.AsButton(new UIMapEditorLoadButton
        {
            _saveName = card.Caption,
            _preview = card.Icon,
            _exportButton = share,
            _deleteButton = delete,
            _actionsButton = more,
            _contextMenu = contextMenu,
        });
    }

    /// <summary>
    /// Wires up only the Cancel button, which closes the dialog. The confirm button goes back to
    /// the caller with no action attached, so the caller must hand it to a component that acts on
    /// it.
    /// </summary>
    private static WindowNode Confirmation(string question, string consequence, string verb, Sprite icon, out UIButton confirm)
    {
        WindowNode dialog = Ui.Dialog(
            question, consequence, Ui.Button("Cancel").Keep(out ButtonNode cancel), Ui.Button(verb, icon).Danger().AsButton(out confirm));
        cancel.ClosesThe(dialog);
        return dialog;
    }

    /// <summary>
    /// Creates the save panel and puts it in _window at once, where RewritePanel and LoadPanel look
    /// for it. The problem text starts hidden.
    /// </summary>
    private Node SavePanel()
    {
        UIMapEditorCreateSavePanel panel = _window._savePanel = new UIMapEditorCreateSavePanel();
        WindowNode window = Ui.Window("Save this map", 480f,
            Ui.TextField("Name your map", Icons.Edit).Named("Map name").As(out panel._saveNameField),
            Ui.Paragraph().Verbatim().Colored(Theme.Danger).As(out panel._problemText).Hidden(),
            Ui.Note("Saved maps can be played from the main menu."),
            Ui.Actions(
                Ui.Button("Cancel").Keep(out ButtonNode cancel),
                Ui.Button("Save map", Icons.Save).Primary().AsButton(out panel._createSaveButton)));
        cancel.ClosesThe(window);
        // The field exists only once the window above has been composed, so the limit of 40
        // characters cannot be set any earlier.
        panel._saveNameField.CharacterLimit = LongestName;
        _reports._closeSavePanelButton = panel._closeButton = window.Cross;
        return window.AsPanel(panel);
    }

    /// <summary>
    /// Links the save panel and the rewrite panel both ways: this one receives _savePanel, and the
    /// save panel receives this one. Run before SavePanel, it would fail on a null _savePanel.
    /// </summary>
    private Node RewritePanel()
    {
        UIMapEditorRewriteSave panel = _window._rewriteSavePanel = new UIMapEditorRewriteSave { _savePanel = _window._savePanel };
        WindowNode dialog = Confirmation(
            "Replace that map?", "You already have a map of that name.", "Replace", Icons.Save, out panel._rewriteSaveButton);
        (panel._closeButton, _window._savePanel._rewriteSavePanel) = (dialog.Cross, panel);
        return dialog.AsPanel(panel);
    }

    /// <summary>
    /// Builds the list of saved maps. It borrows the name field from the save panel, so it too
    /// fails with a null reference if SavePanel has not run.
    /// </summary>
    private Node LoadPanel()
    {
        UIMapEditorLoadSavePanel panel = _reports._loadSavePanel = _window._loadSavePanel = new UIMapEditorLoadSavePanel
        {
            _saveNameField = _window._savePanel._saveNameField,
        };
        Node<ScrollView> cards = Ui.ScrollGrid(MapCardWidth, MapCardHeight);
        Node empty = Ui.Empty(Icons.Map, "No maps here yet", "Save your own, import one, or get some in the workshop.").Fill().Hidden();
        (panel._root, panel._emptyNotice) = (cards.Body.Transform, empty);
        // Borrows the grid floor's texture, and so draws that material now if nothing has asked
        // for it yet.
        panel._previewPlaceholder = MapMaterials.Of(MapMaterials.GridFloor).Texture!;

        // The grid has no cards of its own: it only passes on which tab is chosen.
        cards.With(new UIEntitiesGrid { _contentRoot = panel._root }, out panel._entitiesGrid);
        Node tabs = CatalogueParts.CategoryRow(
            panel._entitiesGrid, [("My maps", ResourceTag.LocalMapEditor), ("Downloaded", ResourceTag.WorkshopMapEditor)],
            out panel._categotyPanel);
        // The tabs are found again by position: 0 is "My maps" and 1 is "Downloaded", as listed
        // above. Reorder that list without changing these two indices and each tab is reported as
        // the other.
        _reports._localSavesCategory = panel._categotyPanel._selectCategoryButtons.GetAt(0).Key;
        _reports._workshopSavesCategory = panel._categotyPanel._selectCategoryButtons.GetAt(1).Key;

        WindowNode window = Ui.Window("Load a map", 920f,
                Ui.Row(tabs, Ui.Spacer(), Ui.Note("Loading replaces the map that is open.")),
                Ui.Column(cards, empty).Grow())
            .Tall(520f).WithTools(Ui.Button("Import", Icons.Import).Small().AsButton(out panel._importSave));
        _reports._importButton = panel._importSave;
        _reports._closeSaveEntitiesButton = panel._closeButton = window.Cross;
        // DeletePanel and Busy fill further fields of the same panel while the layer is being put
        // together, so the component is complete by the time AsPanel attaches it.
        return Ui.Layer(window, DeletePanel(panel), Busy(out panel._loadingPanel)).Named("Saved maps").Fill().AsPanel(panel);
    }

    /// <summary>
    /// Takes the load panel's component to fill in its _deleteSaveButton and _deleteSavePanel. The
    /// question is a layer of the load screen, not a window that Compose holds by itself.
    /// </summary>
    private Node DeletePanel(UIMapEditorLoadSavePanel list)
    {
        WindowNode dialog = Confirmation(
            "Delete this map?", "It cannot be brought back.", "Delete map", Icons.Trash, out list._deleteSaveButton)
            .AsPanel(out list._deleteSavePanel);
        // Hides just the question's own panel, so the list of maps behind it stays open.
        dialog.CloseButton.OnClick(list._deleteSavePanel, static question => question.Hide());
        (_reports._deleteSaveButton, _reports._closeDeleteSavePanel) = (list._deleteSaveButton, dialog.Cross);
        return dialog;
    }
}
