namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings;
using OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>An ad for another of the publisher's games.</summary>
public interface ICrossPromoAdActionParams : IAdActionParams
{
    CrossPromoAdType CrossPromoAdType { get; }

    string MediationName { get; }

    string CreativeName { get; }

    string AppName { get; }

    string CampaignName { get; }

    /// <summary>The promoted game's id in the store.</summary>
    string PlatformAppId { get; }

    string SourceType { get; }

    int Retry { get; }

    int Timeout { get; }
}
