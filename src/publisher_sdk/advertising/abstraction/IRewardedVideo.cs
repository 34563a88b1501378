namespace OstrelSDK.Module.Advertising.Abstraction;

using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>A module that serves rewarded videos.</summary>
public interface IRewardedVideo : IEventAds
{
    bool IsVideoAvailable { get; }

    void ShowVideo(string? placementName);
}
