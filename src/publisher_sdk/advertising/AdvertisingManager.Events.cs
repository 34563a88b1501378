/*
 * Starts the mediation and passes on what it reports. Initialize subscribes through Follow, and
 * each event then goes through Relay, first to the analytics service and then to this manager's
 * own listeners, among them the OstrelAdvertising facade. ReportLoad and ReportOpening choose the
 * analytics call by the result of the action. A loaded banner also leads back to RefreshBanner,
 * which compares it with what the game wants by then.
 */
namespace OstrelSDK.Module.Advertising;

using OstrelSDK.Module.Advertising.Implementation.Mediation;
using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Starting the mediation, and passing its events to the analytics and to the facade.</summary>
public sealed partial class AdvertisingManager
{
    /// <summary>
    /// Null until Initialize has found the service. While it is null, Relay skips the analytics and
    /// still tells the listeners.
    /// </summary>
    private IAnalyticsMediationAdsService? _analyticsMediationAds;

    public event Action<InitializationStatus>? OnInitialized;

    public event Action<IAdActionParams>? OnAdRequest;

    public event Action<IAdActionParams>? OnAdRespond;

    public event Action<IAdActionParams>? OnAdTryShow;

    public event Action<IAdActionParams>? OnAdOpened;

    public event Action<IAdActionParams>? OnAdClosed;

    public event Action<IAdActionParams>? OnAdClicked;

    public event Action<IAdActionParams>? OnAdsFullyWatch;

    public event Action<IAdActionParams>? OnAdNeeded;

    public bool IsInitialized { get; private set; }

    public IEnumerator<Wait> Initialize()
    {
        AdvertisingSettings settings = Ostrel.ServiceLocator.Require<AdvertisingSettings>();
        // Starts the set that may change during play from the configured one.
        // OstrelAdvertising.SetAdLoadingStatus changes it later, so a change made before this
        // point is overwritten.
        settings.ActiveLoadingAdModules = settings.LoadingAdModules;
        // Without settings or a mediation manager, the module still counts as initialized, but has
        // no source of ads.
        if (Ostrel.ServiceLocator.Resolve<IMediationAdsSettings>() is not null && MediationAdsManager is { } mediation)
        {
            _analyticsMediationAds = Ostrel.ServiceLocator.Resolve<IAnalyticsMediationAdsService>();
            // Comes before the mediation starts, so that events raised during its start-up are
            // relayed too.
            Follow(mediation);
            yield return Wait.For(mediation.Initialize());
            // The end of the routine is not enough: the mediation must also report itself
            // initialized.
            yield return Wait.Until(() => mediation.IsInitialized);
        }

        OnInitialized?.Invoke(InitializationStatus.Success);
        IsInitialized = true;
    }

    /// <summary>
    /// Results other than these two are not reported.
    /// </summary>
    private static void ReportLoad(IAnalyticsMediationAds analytics, IMediationAdActionParams ad)
    {
        if (ad.ActionResultType == AdActionResultType.Success)
            analytics.SendAdLoaded(ad);
        else if (ad.ActionResultType == AdActionResultType.Error)
            analytics.SendAdLoadFailed(ad);
    }

    /// <summary>
    /// A refusal for lack of a network or of an ad counts as a failed show, while a result such as
    /// Skip sends nothing.
    /// </summary>
    private static void ReportOpening(IAnalyticsMediationAds analytics, IMediationAdActionParams ad)
    {
        if (ad.ActionResultType == AdActionResultType.Success)
            analytics.SendAdShow(ad);
        else if (ad.ActionResultType is AdActionResultType.Error or AdActionResultType.NoInternet or AdActionResultType.NotAvailable)
            analytics.SendAdShowFailed(ad);
    }

    /// <summary>
    /// To be called once per manager, as a second call would relay its events twice. The lambdas
    /// read the event fields when they run, so listeners added later are reached too. An impression
    /// goes to the analytics alone and has no public event.
    /// </summary>
    private void Follow(IAdsManager manager)
    {
        manager.OnAdRequest += (_, ad) => Relay(ad, OnAdRequest, (analytics, mediated) => analytics.SendAdRequested(mediated));
        manager.OnAdRespond += (_, ad) => RelayLoad(ad);
        manager.OnAdTryShow += (_, ad) => Relay(ad, OnAdTryShow, (analytics, mediated) => analytics.SendAdTryShow(mediated));
        manager.OnAdOpened += (_, ad) => Relay(ad, OnAdOpened, ReportOpening);
        manager.OnAdClosed += (_, ad) => Relay(ad, OnAdClosed, (analytics, mediated) => analytics.SendAdClosed(mediated));
        manager.OnAdClicked += (_, ad) => Relay(ad, OnAdClicked, (analytics, mediated) => analytics.SendAdClicked(mediated));
        manager.OnAdNeeded += (_, ad) => Relay(ad, OnAdNeeded, (analytics, mediated) => analytics.SendAdNeeded(mediated));
        manager.OnAdsFullyWatch += (_, ad) => Relay(ad, OnAdsFullyWatch, (analytics, mediated) => analytics.SendAdFullyWatched(mediated));
        manager.OnAdImpression += (_, ad) => Relay(ad, null, (analytics, mediated) => analytics.SendAdImpressionReceived(mediated));
    }

    /// <summary>
    /// Say the game hides the banner while it is still loading: the wish is withdrawn at once, and
    /// when the load succeeds, the refresh here hides the banner that has just arrived.
    /// </summary>
    private void RelayLoad(IAdActionParams ad)
    {
        Relay(ad, OnAdRespond, ReportLoad);

        // The game may have changed its mind while the banner was loading.
        if (ad is { AdType: AdType.Banner, ActionResultType: AdActionResultType.Success })
            RefreshBanner();
    }

    // Neither a provider nor a listener that throws may cost the player a reward.
    private void Relay(
        IAdActionParams ad, Action<IAdActionParams>? listeners, Action<IAnalyticsMediationAds, IMediationAdActionParams> report)
    {
        // Analytics and listeners have a guard each, so a failure in the first does not keep the
        // second from running. Ads whose parameters are not of the mediated kind reach the
        // listeners only.
        if (_analyticsMediationAds is { } analytics && ad is IMediationAdActionParams mediated)
            Log.Guard(() => report(analytics, mediated));

        Log.Guard(() => listeners?.Invoke(ad));
    }
}
