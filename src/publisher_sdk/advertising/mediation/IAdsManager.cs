namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

using OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>A source of ads, as the advertising manager uses it. Each event names its sender.</summary>
public interface IAdsManager
{
    event Action<IAdsManager, IAdActionParams>? OnAdRequest;

    event Action<IAdsManager, IAdActionParams>? OnAdRespond;

    event Action<IAdsManager, IAdActionParams>? OnAdTryShow;

    event Action<IAdsManager, IAdActionParams>? OnAdOpened;

    event Action<IAdsManager, IAdActionParams>? OnAdClosed;

    event Action<IAdsManager, IAdActionParams>? OnAdClicked;

    event Action<IAdsManager, IAdActionParams>? OnAdNeeded;

    event Action<IAdsManager, IAdActionParams>? OnAdsFullyWatch;

    event Action<IAdsManager, IAdActionParams>? OnAdImpression;

    bool IsInitialized { get; }

    IEnumerator<Wait> Initialize();

    IAdsController? GetAdsControllerForAdType(AdType adType);

    bool IsAdTypeEnabled(AdType adType);

    string? GetPlacementForAdType(AdType adType);

    bool IsAdTypeAvailable(AdType adType, string? placement);

    /// <summary>The pre-show callback runs just before a full-screen ad is handed to its controller.</summary>
    void TryShowAdByModule(AdType type, string? adShowingPlacement, Action? preShowCallback, Action<AdActionResultType>? callback);

    void TryHideAdByModule(AdType type, Action<AdActionResultType>? callback);
}
