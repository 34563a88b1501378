/*
 * Holds the strings under which ad events and their properties are sent, grouped by kind of ad.
 * The counting handlers expose them through virtual or overridden properties, so a provider can
 * depart from a name without touching this list. As constants they are compiled into the code that
 * uses them, so a changed value reaches another assembly only when that is rebuilt.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>The names of the ad events and of their properties.</summary>
public static class AdAnalyticsEvents
{
    public static class AdMediation
    {
        public const string Init = "med_sdk_init";
        public const string InitSuccess = "med_sdk_init_success";
        public const string InitError = "med_sdk_init_error";
    }

    /// <summary>Each takes the word for the kind of ad.</summary>
    public static class CustomAdRequest
    {
        /// <summary>
        /// A format pattern, to be filled in before sending: with the word "inter" it gives
        /// "custom_ad_inter_request".
        /// </summary>
        public const string Start = "custom_ad_{0}_request";
        public const string Success = "custom_ad_{0}_response";
        public const string Fail = "custom_ad_{0}_response_error";
        public const string Timeout = "custom_ad_{0}_response_timeout";
    }

    public static class Banner
    {
        public const string Requested = "ad_banner_request";
        public const string Loaded = "ad_banner_response";
        public const string LoadFailed = "ad_banner_response_error";
        /// <summary>
        /// Serves for both showing and hiding; the "visible" property tells them apart with one of
        /// the Values.
        /// </summary>
        public const string Visibility = "ad_banner_visible";
        public const string Impression = "ad_banner_ilrd";
        public const string Clicked = "ad_banner_click";
    }

    public static class Inter
    {
        public const string Requested = "ad_inter_request";
        public const string Loaded = "ad_inter_response";
        public const string LoadFailed = "ad_inter_response_error";
        /// <summary>
        /// Repeats of this event within the handler's delay are held back, so its count is not the
        /// number of times an ad was wanted.
        /// </summary>
        public const string Needed = "ad_inter_needed";
        /// <summary>
        /// Comes from SendAdTryShow with the state of the device's sound, while the next one comes
        /// from SendAdShow without it.
        /// </summary>
        public const string TryShow = "ad_inter_try_show";
        public const string Show = "ad_inter_show";
        public const string ShowFailed = "ad_inter_show_error";
        public const string Impression = "ad_inter_ilrd";
        public const string Clicked = "ad_inter_click";
        public const string Closed = "ad_inter_close";
    }

    public static class Rewarded
    {
        public const string Requested = "ad_reward_request";
        public const string Loaded = "ad_reward_response";
        public const string LoadFailed = "ad_reward_response_error";
        public const string Needed = "ad_reward_needed";
        public const string TryShow = "ad_reward_try_show";
        public const string Show = "ad_reward_show";
        public const string ShowFailed = "ad_reward_show_error";
        public const string Impression = "ad_reward_ilrd";
        public const string Clicked = "ad_reward_click";
        public const string Closed = "ad_reward_close";
        /// <summary>
        /// Has no interstitial counterpart: AnalyticsMediationAdsService counts full interstitial
        /// views, but the interstitial base sends no event for them.
        /// </summary>
        public const string FullyWatched = "ad_reward_full";
    }

    public static class Parameters
    {
        public const string Mediation = "med";
        public const string Adapter = "adapter";
        public const string Time = "time";
        public const string Version = "ver";
        /// <summary>
        /// Starts from 1 in each handler instance.
        /// </summary>
        public const string Number = "num";
        /// <summary>
        /// Zero until a load has failed since the last counted ad.
        /// </summary>
        public const string Retry = "retry";
        public const string ErrorCode = "errcode";
        public const string ErrorMessage = "errtext";
        public const string Visible = "visible";
        /// <summary>
        /// Sent as the number 1 or 0, not as a boolean.
        /// </summary>
        public const string IsAdCached = "ad_in_cache";
        public const string Placement = "placement";
        public const string AdNetwork = "ad_network";
        public const string Revenue = "revenue";
        public const string CreativeId = "creative_id";
        public const string DeviceVolume = "volume_music_value";
        public const string DeviceIsMuted = "volume_music_muted";
    }

    public static class Values
    {
        public const string On = "on";
        public const string Off = "off";
    }
}
