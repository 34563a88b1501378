/*
 * Offers rewarded videos by placement: a readiness check, and show and hide requests whose outcome
 * goes to an optional callback.
 */
namespace OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Serves rewarded videos.</summary>
public interface IRewardedVideoController : IAdsController
{
    bool IsRewardedVideoAvailable(string? placement);

    void ShowRewardedVideo(string? adShowingPlacement, Action<AdActionResultType>? callback);

    void HideRewardedVideo(Action<AdActionResultType>? callback);
}
