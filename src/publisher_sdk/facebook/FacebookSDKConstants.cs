namespace OstrelSDK.Module.Facebook;

using Tarnwick.Providers.Ads;

/// <summary>The limits that the publisher puts on this provider's use of data, wherever the player is.</summary>
public static class FacebookSDKConstants
{
    public const int DataProcessingCountry = 0;
    public const int DataProcessingState = 0;

    public static IReadOnlyList<string> DataProcessingStrings { get; } = ["LDU"];

    public static DataUseLimits Limits { get; } = new(DataProcessingStrings, DataProcessingCountry, DataProcessingState);
}
