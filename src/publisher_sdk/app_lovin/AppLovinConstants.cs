/*
 * Holds the adapter name sent with pre-bid reports and the keys under which
 * AppLovinMediationAdActionParams stores an impression's values. Changing a key changes what
 * receivers of the impression data must look for.
 */
namespace OstrelSDK.Module.AppLovin;

/// <summary>Names that this module reports under.</summary>
public static class AppLovinConstants
{
    public const string AmazonAdapterName = "Amazon Ad Marketplace";

    public static class ImpressionParameters
    {
        public const string AdUnitId = "adUnitId";
        public const string AdFormat = "adFormat";
        public const string NetworkName = "networkName";
        public const string Placement = "placement";
        public const string Revenue = "revenue";
        public const string CountryCode = "countryCode";
        public const string NetworkPlacement = "networkPlacement";
    }
}
