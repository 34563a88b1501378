/*
 * Asks the SDK whether an interstitial is available and shows one, passing the result through the
 * inherited Answer: success runs complete, another result runs failed.
 */
namespace CodeBase.Infrastructure.Services.Advertising;

using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The full-screen ad that interrupts play.</summary>
public sealed class Interstitial : AdKind
{
    public const string Placement = "interstitial";

    /// <summary>
    /// Asked anew at each read, so the answer can change between two reads.
    /// </summary>
    public bool Ready => OstrelAdvertising.IsAdAvailable(AdType.Interstitial, Placement);

    protected override string InitializedMessage => "Interstitial ads init!";

    public void Show(Action complete, Action failed, string placement)
    {
        OstrelAdvertising.ShowInterstitialVideo(placement, result => Answer("interstitial", result, complete, failed));
        Say("Show interstitial...");
    }
}
