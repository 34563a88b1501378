/*
 * Holds the controls that the developer windows share and ties them to the advertising, save file
 * and persistent data services. Construct has to hand over the services first; a derived window
 * then calls BindButtons, which attaches the actions. The buttons only forward to the services,
 * and Ads is open to derived windows for their own controls.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;
using OstrelSDK.Module.Advertising;

/// <summary>The buttons for ads and stored data that the developer windows of both generations have.</summary>
public abstract class TesterWindow : UIServiceWindow
{
    [Authored] internal UIButton _showRW = null!;
    [Authored] internal UIButton _showInter = null!;
    [Authored] internal UIButton _showBanner = null!;
    [Authored] internal UIButton _hideBanner = null!;
    [Authored] internal UIButton _resetInterCD = null!;
    [Authored] internal UIButton _resetAdsCD = null!;
    [Authored] internal UIButton _disableADS = null!;
    [Authored] internal UIButton _enableADS = null!;
    [Authored] internal UIButton _mediationDebugger = null!;
    [Authored] internal UIButton _clearLocationSaves = null!;
    [Authored] internal UIButton _dropAll = null!;
    [Authored] internal UIButton _dropTutorial = null!;

    private FileManagementService _fileManagementService = null!;
    private PersistentDataService _persistentDataService = null!;

    protected AdvertisingService Ads { get; private set; } = null!;

    public void Construct(
        AdvertisingService advertisingService, FileManagementService fileManagementService, PersistentDataService persistentDataService) =>
        (Ads, _fileManagementService, _persistentDataService) = (advertisingService, fileManagementService, persistentDataService);

    /// <summary>
    /// Needs Construct to have run: method groups such as Ads.HideBannerAds take their service at
    /// once, while the lambdas read Ads at the click. The caller supplies the interstitial action,
    /// so each window can choose which kind of advert that button shows.
    /// </summary>
    protected void BindButtons(Action showInterstitial)
    {
        OnClick(_showRW, () => Ads.ShowRewardAds(null, null, "Test window reward"));
        OnClick(_showInter, showInterstitial);
        OnClick(_showBanner, () => Ads.ShowBannerAds("Show test banner"));
        OnClick(_hideBanner, Ads.HideBannerAds);
        OnClick(_mediationDebugger, OstrelAdvertising.ValidateIntegration);
        OnClick(_resetInterCD, Ads.DropInterCooldown);
        OnClick(_resetAdsCD, Ads.DropDisableAdsCooldown);
        OnClick(_disableADS, () => Ads.DisableAds(forewer: false));
        // Two actions on one button: enabling ads means dropping both the interstitial cooldown
        // and the period in which ads are disabled.
        OnClick(_enableADS, Ads.DropInterCooldown);
        OnClick(_enableADS, Ads.DropDisableAdsCooldown);
        OnClick(_clearLocationSaves, _fileManagementService.DeleteAllSaveFiles);
        // Clearing everything takes both stores, the save files and the persistent data; the
        // location button above touches the save files alone.
        OnClick(_dropAll, _fileManagementService.DeleteAllSaveFiles);
        OnClick(_dropAll, _persistentDataService.ClearData);
        OnClick(_dropTutorial, _persistentDataService.DropTutorialStates);
    }
}
