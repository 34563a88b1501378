/*
 * Turns mediation starts and custom adapter requests into events for one provider. The three start
 * calls share SendStart, which sends the mediation's name and version. The four request calls
 * share SendRequest, which builds the event name from a template and the ad type, and picks the
 * properties by the kind of request. The public methods are virtual, so a subclass can change or
 * silence one without touching the others.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using static OstrelSDK.Module.Analytics.AdAnalyticsEvents;

/// <summary>Base of the providers' handlers of mediation starts and pre-bid requests.</summary>
public abstract class AbstractAnalyticsAdMediations(IAnalytics analytics) : IAnalyticsAdMediations, IAnalyticsAdMediationsWithCustomAdapters
{
    protected readonly IAnalytics analytics = analytics;

    public virtual void SendMediationInit(string mediationName, string version) => SendStart(AdMediation.Init, mediationName, version);

    public virtual void SendMediationInitSuccess(string mediationName, string version) =>
        SendStart(AdMediation.InitSuccess, mediationName, version);

    public virtual void SendMediationInitFail(string mediationName, string version) =>
        SendStart(AdMediation.InitError, mediationName, version);

    public virtual void SendCustomAdapterAdRequestStart(ICustomAdapterRequestAdData request) => SendRequest(CustomAdRequest.Start, request);

    public virtual void SendCustomAdapterAdRequestSuccess(ICustomAdapterRequestAdData request) =>
        SendRequest(CustomAdRequest.Success, request);

    public virtual void SendCustomAdapterAdRequestFail(ICustomAdapterRequestAdData request) => SendRequest(CustomAdRequest.Fail, request);

    public virtual void SendCustomAdapterAdRequestTimeout(ICustomAdapterRequestAdData request) =>
        SendRequest(CustomAdRequest.Timeout, request);

    /// <summary>
    /// The word becomes part of the event name, so changing one renames the events. A type with no
    /// case of its own gives "unknown" instead of an exception.
    /// </summary>
    private static string WordFor(AdType adType) => adType switch
    {
        AdType.RewardedVideo => "reward",
        AdType.Interstitial => "inter",
        AdType.Banner => "banner",
        AdType.InGameAds => "ingameads",
        _ => "unknown",
    };

    /// <summary>
    /// Start events pass force: true, which request events do not.
    /// </summary>
    private void SendStart(string eventName, string mediationName, string version) =>
        analytics.SendEvent(
            eventName, new EventMap { [Parameters.Mediation] = mediationName, [Parameters.Version] = version }, force: true);

    /// <summary>
    /// The template also tells the kind of request, so it must be one of the CustomAdRequest
    /// values, and these must differ from one another for the comparisons to work.
    /// </summary>
    private void SendRequest(string template, ICustomAdapterRequestAdData request)
    {
        var properties = new EventMap { [Parameters.Mediation] = request.Mediation, [Parameters.Adapter] = request.Adapter };
        // Only a failure carries the error code and message; a timeout goes out without them.
        if (template == CustomAdRequest.Fail)
        {
            properties[Parameters.ErrorCode] = request.ErrorCode;
            properties[Parameters.ErrorMessage] = request.ErrorMessage;
        }

        // Success, failure and timeout carry the time, a start does not.
        if (template != CustomAdRequest.Start)
            properties[Parameters.Time] = request.Time.ToStringInvariant(3);

        // The caller's data is merged last with overwrite: false, so that it does not replace the
        // properties set above.
        analytics.SendEvent(string.Format(template, WordFor(request.AdType)), ValueUtility.Add(properties, request.Data, overwrite: false));
    }
}
