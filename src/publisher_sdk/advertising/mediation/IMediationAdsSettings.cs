namespace OstrelSDK.Module.Advertising.Implementation.Mediation;

/// <summary>What the ad services start with.</summary>
public interface IMediationAdsSettings
{
    bool IsTrackingEnabled { get; }
}

/// <summary>Those settings as the module gathers them.</summary>
public sealed record MediationAdsSettings(bool IsTrackingEnabled) : IMediationAdsSettings;
