/*
 * Remembers the placement of a show request and marks needed events according to whether an ad is
 * available at that moment; derived modules add the showing itself.
 */
namespace OstrelSDK.Module.Advertising.Implementation.Modules;

using OstrelSDK.Module.Advertising.Abstraction;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>Base of the interstitial modules.</summary>
public abstract class InterstitialModuleImplementor : EventAdsImplementor, IInterstitial
{
    public override AdType AdType => AdType.Interstitial;

    public abstract bool IsInterstitialAvailable { get; }

    public virtual void ShowInterstitial(string? placementName) => cachedPlacement = placementName;

    public override void Invoke_OnAdNeeded(IMediationAdActionParamsWriter ad)
    {
        // Only a missing ad changes the result; otherwise the one set by the caller goes out as it
        // is.
        if (!IsInterstitialAvailable)
            ad.SetActionResultType(AdActionResultType.NotAvailable);

        base.Invoke_OnAdNeeded(ad);
    }
}
