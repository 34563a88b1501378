/*
 * Keeps the provider's names in one place; both revenue events are sent with the same seven
 * parameter keys, so a change to a key reaches the custom and the standard event alike.
 */
namespace OstrelSDK.Module.Firebase;

/// <summary>The names of this provider's revenue events and of their parameters.</summary>
public static class FirebaseConstants
{
    public const string ServiceName = "Firebase";
    public const string AdImpressionEventName = "ad_impression";
    public const string CustomAdImpressionEventName = "custom_ad_impression";

    public const string AdPlatform = "ad_platform";
    public const string AdFormat = "ad_format";
    public const string AdSource = "ad_source";
    public const string AdUnitName = "ad_unit_name";
    public const string Placement = "placement";
    public const string Currency = "currency";
    public const string Value = "value";
}
