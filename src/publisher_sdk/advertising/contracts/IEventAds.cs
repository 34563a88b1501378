namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>The events through which a module tells what happens to its ads, and the operations that raise them.</summary>
public interface IEventAds
{
    event Action<IMediationAdActionParams>? OnImpressionDataReceive;

    event Action<IMediationAdActionParams>? OnAdRequested;

    /// <summary>A load has ended, well or not.</summary>
    event Action<IMediationAdActionParams>? OnAdRespond;

    event Action<IMediationAdActionParams>? OnAdTryShow;

    /// <summary>The ad is on the screen or, with an error as its result, could not be put there.</summary>
    event Action<IMediationAdActionParams>? OnAdOpened;

    event Action<IMediationAdActionParams>? OnAdClosed;

    event Action<IMediationAdActionParams>? OnAdClick;

    event Action<IMediationAdActionParams>? OnAdFullyWatch;

    /// <summary>The game has asked whether an ad is ready.</summary>
    event Action<IMediationAdActionParams>? OnAdNeeded;

    void Invoke_OnImpressionDataReceive(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdRequested(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdRespond(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdTryShow(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdShow(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdHide(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdClick(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdFullyWatch(IMediationAdActionParamsWriter ad);

    void Invoke_OnAdNeeded(IMediationAdActionParamsWriter ad);
}
