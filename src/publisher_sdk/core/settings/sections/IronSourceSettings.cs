namespace OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The keys and the banner of a second mediation, for which this game has no adapter.</summary>
[SettingsContainer(SettingsLevel.Service)]
public sealed class IronSourceSettings
{
    internal string _ironSourceIosAppKey = "";
    internal string _ironSourceAndroidAppKey = "";
    internal BannerEdge _bannerPosition;
    internal BannerSize _bannerSize;

    public enum BannerEdge
    {
        Top,
        Bottom,
    }

    public enum BannerSize
    {
        Standard,
        Large,
        Rectangle,
    }

    public AdMobSettings AdMobIronSourceSettings => Ostrel.Settings.AdMobSettings;
}
