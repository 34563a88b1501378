/*
 * Reports a seen cross-promotion ad to the attribution provider and then logs it. ParametersOf
 * builds the text parameters, and AppsFlyerCrossPromoClickProcessor uses it too, so that views and
 * clicks describe an ad under the same keys. Only the click asks for the campaign among them.
 */
namespace OstrelSDK.Module.AppsFlyer;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Core;
using Tarnwick.Providers;

/// <summary>Records that a cross-promotion ad was seen, so that an install can be credited to it.</summary>
public sealed class AppsFlyerAnalyticsCrossPromoAds : AbstractAnalyticsCrossPromoAds
{
    internal const string CampaignKey = "af_campaign";

    public override void SendAdImpressionReceived(ICrossPromoAdActionParams ad)
    {
        // The campaign goes to the provider as a separate argument, and the logged map below adds
        // it again.
        Dictionary<string, string> parameters = ParametersOf(ad, includeCampaign: false);
        OutsideServices.Current.Attribution.ReportPromotionSeen(ad.PlatformAppId, ad.CampaignName, parameters);
        var logged = new Dictionary<string, string> { ["af_appid"] = ad.PlatformAppId, [CampaignKey] = ad.CampaignName };
        Ostrel.Logger.LogEvent(
            AppsFlyerAnalyticsService.Name, "af_cross_promotion_impression", ValueUtility.Add(logged, parameters, overwrite: false));
    }

    /// <summary>
    /// Returns a new map on each call. A missing creative id becomes an empty text, so its key is
    /// still present.
    /// </summary>
    internal static Dictionary<string, string> ParametersOf(ICrossPromoAdActionParams ad, bool includeCampaign)
    {
        var parameters = new Dictionary<string, string>
        {
            ["af_adset"] = ad.AdTypeName,
            ["af_ad"] = ad.CreativeName,
            ["af_ad_id"] = ad.CreativeId ?? "",
        };

        if (includeCampaign)
            parameters[CampaignKey] = ad.CampaignName;

        parameters["af_siteid"] = OutsideServices.Current.Device.ProductName;
        return parameters;
    }
}
