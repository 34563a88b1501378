namespace OstrelSDK.Module.Analytics;

/// <summary>The names of the cross-promotion events and of their own properties.</summary>
public static class CrossPromoEvents
{
    public const string BannerShown = "ad_banner_show_cp";
    public const string BannerClosed = "ad_banner_hide_cp";
    public const string BannerPlayError = "ad_banner_show_error_cp";
    public const string InGameVisibility = "ad_ingameads_visible";
    public const string InGameShown = "ad_ingameads_show_cp";
    public const string InGameClicked = "ad_ingameads_click";
    public const string InGamePlayError = "ad_ingameads_show_error_cp";
    public const string InGameTimeout = "ad_ingameads_timeout_cp";

    public const string Source = "source";
    public const string Error = "error";
    public const string Timeout = "timeout";
}
