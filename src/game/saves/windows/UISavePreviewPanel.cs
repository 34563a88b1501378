/*
 * Shows a save's name and picture, and enables the load button only if the record can be read and
 * the loader accepts it. Init stores the save and makes that check through ReadLoadable, while
 * Show and Hide attach and detach the button's handler. LoadLocation reads the record again, so a
 * file that has become unreadable since Init brings up the notice and not a load.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Shows the selected save, and loads it. One that cannot be read, or whose location is unknown, says so instead.</summary>
public sealed class UISavePreviewPanel : UIPanel
{
    [Authored] internal Image _locationPreview = null!;
    [Authored] internal Label _locationDescription = null!;
    [Authored] internal UIButton _loadLocationButton = null!;
    [Authored] internal SceneObject? _loadLocationButtonAdIcon;
    [Authored] internal SceneObject _unreadableNotice = null!;

    private ISaveLoader _loader = null!;
    private AdvertisingService _advertisingService = null!;
    private LocationSaveFile? _locationSave;

    public void Construct(ISaveLoader loader, AdvertisingService advertisingService) =>
        (_loader, _advertisingService) = (loader, advertisingService);

    public async Task Init(LocationSaveFile save)
    {
        _locationSave = save;
        _locationDescription.Text = save.SaveName;
        _locationPreview.Sprite = null;
        Log.Info($"TRY SAVE PREVIEW: {save.SaveName}");

        LocationSaveData? record = ReadLoadable();
        ShowLoadable(record is not null);
        if (save.PreviewPicture is { } picture)
        {
            Log.Info($"FOUND SAVE PREVIEW: {picture.Name}");
            _locationPreview.Texture = save.GetLocationPreviewTexture();
        }
        else if (record is not null && await _loader.LoadLocationIcon(record) is var icon && _locationSave == save)
        {
            // Init may have run for another save during the await. The comparison with
            // _locationSave drops an icon that arrives after the selection has moved on.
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
        // Show can be called while the panel is already visible. Attaching the handler again would
        // make one click load twice.
        if (!IsShowed)
            _loadLocationButton.ButtonClicked += LoadButtonClicked;

        _loadLocationButtonAdIcon?.SetActive(_advertisingService.ShowsAds);
        base.Show();
    }

    public override void Hide()
    {
        // Removing a handler that is not attached does nothing, so Hide may come before any Show,
        // as it does when the load window first fills its list.
        _loadLocationButton.ButtonClicked -= LoadButtonClicked;
        _locationPreview.Sprite = null;
        _locationDescription.Text = "";
        base.Hide();
    }

    public void LoadLocation()
    {
        if (ReadLoadable() is { } record)
            _loader.Load(record);
        else
            ShowLoadable(false);
    }

    /// <summary>
    /// The loader is asked only once a record has been read. No save, an unreadable record and a
    /// refused one all come out as null.
    /// </summary>
    private LocationSaveData? ReadLoadable() =>
        _locationSave?.TryGetLocationSaveData() is { } record && _loader.CanLoad(_locationSave, record) ? record : null;

    private void LoadButtonClicked(UIButton button) => LoadLocation();

    private void ShowLoadable(bool isLoadable)
    {
        _unreadableNotice.SetActive(!isLoadable);
        _loadLocationButton.Button.IsInteractable = isLoadable;
    }
}
