/*
 * Holds the settings asset's name, which Ostrel quotes when that asset is not registered, and
 * three service names.
 */
namespace OstrelSDK.Module.Core;

/// <summary>Names shared by the SDK's modules.</summary>
public static class OstrelConstants
{
    public const string SettingsAssetName = "OstrelSDKSettings";
    public const string IronSourceServiceName = "IronSource";
    public const string AppLovinServiceName = "AppLovin";
    public const string EditorServiceName = "Editor";
}
