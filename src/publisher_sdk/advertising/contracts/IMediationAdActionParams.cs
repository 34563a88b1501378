namespace OstrelSDK.Module.Core.Data.ModulesSettings.Advertising.AdActionParams;

/// <summary>The same for an ad that a mediation has found.</summary>
public interface IMediationAdActionParams : IAdActionParams
{
    string? MediationName { get; }

    string? AdFormatName { get; }

    string? AdNetworkName { get; }

    string? CountryCode { get; }

    double Revenue { get; }

    EventData GetImpressionParameters();
}
