namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Services;

/// <summary>A window that trades a rewarded video for ad-free time, and closes whatever the outcome.</summary>
public abstract class AdFreeOfferWindow : UIServiceWindow
{
    private AdvertisingService _advertisingService = null!;

    public void Construct(AdvertisingService advertisingService) => _advertisingService = advertisingService;

    protected void WatchVideo(string placement) => _advertisingService.ShowRewardAds(Grant, Refuse, placement);

    protected virtual void WhenGranted() { }

    private void Grant()
    {
        _advertisingService.DisableAds(forewer: false);
        WhenGranted();
        Dismiss();
    }

    private void Refuse()
    {
        Show<UIFailedToLoadAdsWindow>();
        Dismiss();
    }
}
