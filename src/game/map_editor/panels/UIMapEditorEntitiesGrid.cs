/*
 * Lets the player choose what the spawner tool will place. A category button fills the main grid,
 * and a clicked item is either taken at once or, if it is a spawner, opens the panel for its type,
 * whose own clicks are then taken. Take passes the item to the quick spawn panel where there is
 * one, and otherwise straight to the tool. HandToTool is the one place that sets up the tool, and
 * decides there whether a spawner must stand in for the item.
 */
namespace CodeBase.UI;

using CodeBase.Gameplay.MapEditor;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;

/// <summary>
/// The map editor's catalogue. Shapes and building pieces go to the tool as they are. Characters, vehicles, props and weapons are
/// never placed themselves: the tool gets a spawner that stands for them.
/// </summary>
public sealed class UIMapEditorEntitiesGrid : UIPanel
{
    [Authored] internal UIEntitiesGrid _entitiesGrid = null!;
    /// <summary>
    /// When null, a chosen item goes directly to the tool and the grid stays open.
    /// </summary>
    [Authored] internal UIQuickSpawnPanel? _quickSpawnPanel;
    [Authored] internal UIPanel _loadingPanel = null!;
    [Authored] internal OrderedDictionary<UIHighlightedButton, ResourceTag> _selectCategoryButtons = [];
    [Authored] internal UIMapEditorSpawnerEntitiesPanel _charactersSpawnerPanel = null!;
    [Authored] internal UIMapEditorSpawnerEntitiesPanel _vehiclesSpawnerPanel = null!;
    [Authored] internal UIMapEditorSpawnerEntitiesPanel _propsSpawnerPanel = null!;
    [Authored] internal UIMapEditorSpawnerEntitiesPanel _weaponsSpawnerPanel = null!;

    private MapEditorSpawnerTool _spawnerTool = null!;
    private StaticDataService _staticDataService = null!;
    /// <summary>
    /// Kept by Fold so that Unfold can return to the same category, and cleared by Hide.
    /// </summary>
    private UIHighlightedButton? _selectedCategoryButton;

    public event Action? ItemSelected;

    public UIEntitiesGrid EntitiesGrid => _entitiesGrid;

    private UIMapEditorSpawnerEntitiesPanel[] SpawnerPanels =>
        [_charactersSpawnerPanel, _vehiclesSpawnerPanel, _propsSpawnerPanel, _weaponsSpawnerPanel];

    public void Construct(MapEditorController controller, StaticDataService staticDataService) =>
        (_spawnerTool, _staticDataService) = (controller.GetToolByType<MapEditorSpawnerTool>()!, staticDataService);

    public override void Show()
    {
        base.Show();
        // Loads the first category only while the grid has no selected card, so showing the panel
        // again keeps an earlier selection.
        if (_entitiesGrid.CurrentSelectedResource.Card is null)
            _entitiesGrid.LoadAndSelectFirst(_selectCategoryButtons.GetAt(0).Value, _loadingPanel).Unawaited();
    }

    public override void Hide()
    {
        _entitiesGrid.HideAll();
        // Fold needs the selected button to remove its highlight, so the field is cleared only
        // afterwards.
        Fold();
        _selectedCategoryButton = null;
        base.Hide();
    }

    /// <summary>Opens the grid at the category that was chosen last, or else at the first.</summary>
    public void Unfold() => OnCategoryButtonClicked(_selectedCategoryButton ?? _selectCategoryButtons.GetAt(0).Key);

    public void Fold()
    {
        _entitiesGrid.SceneObject.SetActive(false);
        _selectedCategoryButton?.Unhighlight();
    }

    public void SelectResourceFromQuickSpawn(IResource item)
    {
        HandToTool(item);
        ItemSelected?.Invoke();
    }

    protected override void WhenCreated()
    {
        _entitiesGrid.ItemClicked += OnItemClicked;
        // Items from these panels go to Take without the spawner test of OnItemClicked, so a click
        // here never opens another panel.
        Array.ForEach(SpawnerPanels, panel => panel.EntitiesGrid.ItemClicked += (_, item) => Take(item));
        foreach (UIHighlightedButton button in _selectCategoryButtons.Keys)
            button.ButtonClicked += _ => OnCategoryButtonClicked(button);
    }

    private void OnCategoryButtonClicked(UIHighlightedButton button)
    {
        _selectedCategoryButton?.Unhighlight();
        _selectedCategoryButton = button;
        button.Highlight();
        _entitiesGrid.SceneObject.SetActive(true);
        _entitiesGrid.ShowEntitiesByTag(_selectCategoryButtons[button], selectFirstEntity: false).Unawaited();
    }

    /// <summary>
    /// A spawner entry is not itself taken: it opens the panel for its type, and a type without a
    /// panel does nothing.
    /// </summary>
    private void OnItemClicked(UIHighlightedButton button, IResource? item)
    {
        if (item is SpawnerEntity spawner)
            PanelOf(spawner.SpawnerType)?.Show();
        else
            Take(item);
    }

    private UIPanel? PanelOf(SpawnerType type) => type switch
    {
        SpawnerType.Character => _charactersSpawnerPanel,
        SpawnerType.Vehicle => _vehiclesSpawnerPanel,
        SpawnerType.Prop => _propsSpawnerPanel,
        SpawnerType.Weapon => _weaponsSpawnerPanel,
        _ => null,
    };

    private void Take(IResource? item)
    {
        if (item is null)
            return;

        if (_quickSpawnPanel is null)
        {
            HandToTool(item);
        }
        else
        {
            // The tool is not touched on this path. It gets an item only through
            // SelectResourceFromQuickSpawn, although ItemSelected is raised below in either case.
            _quickSpawnPanel.Pick(item);
            Fold();
        }

        ItemSelected?.Invoke();
    }

    private void HandToTool(IResource item)
    {
        // Primitives, building pieces and spawners give null here and so find no spawner. Other
        // entities get the type that TypeFor names, and the two kinds of save have fixed types.
        SpawnerEntity? spawner = FindSpawner(item switch
        {
            StickmanSave => SpawnerType.Stickman,
            VehicleCraftSaveFile => SpawnerType.VehicleCraft,
            ResourceEntity entity and not (PrimitiveEntity or BuildEntity or SpawnerEntity) => MapEditorSpawner.TypeFor(entity),
            _ => null,
        });

        // All three are written on every call, so nothing remains of the item before: after a
        // vehicle save, picking a cube sets each of them to null. If no spawner matches, the item
        // itself is injected.
        _spawnerTool.SpawnerEntity = spawner is null ? null : item as ResourceEntity;
        _spawnerTool.StickmanSave = item as StickmanSave;
        _spawnerTool.VehicleCraftSave = item as VehicleCraftSaveFile;
        _spawnerTool.InjectEntity(spawner ?? item);
    }

    /// <summary>
    /// A null type equals no spawner's type, so the result is null without a separate test.
    /// </summary>
    private SpawnerEntity? FindSpawner(SpawnerType? type) =>
        _staticDataService.GetEntitiesByTag(ResourceTag.Spawners).OfType<SpawnerEntity>()
            .FirstOrDefault(spawner => spawner.SpawnerType == type);
}
