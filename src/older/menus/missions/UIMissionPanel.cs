/*
 * Builds a card for each finished mission of its category when first shown, and keeps the cards
 * for later showings. Show selects the first card, or starts the building, which ends with that
 * same selection. A selection moves the highlight and hands the mission to the preview panel,
 * which Hide takes away together with this one.
 */
using Game.Older;

/// <summary>Lists the missions of one series, and has the selected one previewed.</summary>
public sealed class UIMissionPanel : UIPanel
{
    [Authored] internal UILocationsPreviewPanel _uiLocationsPreview = null!;
    [Authored] internal MissionCategory _missionCategory;
    [Authored] internal Transform _cardsRoot = null!;

    private readonly List<UIMissionButton> _missionButtons = [];
    private IStaticDataService _staticDataService = null!;
    private UIFactory _uiFactory = null!;
    private UIMissionButton? _curentSelectedButton;

    public bool Initialized { get; private set; }

    public void Construct(IStaticDataService staticDataService, UIFactory uiFactory) =>
        (_staticDataService, _uiFactory) = (staticDataService, uiFactory);

    public override void Show()
    {
        if (IsShowed)
            return;

        base.Show();
        if (Initialized)
            SelectFirst();
        else
            InitMissionButtons().Unawaited();
    }

    public override void Hide()
    {
        _uiLocationsPreview.Hide();
        base.Hide();
    }

    private async Task InitMissionButtons()
    {
        // Set before the first await, so that hiding and showing the panel during the building
        // does not start a second one and double the cards.
        Initialized = true;
        IEnumerable<MissionLocationEntity> series = _staticDataService.GetAllLocationsDataByType(LocationType.Mission)
            .OfType<MissionLocationEntity>()
            .Where(mission => mission.MissionCategory == _missionCategory && mission.LocationState != LocationState.InDevelopment);
        foreach (MissionLocationEntity mission in series)
        {
            UIMissionButton card = await _uiFactory.CreateMissionButton(mission, _cardsRoot);
            card.ButtonClicked += _ => SelectButton(card);
            _missionButtons.Add(card);
        }

        SelectFirst();
    }

    private void SelectFirst()
    {
        // The building may end after the panel was hidden, and the preview must not come up then.
        // An empty series selects nothing.
        if (IsShowed && _missionButtons is [var first, ..])
            SelectButton(first);
    }

    private void SelectButton(UIMissionButton button)
    {
        // The old card is dimmed before the new one is lit, so a click on the selected card leaves
        // it highlighted.
        _curentSelectedButton?.Unhighlight();
        _curentSelectedButton = button;
        button.Highlight();
        _uiLocationsPreview.SetPreviewLocation(button.MissionLocationEntity);
        _uiLocationsPreview.Show();
    }
}
