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
    private int _request;

    public void Construct(UIFactory uiFactory, FileManagementService fileManagementService) =>
        (_uiFactory, _fileManagementService) = (uiFactory, fileManagementService);

    public override void Show()
    {
        if (!IsShowed)
            ShowWhenBuilt().Unawaited();
    }

    public override void Hide()
    {
        _request++;
        LocationCards.Destroy(_cards);
        _noDataPanel.Hide();
        base.Hide();
    }

    protected override void WhenDestroyed() => Hide();

    private async Task ShowWhenBuilt()
    {
        int request = ++_request;
        List<UIMapEditorLocationButton> cards = await LocationCards.Make(
            _fileManagementService.GetAllMapEditorSaveFiles().Where(map => !map.HasAutosaveName),
            map => _uiFactory.CreateMapEditorLocationButton(map, _UILocationButtonsRoot));
        if (request != _request)
        {
            LocationCards.Destroy(cards);
            return;
        }

        _cards = cards;
        cards.ForEach(card => card.ButtonClicked += _ => _selectedLocationChangedSource.Play());
        LocationCards.Show(cards);
        _adaptiveGridCellSize.UpdateCellSize();
        _noDataPanel.SetShown(cards.Count == 0);
        base.Show();
    }
}
