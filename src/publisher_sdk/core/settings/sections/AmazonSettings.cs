/*
 * Gathers an app id and one slot id for each of banner, reward, inter video and inter static. Each
 * is a PlatformSpecificStringSetting created with the section, and outside code gets it through a
 * property that cannot replace it.
 */
namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The slots on which the pre-bidder bids.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class AmazonSettings
{
    internal PlatformSpecificStringSetting _appId = new();
    internal PlatformSpecificStringSetting _bannerSlotId = new();
    internal PlatformSpecificStringSetting _rewardSlotId = new();
    internal PlatformSpecificStringSetting _interVideoSlotId = new();
    internal PlatformSpecificStringSetting _interStaticSlotId = new();

    public PlatformSpecificStringSetting AppId => _appId;

    public PlatformSpecificStringSetting BannerSlotId => _bannerSlotId;

    public PlatformSpecificStringSetting RewardSlotId => _rewardSlotId;

    public PlatformSpecificStringSetting InterVideoSlotId => _interVideoSlotId;

    public PlatformSpecificStringSetting InterStaticSlotId => _interStaticSlotId;
}
