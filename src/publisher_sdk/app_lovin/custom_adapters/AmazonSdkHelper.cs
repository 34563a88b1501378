namespace OstrelSDK.Module.AppLovin.AdvertisingPluginSupport.CustomAdapters;

using OstrelSDK.Module.Core;

/// <summary>Reads the version of the pre-bidder's native part. Nothing asks for it.</summary>
public static class AmazonSdkHelper
{
    public const string ClassName = "com.ostrelsdk.prebid.NativeInfo";

    private static string? _apsNativeVersion;

    static AmazonSdkHelper() => Runtime.OnReset(() => _apsNativeVersion = null);

    /// <returns>Null on a platform without one.</returns>
    public static string? GetNativeApsVersion() => _apsNativeVersion ??= NativeClass.Find(ClassName)?.Call<string>("getVersion");
}
