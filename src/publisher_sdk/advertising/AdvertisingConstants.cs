namespace OstrelSDK.Module.Advertising;

/// <summary>The reasons for which the SDK itself locks ads.</summary>
public static class AdvertisingConstants
{
    public const string WebViewLockReason = "DisplayWebView";
    public const string ConcentFormLockReason = "DisplayCMP";
}
