/*
 * Ties the title screen's buttons to the windows, the mod browser and the building location that
 * they lead to. WhenOpening does the wiring and registers how to undo what it shows; after that
 * the handlers run on clicks. The wardrobe's handler also dismisses this window, while those for
 * play, files and settings do not. Construct must have supplied both services before the window
 * opens.
 */
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;

/// <summary>The older game's title screen.</summary>
public sealed class UIMainMenuWindowOld : LocationWindow
{
    [Authored] internal UIHighlightedButton _playButton = null!;
    [Authored] internal UIHighlightedButton _fileManagerButton = null!;
    [Authored] internal UIHighlightedButton _wardrobeButton = null!;
    [Authored] internal UIHighlightedButton _workshopButton = null!;
    [Authored] internal UIHighlightedButton _settingsButton = null!;
    [Authored] internal UIHighlightedButton _buildButton = null!;
    [Authored] internal UIButton _testingButton = null!;
    [Authored] internal UIButton _deleteDataButton = null!;
    [Authored] internal UIVotingBanner _votingBanner = null!;
    [Authored] internal UIPanel _versionPanel = null!;
    [Authored] internal GDRP _consent = null!;

    private ApplicationService _applicationService = null!;
    private IAdvertisingService _advertisingService = null!;

    public void Construct(ApplicationService applicationService, IAdvertisingService advertisingService) =>
        (_applicationService, _advertisingService) = (applicationService, advertisingService);

    public void QuitButtonClicked() => _applicationService.QuitGame();

    /// <summary>
    /// In a scene without the data manager, Find gives null and the call is skipped.
    /// </summary>
    public void DeleteDataButtonClicked() => Scene.Find<GamePersistanceDataManager>()?.DropAllDataAsFirstLaunch();

    public void OnSupportDevButtonClicked()
    {
        // The thanks do not depend on how the ad ends: the window is asked for first, and its task
        // is not awaited.
        Windows.OpenWindow<UIThanksForSupportDev>().Unawaited();
        _advertisingService.ShowRewardAds(null, null);
    }

    protected override void WhenOpening(object?[] parameters)
    {
        _votingBanner.Activate();
        // Registered right after the activation, so that closing the window also ends the banner.
        UndoWhenClosed(_votingBanner.Deactivate);

        OnClick(_playButton, OnPlayButtonClicked);
        OnClick(_fileManagerButton, OnFileManagerButtonClicked);
        OnClick(_wardrobeButton, OnAppearanceButtonClicked);
        OnClick(_settingsButton, OnSettingsButtonClicked);
        OnClick(_workshopButton, WorkshopButtonClicked);
        OnClick(_buildButton, OnBuildButtonClicked);
        OnClick(_testingButton, () => Show<UITestingWindowOld>());
        // Both buttons are set from the flag in either direction, so their state in the template
        // does not matter.
        _testingButton.SetActive(_applicationService.Test);
        _deleteDataButton.SetActive(_applicationService.Test);

        _versionPanel.Show();
        UndoWhenClosed(_versionPanel.Hide);
        _consent.ShowGDPR();
    }

    private void OnPlayButtonClicked() => Windows.OpenWindow<UIGameModeSelectionWindow>().Unawaited();

    private void OnFileManagerButtonClicked() => Windows.OpenWindow<UIFileManagerWindow>().Unawaited();

    private void OnAppearanceButtonClicked()
    {
        Windows.OpenWindow<UIWardrobeWindow>().Unawaited();
        Dismiss();
    }

    private void OnSettingsButtonClicked() => Windows.OpenWindow<UIGameSettingsWindow>().Unawaited();

    private void WorkshopButtonClicked() => ModBrowser.Open(UIService);

    /// <summary>
    /// The load is handed over as a delegate, so that LeaveBehindLoadingScreen decides when it
    /// runs; calling it here would start it at the click.
    /// </summary>
    private void OnBuildButtonClicked() =>
        LeaveBehindLoadingScreen(() => Locations.LoadSandboxLocationByID(LocationsService.VehicleBuildingLocationID)).Unawaited();
}
