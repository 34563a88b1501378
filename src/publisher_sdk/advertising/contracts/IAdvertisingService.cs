namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising;

/// <summary>An ad provider's adapter, with one module for each kind of ad that it serves.</summary>
public interface IAdvertisingService : IInitializable
{
    bool IsSupportedByCurrentPlatform { get; }

    string ServiceName { get; }

    string ServiceVersion { get; }

    List<IEventAds> SupportedAdsModules { get; }

    void ValidateIntegration();
}
