/*
 * Passes the events of each service's module on to the controller's own listeners, so that they
 * need not know which service supplied an ad. Relay does the wiring, and Initialize calls it
 * before the service has come up. Most steps are only logged and forwarded, while the opened and
 * closed handlers also update IsShowing and answer the callback of the waiting request. Subclasses
 * extend those two by overriding them and calling the base.
 */
namespace OstrelSDK.Module.Advertising.Implementation.AdvertisingControllers;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>The modules' events: logged, turned into results, and passed on.</summary>
public abstract partial class AdvertisingController<T>
{
    public event Action<IMediationAdActionParams>? OnAdRespond;

    public event Action<IMediationAdActionParams>? OnAdRequested;

    public event Action<IMediationAdActionParams>? OnAdTryShow;

    public event Action<IMediationAdActionParams>? OnAdOpened;

    public event Action<IMediationAdActionParams>? OnAdClosed;

    public event Action<IMediationAdActionParams>? OnAdClick;

    public event Action<IMediationAdActionParams>? OnAdsFullyWatch;

    public event Action<IMediationAdActionParams>? OnAdNeeded;

    public event Action<IMediationAdActionParams>? OnAdImpression;

    /// <summary>
    /// An opened event can carry a failure. IsShowing is then cleared before the callback runs, so
    /// the callback can already ask for another ad. Listeners get the event in either case.
    /// </summary>
    protected virtual void AdvertisingServiceOnAdOpened(IMediationAdActionParams ad)
    {
        LogStep(ad, "AdOpened", $"; Result = {ad.ActionResultType}; Placement = {AdvertisingPlacement}; {ErrorOf(ad)}");
        if (ad.ActionResultType == AdActionResultType.Error)
        {
            IsShowing = false;
            Answer(advertisingHideCallback, AdActionResultType.Error);
        }

        OnAdOpened?.Invoke(ad);
    }

    protected virtual void AdvertisingServiceOnAdClosed(IMediationAdActionParams ad)
    {
        LogStep(ad, "AdClosed", $"{NetworkOf(ad)}Result = {ad.ActionResultType}; Placement = {AdvertisingPlacement}; {ErrorOf(ad)}");
        // Copied before the listeners run: one of them may request the next ad, which replaces the
        // field, and the old result would then go to the new request.
        Action<AdActionResultType>? waiting = advertisingHideCallback;
        IsShowing = false;
        OnAdClosed?.Invoke(ad);
        Answer(waiting, ad.ActionResultType);
    }

    // The module goes on to load the next ad, whatever the game's callback does.
    private static void Answer(Action<AdActionResultType>? callback, AdActionResultType result) =>
        Log.Guard(() => callback?.Invoke(result));

    /// <summary>
    /// The message decides: code 3 with "no fill" gives "Error Code: 3; Error: no fill; ", while
    /// code 3 with an empty message gives nothing.
    /// </summary>
    private static string ErrorOf(IAdActionParams ad) =>
        string.IsNullOrEmpty(ad.ErrorMessage) ? "" : $"Error Code: {ad.ErrorCode}; Error: {ad.ErrorMessage}; ";

    private static string NetworkOf(IMediationAdActionParams ad) => $"; AdNetworkName = {ad.AdNetworkName}; ";

    private static void LogStep(IMediationAdActionParams ad, string step, string details) =>
        Ostrel.Logger.LogInfo($"On {ad.MediationName} {step}: AdType = {ad.AdType}{details}");

    private static void Pass(Action<IMediationAdActionParams>? listeners, IMediationAdActionParams ad, string step, string details = "")
    {
        LogStep(ad, step, details);
        listeners?.Invoke(ad);
    }

    /// <summary>
    /// The lambdas read the controller's events when a module raises its own, so listeners that
    /// subscribe after this call are still heard. The opened and closed handlers are virtual, so a
    /// subclass's override is what runs.
    /// </summary>
    private void Relay(T module)
    {
        module.OnAdOpened += AdvertisingServiceOnAdOpened;
        module.OnAdClosed += AdvertisingServiceOnAdClosed;
        module.OnAdTryShow += ad => OnAdTryShow?.Invoke(ad);
        module.OnAdNeeded += ad => OnAdNeeded?.Invoke(ad);
        module.OnAdRequested += ad => Pass(OnAdRequested, ad, "AdRequested");
        module.OnAdRespond += ad => Pass(OnAdRespond, ad, "AdRespond", $"{NetworkOf(ad)}Result = {ad.ActionResultType}; {ErrorOf(ad)}");
        module.OnAdClick += ad => Pass(OnAdClick, ad, "AdClick", $"{NetworkOf(ad)}Placement = {ad.Placement}");
        module.OnAdFullyWatch += ad => Pass(OnAdsFullyWatch, ad, "Ads Fully Watched", $"{NetworkOf(ad)}Placement = {ad.Placement}");
        module.OnImpressionDataReceive += ad =>
            Pass(OnAdImpression, ad, "ImpressionDataReceive", $"{NetworkOf(ad)}AdFormatName = {ad.AdFormatName}");
    }
}
