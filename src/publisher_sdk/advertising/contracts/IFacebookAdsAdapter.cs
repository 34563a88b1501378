namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdaptersSupport;

/// <summary>A mediated network that must be started before the mediation.</summary>
public interface IFacebookAdsAdapter
{
    void Initialize();

    void SetDataProcessingOptions();
}
