namespace OstrelSDK.Module.AppMetrica;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Marks the adapter that takes the game's own events.</summary>
public interface IAppMetricaAnalytics : IAnalytics;
