/*
 * Lists the locations of one filter at a time and starts the one pressed. Show builds or fetches
 * the cards of the initial filter behind a loading panel, and ShowByFilter switches to another.
 * Cards of a filter that is left are deactivated, not destroyed, and wait in the cache.
 * UILocationButtons refers to the cached list on display, and is empty between filters.
 */
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Windows;

/// <summary>The grid from which a location is started. It builds the cards of each filter once, and keeps them.</summary>
public sealed class UILocationsPanel : UIPanel
{
    [Authored] internal Transform _UILocationButtonsRoot = null!;
    [Authored] internal SceneTag _initialFilter;
    [Authored] internal AdaptiveGridCellSize _adaptiveGridCellSize = null!;
    [Authored] internal UIPanel _noDataPanel = null!;
    [Authored] internal UIPanel _loadingPanel = null!;

    /// <summary>
    /// Each filter has cards of its own, so a scene listed under both Sandbox and All has two.
    /// </summary>
    private readonly Dictionary<SceneTag, List<UILocationButtonBase>> _locationButtonsCache = [];

    private StaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    private GameScenesService _gameScenesService = null!;
    private UIService _uiService = null!;
    private AnalyticsService _analyticsService = null!;
    private FileManagementService _fileManagementService = null!;

    /// <summary>The cards of the current filter.</summary>
    public IReadOnlyList<UILocationButtonBase> UILocationButtons { get; private set; } = [];

    public void Construct(
        StaticDataService staticDataService,
        UIFactory uiFactory,
        GameScenesService gameScenesService,
        UIService uiService,
        AnalyticsService analyticsService,
        FileManagementService fileManagementService)
    {
        _staticDataService = staticDataService;
        _uiFactory = uiFactory;
        _gameScenesService = gameScenesService;
        _uiService = uiService;
        _analyticsService = analyticsService;
        _fileManagementService = fileManagementService;
    }

    public override void Show()
    {
        // The base call that shows the panel is made only at the end of ShowWhenBuilt.
        if (!IsShowed)
            ShowWhenBuilt().Unawaited();
    }

    public override void Hide()
    {
        HideCurrentFilter();
        _loadingPanel.Hide();
        _noDataPanel.Hide();
        base.Hide();
    }

    public async Task ShowByFilter(SceneTag filter)
    {
        // Comes before the wait, so the old cards are gone while new ones are being built.
        HideCurrentFilter();
        // The entry is stored only once Build has finished, so a build that throws leaves nothing
        // behind and the next request tries again.
        if (!_locationButtonsCache.TryGetValue(filter, out List<UILocationButtonBase>? cards))
            _locationButtonsCache[filter] = cards = await Build(filter);

        UILocationButtons = cards;
        LocationCards.Show(cards);
        _adaptiveGridCellSize.UpdateCellSize();
        // Set on each switch, so the notice also disappears when a filter with cards follows an
        // empty one.
        _noDataPanel.SetShown(cards.Count == 0);
    }

    protected override void WhenDestroyed() => Hide();

    /// <summary>A locked map is offered by the starter pack, until it is unlocked there.</summary>
    private static bool IsListed(SceneEntity scene) => scene.ResourceState == ResourceState.Unlocked && !scene.LacksItsMod;

    private async Task ShowWhenBuilt()
    {
        _loadingPanel.Show();
        try
        {
            await ShowByFilter(_initialFilter);
        }
        finally
        {
            // Runs on failure too: the loading panel never outlasts the build, and the panel
            // appears even without cards.
            _loadingPanel.Hide();
            base.Show();
        }
    }

    private void HideCurrentFilter()
    {
        foreach (UILocationButtonBase card in UILocationButtons)
        {
            // The highlight goes too, since LocationCards.Show sets it afresh when the filter
            // returns.
            card.Unhighlight();
            card.Deactivate();
        }

        // Drops only the reference, as the cache still holds the cards. A second call then finds
        // nothing to do.
        UILocationButtons = [];
    }

    private async Task<List<UILocationButtonBase>> Build(SceneTag filter)
    {
        // Scenes come before maps, and the maps are begun only when the scene cards are done.
        List<UILocationButtonBase> cards =
        [
            .. await LocationCards.Make(ScenesOf(filter).Where(IsListed), MakeSceneCard),
            .. await LocationCards.Make(MapsOf(filter), MakeMapCard),
        ];
        // Attached as the cards are built, not as they are shown, so returning to a cached filter
        // adds no second handler.
        cards.ForEach(card => card.ButtonClicked += _ => React(card));
        return cards;
    }

    private Task<UILocationButton> MakeSceneCard(SceneEntity scene) =>
        _uiFactory.CreateSandboxLocationButton(scene, _UILocationButtonsRoot);

    private Task<UIMapEditorLocationButton> MakeMapCard(LocationSaveFile map) =>
        _uiFactory.CreateMapEditorLocationButton(map, _UILocationButtonsRoot);

    /// <summary>
    /// All is the sandbox scenes followed by the workshop ones. A filter without an arm gives no
    /// scenes.
    /// </summary>
    private IEnumerable<SceneEntity> ScenesOf(SceneTag filter) => filter switch
    {
        SceneTag.Sandbox => _staticDataService.GetAllScenesByTag(SceneTag.Sandbox),
        SceneTag.WorkshopSandbox => _staticDataService.GetAllWorkshopScenesData(),
        SceneTag.All => ScenesOf(SceneTag.Sandbox).Concat(ScenesOf(SceneTag.WorkshopSandbox)),
        _ => [],
    };

    /// <summary>
    /// The player's own maps appear under All alone, after the installed ones and without those
    /// that bear an autosave name. Sandbox gives no maps.
    /// </summary>
    private IEnumerable<LocationSaveFile> MapsOf(SceneTag filter) => filter switch
    {
        SceneTag.WorkshopSandbox => _fileManagementService.GetAllMapEditorInstalledSaveFiles(),
        SceneTag.All => MapsOf(SceneTag.WorkshopSandbox)
            .Concat(_fileManagementService.GetAllMapEditorSaveFiles().Where(map => !map.HasAutosaveName)),
        _ => [],
    };

    private void React(UILocationButtonBase card)
    {
        _analyticsService.SendUIEvent(AnalyticsService.SandboxSelectionWindowEventName, "Panel", "Item", card.SceneEntity.Name);
        // A map card is not a UILocationButton and plays its map through its own handler, so
        // starting it here as well would load a second scene.
        if (card is UILocationButton)
            StartLocation(card.SceneID).Unawaited();
    }

    private async Task StartLocation(string id)
    {
        // A location with saves goes to its list of saves and nothing is loaded yet. One without
        // saves loads at once.
        if (_fileManagementService.IsLocationHaveSaves(id))
        {
            await _uiService.OpenWindow<UILoadLocationWindow>(id);
            return;
        }

        await _uiService.OpenWindow<UILoadingWindow>(id);
        _gameScenesService.LoadSceneByID(id);
    }
}
