namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers.Analytics;

/// <summary>Sends the steps of one kind of ad in this provider's shape.</summary>
internal readonly record struct AdStepSender(IAnalytics Analytics, AdKind Kind)
{
    public static EventMap Completed(EventMap properties) =>
        properties.ToDictionary(pair => pair.Key, object? (pair) => pair.Value ?? GameAnalyticsConstants.Missing);

    public void Send(AdStep step, IMediationAdActionParams ad, EventMap properties) =>
        (Analytics as IGameAnalytics)?.SendAdEvent(step, Kind, ad.MediationName, ad.Placement, Completed(properties));

    public void NoteUnsupported(string step) => Ostrel.Logger.LogInfo(
        $"{(Kind == AdKind.Interstitial ? "InterstitialAds" : "RewardedAds")}: {step} event is not supported by GameAnalytics.");

    /// <summary>A step for which the provider has no shape goes as a plain event.</summary>
    public void SendPlain(string step, string eventName, EventMap properties)
    {
        NoteUnsupported(step);
        Analytics.SendEvent(eventName, Completed(properties));
    }
}
