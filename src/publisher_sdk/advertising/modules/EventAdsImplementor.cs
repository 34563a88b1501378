/*
 * Gives ad modules one way to report the life of an ad. A module builds parameters with
 * CreateParameters and passes them to the matching Invoke method, which updates the shared state
 * and raises the event. A response leaves its creative and network for the next show attempt to
 * copy. The watched flag is cleared at opening, set by a full watch and read at closing.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Raises a module's events, and settles whether a closed ad was watched or skipped.</summary>
public abstract class EventAdsImplementor : AdsLoader, IEventAds
{
    protected bool isFullyWatched;
    /// <summary>
    /// Set by the derived modules when a show is requested, and used by CreateParameters when no
    /// placement is given.
    /// </summary>
    protected string? cachedPlacement;

    private string? lastLoadedCreativeId;
    private string? lastLoadedAdNetwork;

    public event Action<IMediationAdActionParams>? OnImpressionDataReceive;

    public event Action<IMediationAdActionParams>? OnAdRequested;

    public event Action<IMediationAdActionParams>? OnAdRespond;

    public event Action<IMediationAdActionParams>? OnAdTryShow;

    public event Action<IMediationAdActionParams>? OnAdOpened;

    public event Action<IMediationAdActionParams>? OnAdClosed;

    public event Action<IMediationAdActionParams>? OnAdClick;

    public event Action<IMediationAdActionParams>? OnAdFullyWatch;

    public event Action<IMediationAdActionParams>? OnAdNeeded;

    public abstract string ServiceName { get; }

    public virtual void Invoke_OnImpressionDataReceive(IMediationAdActionParamsWriter ad) => OnImpressionDataReceive?.Invoke(ad);

    public void Invoke_OnAdRequested(IMediationAdActionParamsWriter ad) => OnAdRequested?.Invoke(ad);

    /// <summary>
    /// The identifiers are stored before the event is raised, so a handler that shows the ad at
    /// once already gets the new ones. They are taken from the response whatever its result.
    /// </summary>
    public virtual void Invoke_OnAdRespond(IMediationAdActionParamsWriter ad)
    {
        (lastLoadedCreativeId, lastLoadedAdNetwork) = (ad.CreativeId, ad.AdNetworkName);
        OnAdRespond?.Invoke(ad);
    }

    public void Invoke_OnAdTryShow(IMediationAdActionParamsWriter ad)
    {
        // CreateParameters does not fill these in, so they come from the latest response.
        ad.SetCreativeId(lastLoadedCreativeId);
        ad.SetAdNetworkName(lastLoadedAdNetwork);
        OnAdTryShow?.Invoke(ad);
    }

    public virtual void Invoke_OnAdShow(IMediationAdActionParamsWriter ad)
    {
        // Keeps a watch reported for an earlier ad from counting for this one.
        isFullyWatched = false;
        OnAdOpened?.Invoke(ad);
    }

    public virtual void Invoke_OnAdHide(IMediationAdActionParamsWriter ad)
    {
        // Replaces whatever result the caller set. A rewarded ad closed unwatched gives Skip,
        // while an interstitial closed in the same state gives Success. The flag is cleared only
        // after the event, so it still holds while the handlers run.
        ad.SetActionResultType(AdType == AdType.RewardedVideo && !isFullyWatched ? AdActionResultType.Skip : AdActionResultType.Success);
        OnAdClosed?.Invoke(ad);
        isFullyWatched = false;
    }

    public void Invoke_OnAdClick(IMediationAdActionParamsWriter ad) => OnAdClick?.Invoke(ad);

    public virtual void Invoke_OnAdFullyWatch(IMediationAdActionParamsWriter ad)
    {
        isFullyWatched = true;
        OnAdFullyWatch?.Invoke(ad);
    }

    public virtual void Invoke_OnAdNeeded(IMediationAdActionParamsWriter ad) => OnAdNeeded?.Invoke(ad);

    /// <summary>The game wants to know whether there is an ad for the placement.</summary>
    public abstract void AdNeeded(string? placement);

    /// <summary>The parameters of one event of this module, for the given placement or else the last one shown in.</summary>
    public TParams CreateParameters<TParams>(AdActionResultType result, string? placement = null)
        where TParams : IMediationAdActionParamsWriter, new()
    {
        // The generic modules take ServiceName from their resolved service, so their dependencies
        // must be resolved before this is called.
        var ad = new TParams();
        ad.SetMediationName(ServiceName);
        ad.SetAdType(AdType);
        ad.SetActionResultType(result);
        // Only a null placement falls back to the cached one; if that is null too, null is passed
        // on.
        ad.SetPlacement(placement ?? cachedPlacement);
        return ad;
    }
}
