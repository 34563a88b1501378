/*
 * Builds the creator's screen and wires its widgets into the window and analytics components,
 * which find them through their fields. Build makes both components first and passes them to
 * Actions, Selector and Saves, which fill the fields as they create the widgets. Only then are the
 * two components attached to the screen. SelectorRow stands apart: it is the template for one row
 * of the list at the right, registered by StickmenContent under the row component's class name.
 */
namespace Tarnwick.Data.Stickmen;

using _Tarnwick._0._CodeBase.UI.Core;
using CodeBase.Utilities;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI;
using CodeBase.UI.Windows;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.SandboxUI;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The stickman creator's screen: actions at the left, the stickman in the middle, other stickmen at the right.</summary>
internal static class CreatorScreen
{
    private const float SideWidth = 250f;
    private const float AvatarSize = 44f;

    public static SceneObject Build()
    {
        // Both exist before any widget does, because the helpers below write straight into their
        // fields through out arguments.
        var window = new UIStickmanCreatorControllerWindow();
        var reports = new StickmanCreatorWindowAnalytics();
        Node invitation = Ui.Panel(
            Ui.Empty(Icons.Face, "Nobody here yet", "Press New face and choose a picture, or pick someone from the list.")).At(Spot.Center);
        // The same node is also placed on the screen below, so the window holds the very panel
        // that is shown.
        window._invitation = invitation;

        // Arguments run from left to right and before the calls chained after them. Saves thus
        // sets _entitiesGrid and Busy sets _loadingPanel before Adjusted joins the two, and window
        // and reports are attached with their fields filled. Moving that link into an argument
        // ahead of Saves would meet a grid that is not there yet.
        return Ui.Screen("Stickman creator",
                Actions(window, reports).At(Spot.TopLeft, Hud.Margin),
                Selector(window).At(Spot.TopRight, Hud.Margin),
                invitation,
                Hud.HelpPanel(("Drag", "Look around"), ("M", "Mouse looks")),
                Saves(window, reports),
                SaveNameDialogs.Build("Save stickman", out window._createSavePanel),
                SavedEntryCards.Busy(out window._loadingPanel))
            .Adjusted(_ => window._entitiesGrid._loadingPanel = window._loadingPanel)
            .With(new CapturesCursor { StartsFree = true })
            .With(new AdsPauser()).With(new BannerHider()).With(window).With(reports);
    }

    /// <summary>
    /// Builds one row: a coloured status bar, the face over a waiting icon, the name with a status
    /// line, and a delete button. Name and status start empty, to be filled through the component's
    /// fields. The skins pair a status with its text and bar colour, so a new StickmanModStatus
    /// needs an entry here too.
    /// </summary>
    public static SceneObject SelectorRow()
    {
        Node<Image> face = Ui.Picture().Fill().Adjusted(picture => picture.Widget.Fit = ImageFit.Contain);
        Node<Image> waiting = Ui.Icon(Icons.Face).At(Spot.Center);
        // The bar starts in the grey that the None skin also uses, so a row looks right before a
        // status is applied.
        Node row = Ui.Row(
            Ui.Box(Palette.Grey, Theme.FullRadius).Size(4f, AvatarSize).As(out Image bar),
            Ui.Layer(face, waiting).Size(AvatarSize),
            Ui.Column(Ui.Text("").Bold().Verbatim().As(out Label name), Ui.Note("").As(out Label status)).Gap(0f).Grow(),
            Ui.IconButton(Icons.Trash, "Delete stickman").Small().Quiet().AsButton(out UIButton delete));

        return Ui.Clickable(row.Gap(Theme.SmallGap).Padding(Theme.TinyGap).Background(Theme.Raised))
            .AsHighlighted(out UIHighlightedButton button)
            .With(new UIStickmanSaveSelectorItemButton
            {
                _button = button,
                _nameText = name,
                _avatarIconImage = face,
                _avatarIconLoadingImage = waiting,
                _statusText = status,
                _statusBarImage = bar,
                _deleteButton = delete,
                _statusSkins =
                [
                    new(StickmanModStatus.None, "Click to download", Palette.Grey),
                    new(StickmanModStatus.Loading, "Downloading", Palette.Sky),
                    new(StickmanModStatus.LoadingSuccess, "Click to show", Palette.Green),
                    new(StickmanModStatus.LoadingError, "Could not be loaded", Palette.Red),
                    new(StickmanModStatus.Deleting, "Deleting", Palette.Orange),
                ],
            });
    }

