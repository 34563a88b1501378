/*
 * Lets a mediation handler also follow pre-bid requests; AnalyticsMediationAdsService detects it
 * by a type check when the handler is added.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>Takes the requests of pre-bid adapters.</summary>
public interface IAnalyticsAdMediationsWithCustomAdapters
{
    void SendCustomAdapterAdRequestStart(ICustomAdapterRequestAdData request);

    void SendCustomAdapterAdRequestSuccess(ICustomAdapterRequestAdData request);

    void SendCustomAdapterAdRequestFail(ICustomAdapterRequestAdData request);

    void SendCustomAdapterAdRequestTimeout(ICustomAdapterRequestAdData request);
}
