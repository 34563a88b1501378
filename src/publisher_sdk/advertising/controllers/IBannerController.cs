/*
 * Lets the game query, show, hide and destroy a banner whichever service supplies it, with the
 * outcome of each request given to an optional callback.
 */
namespace OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>Serves the banner.</summary>
public interface IBannerController : IAdsController
{
    bool IsBannerShowing { get; }

    bool IsBannerAvailable();

    void ShowBanner(string? adShowingPlacement, Action<AdActionResultType>? callback);

    void HideBanner(Action<AdActionResultType>? callback);

    void DestroyBanner(Action<AdActionResultType>? callback);
}
