/*
 * Copies the mediator's AdInfo and errors into the parameters of an ad event. The methods return
 * the same object, so calls can be chained after Describe, which creates it. Revenue events use
 * both Set methods, while other events with an AdInfo need only SetBaseParameters.
 */
namespace OstrelSDK.Module.AppLovin.Analytics;

using OstrelSDK.Module.Advertising.Abstraction;
using Tarnwick.Providers;
using Tarnwick.Providers.Ads;

/// <summary>The parameters of an ad's event, filled from what the mediator knows about the ad.</summary>
public sealed class AppLovinMediationAdActionParams : AbstractMediationAdActionParams
{
    public AppLovinMediationAdActionParams SetBaseParameters(AdInfo adInfo)
    {
        // A blank placement from the mediator is ignored, so the one given when the object was
        // created is kept.
        if (!string.IsNullOrWhiteSpace(adInfo.Placement))
            SetPlacement(adInfo.Placement);

        SetAdNetworkName(adInfo.Network);
        SetAdFormatName(adInfo.Format);
        // The country belongs to the mediator, not to the single ad, and is read at the time of
        // the event.
        SetCountryCode(OutsideServices.Current.Ads.CountryCode);
        SetRevenue(adInfo.Revenue);
        SetCreativeId(adInfo.CreativeId);
        return this;
    }

    public AppLovinMediationAdActionParams SetImpressionParameters(AdInfo adInfo)
    {
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.AdUnitId, adInfo.UnitId);
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.AdFormat, adInfo.Format);
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.NetworkName, adInfo.Network);
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.Placement, adInfo.Placement);
        // Negative revenue is raised to zero: -1 is stored as 0, while 0.02 stays 0.02.
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.Revenue, Math.Max(0, adInfo.Revenue));
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.CountryCode, OutsideServices.Current.Ads.CountryCode);
        SetImpressionParameter(AppLovinConstants.ImpressionParameters.NetworkPlacement, adInfo.NetworkPlacement);
        return this;
    }

    public AppLovinMediationAdActionParams WithError(ProviderError error)
    {
        SetError(error.Code, error.ToString());
        return this;
    }
}
