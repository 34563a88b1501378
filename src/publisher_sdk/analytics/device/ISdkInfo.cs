namespace OstrelSDK.Module.Analytics;

/// <summary>The SDK's version.</summary>
public interface ISdkInfo
{
    string SdkVersion { get; }
}
