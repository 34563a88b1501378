/*
 * Lets a handler hear that a mediation is starting, and then whether that succeeded or failed.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>Takes the start of a mediation.</summary>
public interface IAnalyticsAdMediations
{
    void SendMediationInit(string mediationName, string version);

    void SendMediationInitSuccess(string mediationName, string version);

    void SendMediationInitFail(string mediationName, string version);
}
