namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using Tarnwick.Providers.Analytics;

/// <summary>The adapter that takes events of two fixed shapes.</summary>
public interface IGameAnalytics : IAnalytics
{
    void SendGameEvent(ProgressStatus status, string progression01, EventData? properties);

    void SendAdEvent(AdStep action, AdKind type, string? sdkName, string? placement, EventData? properties);
}
