/*
 * Carries a full-screen ad through bidding, loading, retrying and showing for the rewarded and
 * interstitial modules. Load gathers the bids and then calls the mediator, whose answer arrives in
 * OnLoaded or OnLoadFailed. A failure schedules the module's LoadAd, which leads back to Load
 * through the module's StartLoadingAd. Calls that fail outright take the same paths as failures
 * reported by the mediator, so the module sees one kind of event for both.
 */
namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport;

using OstrelSDK.Module.Advertising.Implementation.Modules;
using OstrelSDK.Module.AppLovin.Analytics;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;

/// <summary>
/// The ad unit of a full-screen module: loads it, backs off while it has no fill, shows it, and raises the module's events.
/// </summary>
internal sealed class FullScreenAdUnit
{
    /// <summary>
    /// Caps the exponent of the retry delay, so the wait never exceeds 1 &lt;&lt; 6 = 64 seconds.
    /// </summary>
    private const int LongestDelayExponent = 6;
    private const int _adUnitCount = 1;

    private readonly EventAdsImplementor _module;
    private readonly IFullScreenAds _ads;
    private readonly string _adUnitId;
    private readonly string _label;
    private bool _isLoaded;
    /// <summary>
    /// Counts failed loads in a row; a successful load sets it back to 0, and with it the delay.
    /// </summary>
    private int _retryAttempt;
    private Routine? _reloadCoroutine;
    private Routine? _loadAdCoroutine;

    public FullScreenAdUnit(EventAdsImplementor module, IFullScreenAds ads, string adUnitId, string label)
    {
        (_module, _ads, _adUnitId, _label) = (module, ads, adUnitId, label);
        ads.Loaded += OnLoaded;
        ads.LoadFailed += OnLoadFailed;
        ads.Displayed += ad => module.Invoke_OnAdShow(module.Describe(AdActionResultType.Success).SetBaseParameters(ad));
        ads.DisplayFailed += (ad, error) => OnDisplayFailed(module.Describe(AdActionResultType.Error).SetBaseParameters(ad), error);
        ads.Clicked += ad => module.Invoke_OnAdClick(module.Describe().SetBaseParameters(ad));
        module.RelayRevenue(ads);
    }

    /// <summary>
    /// Needs both the flag and the mediator's word, because the flag stays true after a show until
    /// the next load begins.
    /// </summary>
    public bool IsAvailable => _isLoaded && _ads.IsReady(_adUnitId);

    private static ProviderError CallFailed => new(ProviderError.General, "The call to the mediator failed.");

    /// <param name="bidRequests">Gives the pre-bid requests that are still to be made for the ad unit.</param>
    public void Load(Func<string, IEnumerable<IEnumerator<Wait>>> bidRequests)
    {
        // An earlier load may still be waiting for its bids; stopping it keeps two routines from
        // each calling the mediator.
        _module.CoroutineRunner.Stop(_loadAdCoroutine);
        _loadAdCoroutine = _module.CoroutineRunner.Run(BidAndLoad(bidRequests(_adUnitId)));
    }

    public void Show(string? placement)
    {
        _module.Invoke_OnAdTryShow(_module.Describe());
        // A show call that fails brings no event from the mediator, so the failure is reported
        // here and the next load is started.
        if (!Attempt.Run(() => _ads.Show(_adUnitId, placement ?? ""), "Showing an ad"))
            OnDisplayFailed(_module.Describe(AdActionResultType.Error), CallFailed);
    }

    private IEnumerator<Wait> BidAndLoad(IEnumerable<IEnumerator<Wait>> bidRequests)
    {
        _isLoaded = false;
        // The bids must be in before the mediator is asked, since they are attached to the ad unit
        // as extras for that load.
        yield return Wait.For(_module.GatherBids(bidRequests));

        _module.Invoke_OnAdRequested(_module.Describe());
        if (!Attempt.Run(() => _ads.Load(_adUnitId), "Loading an ad"))
            OnLoadFailed(CallFailed);
    }

    private void OnLoaded(AdInfo ad)
    {
        (_isLoaded, _retryAttempt) = (true, 0);
        _module.Invoke_OnAdRespond(_module.Describe(AdActionResultType.Success).SetBaseParameters(ad));
    }

    private void OnLoadFailed(ProviderError error)
    {
        _isLoaded = false;
        // Drops a retry that is already scheduled, so repeated failures leave one pending reload.
        _module.CoroutineRunner.Stop(_reloadCoroutine);
        int factor = ++_retryAttempt / _adUnitCount;
        // Doubles the wait with each failure in a row: the first gives 1 << 1 = 2 seconds, the
        // second 4, the sixth 64, and later ones stay at 64.
        int delay = 1 << Math.Min(LongestDelayExponent, factor);
        Ostrel.Logger.LogInfo($"{_label} timeout added on {_retryAttempt} retry with {_adUnitId}, " +
            $"ad units count = {_adUnitCount}, timeout factor = {factor} delay = {delay}");
        _reloadCoroutine = _module.CoroutineRunner.Run(CallMethodWithDelay(delay, _module.LoadAd));
        _module.Invoke_OnAdRespond(_module.Describe(AdActionResultType.Error).WithError(error));
    }

    private void OnDisplayFailed(AppLovinMediationAdActionParams ad, ProviderError error)
    {
        // A failed display goes out as a show event with an error result, and a new ad is
        // requested at once, without the back-off.
        _module.Invoke_OnAdShow(ad.WithError(error));
        _module.LoadAd();
    }

    // In game time: a paused game does not ask for ads.
    private static IEnumerator<Wait> CallMethodWithDelay(float delay, Action action) =>
        RoutinesUtility.CallAfter(Wait.Seconds(delay), action);
}
