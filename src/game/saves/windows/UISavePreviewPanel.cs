namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Engine.UI;

/// <summary>Shows the selected save, and loads it. One that cannot be read, or whose location is unknown, says so instead.</summary>
public sealed class UISavePreviewPanel : UIPanel
{
    [Authored] internal Image _locationPreview = null!;
    [Authored] internal Label _locationDescription = null!;
    [Authored] internal UIButton _loadLocationButton = null!;
    [Authored] internal SceneObject? _loadLocationButtonAdIcon;
    [Authored] internal SceneObject _unreadableNotice = null!;

    private UIService _uiService = null!;
    private GameScenesService _locationsService = null!;
    private StaticDataService _staticDataService = null!;
    private LocationSaveFile? _locationSave;

    public void Construct(UIService uiService, GameScenesService locationsService, StaticDataService staticDataService) =>
        (_uiService, _locationsService, _staticDataService) = (uiService, locationsService, staticDataService);

    public async Task Init(LocationSaveFile save)
    {
        _locationSave = save;
        _locationDescription.Text = save.SaveName;
        _locationPreview.Sprite = null;
        Log.Info($"TRY SAVE PREVIEW: {save.SaveName}");

        SceneEntity? location = LocationOf(save.TryGetLocationSaveData());
        ShowLoadable(location is not null);
        if (save.PreviewPicture is { } picture)
        {
            Log.Info($"FOUND SAVE PREVIEW: {picture.Name}");
            _locationPreview.Texture = save.GetLocationPreviewTexture();
        }
        else if (location is not null && await location.LoadIcon() is var icon && _locationSave == save)
        {
            _locationPreview.Sprite = icon;
        }
    }

    public void Refresh()
    {
        if (_locationSave is not null)
            Init(_locationSave).Unawaited();
    }

    public override void Show()
    {
        if (!IsShowed)
            _loadLocationButton.ButtonClicked += LoadButtonClicked;

        _loadLocationButtonAdIcon?.SetActive(true);
        base.Show();
    }

    public override void Hide()
    {
        _loadLocationButton.ButtonClicked -= LoadButtonClicked;
        _locationPreview.Sprite = null;
        _locationDescription.Text = "";
        base.Hide();
    }

    public void LoadLocation()
    {
        if (_locationSave?.TryGetLocationSaveData() is not { } record
            || LocationOf(record) is not { } location)
        {
            ShowLoadable(false);
            return;
        }

        _uiService.OpenWindow<UILoadingWindow>().Unawaited();
        _locationsService.LocationSaveData = record;
        _locationsService.LoadSceneByID(location.ID);
    }

    // The other scenes would open, but have nothing that restores a save.
    private SceneEntity? LocationOf(LocationSaveData? record) => _staticDataService.GetSceneById(record?.LocationResourceID) switch
    {
        { SceneTag: SceneTag.MainMenu or SceneTag.StickmansEditor or SceneTag.CraftEditor } => null,
        { SceneTag: SceneTag.MapEditor } editor when _locationSave!.Directory.Parent!.Name != editor.ID => null,
        var location => location,
    };

    private void LoadButtonClicked(UIButton button) => LoadLocation();

    private void ShowLoadable(bool isLoadable)
    {
        _unreadableNotice.SetActive(!isLoadable);
        _loadLocationButton.Button.IsInteractable = isLoadable;
    }
}
