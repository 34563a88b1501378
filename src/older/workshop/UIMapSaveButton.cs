/*
 * Shows one shared map, which is offered for download, downloading or ready to play. Construct
 * must hand over the services before Init, which wires the clicks and picks the first state. A
 * click on download asks for a rewarded ad, whose two outcomes lead to Download or RejectReward;
 * both go back through ApplySaveState, which sets the buttons and the preview. Playing is left to
 * whoever listens to PlayButtonClicked.
 */
using CodeBase.UI.Windows;
using Tarnwick.Engine.UI;

/// <summary>One map of the older workshop. A rewarded ad downloads it; then it can be played.</summary>
public sealed class UIMapSaveButton : UIHighlightedButton
{
    [Authored] internal Label _saveName = null!;
    [Authored] internal Image _savePreview = null!;
    [Authored] internal UIButton _downloadButton = null!;
    [Authored] internal UIButton _loadingButton = null!;
    [Authored] internal Button _playButton = null!;
    [Authored] internal SceneObject _loadingPreviewPanel = null!;

    private IWorkshopService _workshopService = null!;
    private IAdvertisingService _advertisingService = null!;
    private IUIService _uiService = null!;
    private IAnalyticsService _analyticsService = null!;
    private IFileManagementService _fileManagementService = null!;

    public event Action<WorkshopMapSavePreview>? PlayButtonClicked;

    public WorkshopMapSavePreview MapSave { get; private set; } = null!;

    /// <summary>The player's copy of the map, if they have one.</summary>
    public LocationSaveFile? LocalSave => _fileManagementService.GetAllSandboxSaveFiles().Find(save => save.SaveName == MapSave.SaveName);

    public void Construct(
        IWorkshopService workshopService,
        IAdvertisingService advertisingService,
        IUIService uiService,
        IAnalyticsService analyticsService,
        IFileManagementService fileManagementService)
    {
        (_workshopService, _advertisingService, _uiService) = (workshopService, advertisingService, uiService);
        (_analyticsService, _fileManagementService) = (analyticsService, fileManagementService);
    }

    /// <summary>
    /// Meant to be called once for each button: a second call would add the click handlers again,
    /// and one click would then ask for two ads.
    /// </summary>
    public void Init(WorkshopMapSavePreview mapSave, bool isLoaded)
    {
        (MapSave, _saveName.Text) = (mapSave, mapSave.SaveName);
        _downloadButton.ButtonClicked += _ => _advertisingService.ShowRewardAds(() => Download().Unawaited(), RejectReward);
        _playButton.Clicked += () => PlayButtonClicked?.Invoke(MapSave);
        ApplySaveState(isLoaded);
    }

    private void ApplySaveState(bool isLoaded)
    {
        _downloadButton.SetActive(!isLoaded);
        _loadingButton.Deactivate();
        _playButton.SceneObject.SetActive(isLoaded);
        // The picture comes from the player's own copy. A map without one gets a null texture, and
        // the placeholder panel shows instead.
        _savePreview.Texture = LocalSave?.GetLocationPreviewTexture();
        _loadingPreviewPanel.SetActive(_savePreview.Texture is null);
    }

    private async Task Download()
    {
        // The download button goes away before the wait begins, so it cannot be clicked a second
        // time while the map is on its way.
        _downloadButton.Deactivate();
        _loadingButton.Activate();
        _analyticsService.WorkshopSaveDownloadStart(MapSave.SaveName);
        LocationSaveFile? downloaded = await _workshopService.DownloadWorkshopMapSave(MapSave);
        _analyticsService.WorkshopSaveDownloadFinish(MapSave.SaveName);
        // The button may be destroyed while the download runs, and its parts must not be touched
        // then. A null result brings the download button back, so the player can try again.
        if (this.IsAlive())
            ApplySaveState(isLoaded: downloaded is not null);
    }

    private void RejectReward()
    {
        ApplySaveState(isLoaded: false);
        _analyticsService.RewardWatched("WorkshopMapDownloaded");
        _uiService.OpenWindow(typeof(UIFailedToLoadAdsWindow)).Unawaited();
    }
}
