namespace CodeBase.Infrastructure.Services.Advertising;

using OstrelSDK.Module.Advertising;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>The video that the player chooses to watch. A skipped one grants nothing.</summary>
public sealed class Rewarded : AdKind
{
    protected override string InitializedMessage => "Rewarded ads init!";

    public bool IsAvailable(string placement) => OstrelAdvertising.IsAdAvailable(AdType.RewardedVideo, placement);

    public void Show(Action reward, Action failed, string placement)
    {
        OstrelAdvertising.ShowRewardVideo(placement, result => Answer("reward", result, reward, failed));
        Say("Show reward...");
    }
}
