/*
 * Adds to the ad events a readiness check and a show call, but no hide.
 */
namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>A module that serves interstitials.</summary>
public interface IInterstitial : IEventAds
{
    bool IsInterstitialAvailable { get; }

    void ShowInterstitial(string? placementName);
}
