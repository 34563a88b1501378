namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>Installs the adapter. It registers no handlers, so the provider gets only the revenue that it follows by itself.</summary>
public sealed class GameAnalyticsInstaller()
    : AbstractAnalyticsInstaller<GameAnalyticsSettings, GameAnalyticsService>(Ostrel.Settings.GameAnalyticsSettings);
