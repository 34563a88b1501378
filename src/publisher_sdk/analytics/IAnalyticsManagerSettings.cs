namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>What the analytics manager starts with.</summary>
public interface IAnalyticsManagerSettings
{
    bool IsTrackingEnabled { get; }

    bool UseLegacyEventSystem { get; }

    /// <summary>Where adapters may put their objects.</summary>
    SceneObject ParentGameObject { get; }

    IReadOnlyList<IAnalytics> Services { get; }
}

/// <summary>Those settings as the module gathers them.</summary>
public sealed record AnalyticsManagerSettings(
    bool IsTrackingEnabled, bool UseLegacyEventSystem, SceneObject ParentGameObject, IReadOnlyList<IAnalytics> Services)
    : IAnalyticsManagerSettings;
