namespace OstrelSDK.Module.Analytics;

/// <summary>Reports the player's progress to every provider.</summary>
public interface IAnalyticsGameService : IAnalyticsGame
{
    /// <summary>A level has started, continued or ended.</summary>
    event Action? OnAnyEventSent;

    bool IsLegacyEventSystemEnabled { get; }

    int LastNotifiedLevelCompleteValue { get; }

    void AddAnalyticsGame(IAnalyticsGame handler);
}
