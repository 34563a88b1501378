/*
 * Turns button clicks, material choices, item clicks and slider use in the map editor into
 * analytics events that share one event name. ListenToControls goes through a table of buttons,
 * then hooks the three material panels, the item grids, the spawn tool's sliders and the saves
 * panel. The handlers written here end in Send, with a path that starts at the panel and narrows
 * down to the control. Each event hooked here has its removal handed to UndoWhenDisabled, so that
 * listening again after a disable doesn't report one click twice.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>Reports every use of the map editor's controls.</summary>
public sealed class MapEditorAnalytics : WindowReporter
{
    [Authored] internal UIButton? _playButton;
    [Authored] internal UIButton? _workshopButton;
    [Authored] internal UIButton? _primitivesCategoryButton;
    [Authored] internal UIButton? _propsCategoryButton;
    [Authored] internal UIButton? _buildPartsCategoryButton;
    [Authored] internal UIButton? _trapsCategoryButton;
    [Authored] internal UIButton? _spawnersCategoryButton;
    [Authored] internal UIButton? _spawnToolButton;
    [Authored] internal UIButton? _paintToolButton;
    [Authored] internal UIButton? _groundToolButton;
    [Authored] internal UIButton? _skyboxToolButton;
    [Authored] internal UIButton? _rotateLeftButton;
    [Authored] internal UIButton? _rotateRightButton;
    [Authored] internal UIButton? _rotateDegree90;
    [Authored] internal UIButton? _rotateDegree45;
    [Authored] internal UIButton? _rotateDegree15;
    [Authored] internal UIButton? _placementModeBasic;
    [Authored] internal UIButton? _placementModeSnapToGrid;
    [Authored] internal UIButton? _placementModeSnapToNormals;
    [Authored] internal UIButton? _paintToolFull;
    [Authored] internal UIButton? _paintToolPart;
    [Authored] internal UIButton? _saveButton;
    [Authored] internal UIButton? _loadButton;
    [Authored] internal UIButton? _uploadButton;
    [Authored] internal UIButton? _closeSavePanelButton;
    [Authored] internal UIButton? _closeSaveEntitiesButton;
    [Authored] internal UIButton? _importButton;
    [Authored] internal UIButton? _localSavesCategory;
    [Authored] internal UIButton? _workshopSavesCategory;
    [Authored] internal UIButton? _deleteSaveButton;
    [Authored] internal UIButton? _closeDeleteSavePanel;
    [Authored] internal UIButton? _pauseMenuButton;
    [Authored] internal UIButton? _resetButton;
    [Authored] internal UIButton? _boostButton;
    [Authored] internal UIButton? _moveUpButton;
    [Authored] internal UIButton? _moveDownButton;
    [Authored] internal UIButton? _clearMapButton;
    /// <summary>
    /// Unlike the buttons, the panels and grids from here on are used without a null check when
    /// listening starts, so they must be assigned.
    /// </summary>
    [Authored] internal UIMapEditorPaintToolPanel _paintTool = null!;
    [Authored] internal UIMapEditorFloorToolPanel _floorTool = null!;
    [Authored] internal UIMapEditorSkyboxToolPanel _skyboxTool = null!;
    [Authored] internal UIMapEditorSpawnToolPanel _spawnTool = null!;
    [Authored] internal UIMapEditorLoadSavePanel _loadSavePanel = null!;
    /// <summary>
    /// These grids all report under the one panel name SpawnerItems, so an event tells which item
    /// was clicked but not in which grid.
    /// </summary>
    [Authored] internal List<UIEntitiesGrid> _spawnerEntitiesGrids = [];
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;

    protected override string EventName => AnalyticsService.MapEditorWindowEventName;

    /// <summary>
    /// Built anew at each read, from the fields as they are then. Panel and name identify a button
    /// only together: Close stands under both SavesGrid and DeleteSave. Both texts go into the
    /// events, so a renamed entry is counted as a different control from then on.
    /// </summary>
    private (string Panel, UIButton? Button, string Name)[] Buttons =>
    [
        ("Main", _playButton, "Play"),
        ("Main", _workshopButton, "Workshop"),
        ("EntityCategories", _primitivesCategoryButton, "Primitives"),
        ("EntityCategories", _propsCategoryButton, "Props"),
        ("EntityCategories", _buildPartsCategoryButton, "BuildParts"),
        ("EntityCategories", _trapsCategoryButton, "Traps"),
        ("EntityCategories", _spawnersCategoryButton, "Spawners"),
        ("Tools", _spawnToolButton, "Spawn"),
        ("Tools", _paintToolButton, "Paint"),
        ("Tools", _groundToolButton, "Ground"),
        ("Tools", _skyboxToolButton, "Skybox"),
        ("Tools", _rotateLeftButton, "RotateLeft"),
        ("Tools", _rotateRightButton, "RotateRight"),
        ("Tools", _rotateDegree90, "RotateDegree90"),
        ("Tools", _rotateDegree45, "RotateDegree45"),
        ("Tools", _rotateDegree15, "RotateDegree15"),
        ("Tools", _placementModeBasic, "PlacementModeBasic"),
        ("Tools", _placementModeSnapToGrid, "PlacementModeSnapToGrid"),
        ("Tools", _placementModeSnapToNormals, "PlacementModeSnapToNormals"),
        ("PaintTool", _paintToolFull, "FullPaintButton"),
        ("PaintTool", _paintToolPart, "PartPaintButton"),
        ("Save", _saveButton, "Save"),
        ("Save", _loadButton, "Load"),
        ("Save", _uploadButton, "Upload"),
        ("Save", _closeSavePanelButton, "CloseSavePanel"),
        ("SavesGrid", _closeSaveEntitiesButton, "Close"),
        ("SavesGrid", _importButton, "Import"),
        ("SavesGrid", _localSavesCategory, "LocalSaves"),
        ("SavesGrid", _workshopSavesCategory, "WorkshopSaves"),
        ("DeleteSave", _deleteSaveButton, "Delete"),
        ("DeleteSave", _closeDeleteSavePanel, "Close"),
        ("Other", _pauseMenuButton, "PauseMenu"),
        ("Other", _resetButton, "Reset"),
        ("Movement", _boostButton, "Boost"),
        ("Movement", _moveUpButton, "MoveUp"),
        ("Movement", _moveDownButton, "MoveDown"),
        ("ClearMap", _clearMapButton, "ClearMap"),
    ];

    protected override void ListenToControls()
    {
        // An unassigned button is passed on as null, so a row may stay in the table while its
        // field is empty.
        foreach ((string panel, UIButton? button, string name) in Buttons)
            Report(button, "Panel", panel, "Button", name);

        ReportMaterials(_paintTool, "PaintTool");
        ReportMaterials(_floorTool, "FloorTool");
        ReportMaterials(_skyboxTool, "SkyboxTool");
        ReportItems(_entitiesGrid, "ItemsGrid");
        _spawnerEntitiesGrids.ForEach(grid => ReportItems(grid, "SpawnerItems"));

        // These are named methods rather than lambdas, because the removal below has to name the
        // same handler: a second lambda with the same body would not be equal to the first, and -=
        // would remove nothing.
        _spawnTool.OnSliderClicked += SliderClicked;
        _loadSavePanel.ButtonClicked += MapChosen;
        _loadSavePanel.DeleteClicked += DeletePressed;
        _loadSavePanel.ShareClicked += SharePressed;
        _loadSavePanel.ContextMenuClicked += ContextMenuPressed;
        UndoWhenDisabled(() =>
        {
            _spawnTool.OnSliderClicked -= SliderClicked;
            _loadSavePanel.ButtonClicked -= MapChosen;
            _loadSavePanel.DeleteClicked -= DeletePressed;
            _loadSavePanel.ShareClicked -= SharePressed;
            _loadSavePanel.ContextMenuClicked -= ContextMenuPressed;
        });
    }

    /// <summary>
    /// Selected captures panelName, so this one method serves all three material panels. Both uses
    /// of Selected share the closure of this call, which makes the delegates equal, and -= takes
    /// off just the handler that was added.
    /// </summary>
    private void ReportMaterials(UIMapEditorMaterialPanel panel, string panelName)
    {
        // The material follows the panel name directly, one level less than for a button: choosing
        // "Sand" in the floor tool sends Panel, FloorTool, Sand.
        void Selected(string material) => Send("Panel", panelName, material);

        panel.ItemSelected += Selected;
        UndoWhenDisabled(() => panel.ItemSelected -= Selected);
    }

    private void ReportItems(UIEntitiesGrid grid, string panelName)
    {
        // A card without an item is still reported, with an empty name.
        void Clicked(UIHighlightedButton card, IResource? item) => Send("Panel", panelName, "Item", item?.Name ?? "");

        grid.ItemClicked += Clicked;
        UndoWhenDisabled(() => grid.ItemClicked -= Clicked);
    }

    /// <summary>
    /// Goes under the same Tools panel as the tool and rotation buttons; the word Slider in third
    /// place keeps the two kinds apart.
    /// </summary>
    private void SliderClicked(string id) => Send("Panel", "Tools", "Slider", id);

    /// <summary>
    /// The event brings no argument, so choosing any map gives the same report, without its name.
    /// </summary>
    private void MapChosen() => Send("Panel", "SavesGrid", "Button", "MapSave");

    /// <summary>
    /// DeleteButton under SavesGrid is counted apart from Delete under DeleteSave, which comes from
    /// the button table.
    /// </summary>
    private void DeletePressed() => Send("Panel", "SavesGrid", "Button", "DeleteButton");

    private void SharePressed() => Send("Panel", "SavesGrid", "Button", "ShareButton");

    private void ContextMenuPressed() => Send("Panel", "SavesGrid", "Button", "ContextMenu");
}
