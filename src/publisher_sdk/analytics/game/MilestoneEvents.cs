namespace OstrelSDK.Module.Analytics;

/// <summary>The milestones that campaigns are tuned by, and where each kind ends.</summary>
public static class MilestoneEvents
{
    public const string LevelAchieved = "af_level_achieved";
    public const string AdInterstitial = "af_ad_interstitial";
    public const string AdReward = "af_ad_reward";
    public const int MaxNotifyLevel = 20;
    public const int MaxInterstitialsCount = 15;
    public const int MaxRewardedVideosCount = 10;
}
