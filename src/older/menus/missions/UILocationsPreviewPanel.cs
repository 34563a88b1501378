/*
 * Shows the picture and texts of one location and loads that location when play is clicked. The
 * play handler is attached once, on creation, and uses whatever SetPreviewLocation stored last, so
 * a location must be set before the first click.
 */
using Tarnwick.Engine.UI;

/// <summary>Pictures and describes a location, and starts it.</summary>
public sealed class UILocationsPreviewPanel : UIPanel
{
    [Authored] internal UIButton _playButton = null!;
    [Authored] internal Image _locationImage = null!;
    [Authored] internal Label _locationName = null!;
    [Authored] internal Label _locationDescription = null!;

    private IUIService _uiService = null!;
    private LocationsService _locationsService = null!;
    private LocationEntity? _location;

    public void Construct(IUIService uiService, LocationsService locationsService) =>
        (_uiService, _locationsService) = (uiService, locationsService);

    public void SetPreviewLocation(LocationEntity location)
    {
        _location = location;
        (_locationImage.Sprite, _locationName.Text, _locationDescription.Text) = (location.Icon, location.SceneName, location.Desctiption);
    }

    protected override void WhenCreated() => _playButton.ButtonClicked += OnPlayButtonClicked;

    private void OnPlayButtonClicked(UIButton button) => Play().Unawaited();

    private async Task Play()
    {
        // Closing comes first, as the reverse order would close the loading window too. That
        // window is then awaited, so that the load starts behind it.
        _uiService.CloseAllWindows();
        await _uiService.OpenWindow<Game.Older.UILoadingWindow>();
        _locationsService.LoadLocation(_location);
    }
}
