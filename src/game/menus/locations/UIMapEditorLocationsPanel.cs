/*
 * Builds a page of cards from the map saves, skipping those with an autosave name. Show starts an
 * asynchronous build and returns before it ends; the page itself appears at the end of that build.
 * Hide destroys the cards held in _cards, so each later Show makes new ones. Construct must run
 * before the first Show, because the build reads both services.
 */
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Engine.Audio;

/// <summary>The page of the player's own maps. Every show lists the save folder as it is then.</summary>
public sealed class UIMapEditorLocationsPanel : UIPanel
{
    [Authored] internal Transform _UILocationButtonsRoot = null!;
    [Authored] internal AdaptiveGridCellSize _adaptiveGridCellSize = null!;
    [Authored] internal UIPanel _noDataPanel = null!;
    [Authored] internal SoundSource _selectedLocationChangedSource = null!;

    private List<UIMapEditorLocationButton> _cards = [];
    private UIFactory _uiFactory = null!;
    private FileManagementService _fileManagementService = null!;

    public void Construct(UIFactory uiFactory, FileManagementService fileManagementService) =>
        (_uiFactory, _fileManagementService) = (uiFactory, fileManagementService);

    public override void Show()
    {
        // A page that is already up keeps its cards, so it must be hidden before it can list the
        // folder again.
        if (!IsShowed)
            ShowWhenBuilt().Unawaited();
    }

    public override void Hide()
    {
        LocationCards.Destroy(_cards);
        _noDataPanel.Hide();
        base.Hide();
    }

    protected override void WhenDestroyed() => Hide();

    private async Task ShowWhenBuilt()
    {
        _cards = await LocationCards.Make(
            _fileManagementService.GetAllMapEditorSaveFiles().Where(map => !map.HasAutosaveName),
            map => _uiFactory.CreateMapEditorLocationButton(map, _UILocationButtonsRoot));
        _cards.ForEach(card => card.ButtonClicked += _ => _selectedLocationChangedSource.Play());
        LocationCards.Show(_cards);
        _adaptiveGridCellSize.UpdateCellSize();
        _noDataPanel.SetShown(_cards.Count == 0);
        // Comes last, so the page appears with its cards, grid and empty notice already settled.
        base.Show();
    }
}
