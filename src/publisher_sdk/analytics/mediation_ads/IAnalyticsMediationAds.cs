/*
 * Describes an ad's life as one call per step, a contract shared by the service and the handlers
 * it passes the steps to.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Takes the steps in the life of an ad.</summary>
public interface IAnalyticsMediationAds
{
    void SendAdRequested(IMediationAdActionParams ad);

    void SendAdLoaded(IMediationAdActionParams ad);

    void SendAdLoadFailed(IMediationAdActionParams ad);

    void SendAdTryShow(IMediationAdActionParams ad);

    void SendAdShow(IMediationAdActionParams ad);

    void SendAdShowFailed(IMediationAdActionParams ad);

    void SendAdNeeded(IMediationAdActionParams ad);

    void SendAdFullyWatched(IMediationAdActionParams ad);

    /// <summary>
    /// Full-screen counting handlers move to the next number here, so later steps fall to the next
    /// ad.
    /// </summary>
    void SendAdClosed(IMediationAdActionParams ad);

    void SendAdClicked(IMediationAdActionParams ad);

    void SendAdImpressionReceived(IMediationAdActionParams ad);
}