    /// <summary>
    /// Creates the buttons at the left, each stored in the window by its out argument, except the
    /// workshop button, which is kept in a local because only the analytics refer to it.
    /// </summary>
    private static Node Actions(UIStickmanCreatorControllerWindow window, StickmanCreatorWindowAnalytics reports)
    {
        // This must come before the assignments to reports below: they copy references out of the
        // window's fields, and would copy unset ones if they ran first.
        Node panel = Ui.Panel(
            Ui.Heading("Stickman editor"),
            Ui.Button("New face", Icons.Picture).Primary().Large().Shortcut(Key.N).AsHighlighted(out window._createButton),
            Ui.Button("Play", Icons.Play).Shortcut(Key.P).AsButton(out window._playButton),
            Ui.Button("Save", Icons.Save).Shortcut(Key.S).AsHighlighted(out window._saveButton),
            Ui.Button("Load", Icons.FolderOpen).Shortcut(Key.O).AsButton(out window._openSavePanelButton),
            Ui.Divider(),
            Ui.Button("Import", Icons.Import).Shortcut(Key.I).AsHighlighted(out window._importButton),
            Ui.Button("Upload", Icons.Upload).Shortcut(Key.F6).AsButton(out window._uploadButton),
            Ui.Button("Workshop", Icons.Globe).Shortcut(Key.F4).AsButton(new UIOpenWorkshopButton(), out UIOpenWorkshopButton workshop),
            Ui.Divider(),
            Ui.Button("Menu", Icons.Menu).Shortcut(Key.Escape).AsButton(out window._exitButton));

        (reports._createButton, reports._playButton, reports._saveButton) = (window._createButton, window._playButton, window._saveButton);
        (reports._loadButton, reports._importButton, reports._uploadButton) =
            (window._openSavePanelButton, window._importButton, window._uploadButton);
        (reports._workshopButton, reports._exitButton) = (workshop, window._exitButton);
        return panel.Width(SideWidth);
    }

    /// <summary>
    /// The list's content node becomes the parent for the item buttons. The out variable is set
    /// while the panel's arguments are evaluated, so it is ready when With creates the component,
    /// which goes into the window's field and onto the panel as one object.
    /// </summary>
    private static Node Selector(UIStickmanCreatorControllerWindow window) =>
        Ui.Panel(Ui.Heading("Yours and the workshop's").ShrinksTo(Theme.SmallTextSize), Ui.List().Height(400f).As(out ScrollView list))
            .Width(SideWidth + 30f)
            .With(window._saveSelectorPanel = new UIStickmanSaveSelectorPanel { _itemButtonParentTransform = list.Content.Transform });

    /// <summary>
    /// Builds the window of saved stickmen: category tabs, the grid of cards, and a notice for an
    /// empty grid. It fills the window's grid, category, panel and close button fields, and then
    /// hands the analytics what they watch.
    /// </summary>
    private static Node Saves(UIStickmanCreatorControllerWindow window, StickmanCreatorWindowAnalytics reports)
    {
        // The grid comes first because the tabs and the empty notice are both given it.
        Node cards = CatalogueParts.Grid(out window._entitiesGrid);
        Node tabs = CatalogueParts.CategoryRow(
            window._entitiesGrid,
            [("Mine", ResourceTag.LocalStickman), ("From the workshop", ResourceTag.WorkshopStickman)],
            out window._entitiesCategoryPanel);
        // Starts hidden and lets clicks through, as it fills the same area as the cards;
        // EmptyGridNotice receives it together with the grid.
        Node empty = Ui.Empty(Icons.Face, "No stickmen here yet", "Save one of your own, or download one from the workshop.")
            .Fill().ClickThrough().Hidden();
        WindowNode saves = Ui.FullWindow("Saved stickmen", Ui.Row(tabs).Height(Theme.ControlHeight), cards, empty)
            .With(new EmptyGridNotice { _grid = window._entitiesGrid, _notice = empty })
            .AsPanel(out window._entitiesPanel);
        saves.CloseButton.AsButton(out window._closeSavePanelButton);

        // Buttons are told apart by position alone: the first key is reported as the local
        // category and the second as the workshop. Reordering the tabs above would swap the two in
        // the reports, and fewer than two would fail here.
        UIButton[] categories = [.. window._entitiesCategoryPanel._selectCategoryButtons.Keys];
        (reports._localCategoryButton, reports._workshopCategoryButton) = (categories[0], categories[1]);
        (reports._savesEntitiesGrid, reports._closeSaveGridButton) = (window._entitiesGrid, window._closeSavePanelButton);
        return saves;
    }
}
