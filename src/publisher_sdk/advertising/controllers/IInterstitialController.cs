/*
 * Offers interstitials by placement: a readiness check, and show and hide requests whose outcome
 * goes to an optional callback.
 */
namespace OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Serves interstitials.</summary>
public interface IInterstitialController : IAdsController
{
    bool IsInterstitialAvailable(string? placement);

    void ShowInterstitial(string? adShowingPlacement, Action<AdActionResultType>? callback);

    void HideInterstitial(Action<AdActionResultType>? callback);
}
