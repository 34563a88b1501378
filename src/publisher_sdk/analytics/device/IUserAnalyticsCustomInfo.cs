namespace OstrelSDK.Module.Analytics;

/// <summary>The facts that belong to no other group.</summary>
public interface IUserAnalyticsCustomInfo
{
    bool IsHeadphonesPlugged { get; }

    /// <summary>1 or 0; -1 while the consent platform has not said; null without a consent manager.</summary>
    int? IsGdprZone { get; }
}
