/*
 * Passes each progress call to the registered handlers through a HandlerSet. Level calls also
 * raise OnAnyEventSent once the handlers are done, while screen calls do not. The last completed
 * level is cached in memory and written to Preferences, and handlers read it back through
 * IAnalyticsGameService to tell new levels from replays. The legacy flag stays false until
 * ResolveDependencies has run.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;

/// <summary>Fans progress out to the providers, and remembers the last level that was reported complete.</summary>
public sealed class AnalyticsGameService : IAnalyticsGameService, IResolvable
{
    public const string CurrentNotifiedLevelCompletePrefsKey = "CurrentNotifiedLevelCompleteKey";

    private readonly HandlerSet<IAnalyticsGame> _analyticsGame;
    /// <summary>
    /// Null means not read yet, which keeps that state apart from a level of 0.
    /// </summary>
    private int? _currentNotifiedLevelCompleteValue;

    public AnalyticsGameService() => _analyticsGame = new(this);

    public event Action? OnAnyEventSent;

    public bool IsLegacyEventSystemEnabled { get; private set; }

    public int LastNotifiedLevelCompleteValue
    {
        // The first read loads the stored level and keeps it; later reads stay in memory, so a
        // change made to the preference elsewhere is not seen.
        get => _currentNotifiedLevelCompleteValue ??= Preferences.GetInt(CurrentNotifiedLevelCompletePrefsKey);
        private set
        {
            _currentNotifiedLevelCompleteValue = value;
            Preferences.SetInt(CurrentNotifiedLevelCompletePrefsKey, value);
        }
    }

    /// <summary>
    /// The pattern also fails on null, so the flag is false when no settings are bound.
    /// </summary>
    public void ResolveDependencies(IServiceLocator serviceLocator) =>
        IsLegacyEventSystemEnabled = serviceLocator.Resolve<IAnalyticsManagerSettings>() is { UseLegacyEventSystem: true };

    public void AddAnalyticsGame(IAnalyticsGame handler) => _analyticsGame.Add(handler);

    public void NotifyLevelStart(int level, string? levelId = null, EventData? data = null) =>
        TellOfLevel(handler => handler.NotifyLevelStart(level, levelId, data));

    public void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null) =>
        TellOfLevel(handler => handler.NotifyLevelContinue(level, levelId, data));

    public void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null)
    {
        // Stored afterwards, so that every handler compares with the level before.
        TellOfLevel(handler => handler.NotifyLevelCompleted(level, levelId, completed, data));
        // A lost level leaves the value alone. The value is the last level won, not the highest:
        // winning 4 after 9 stores 4.
        if (completed)
            LastNotifiedLevelCompleteValue = level;
    }

    public void SendScreenShow(string screenName, int? levelNumber = null, EventData? data = null) =>
        _analyticsGame.Tell(handler => handler.SendScreenShow(screenName, levelNumber, data));

    public void SendScreenAction(string screenName, string screenActionName, int? levelNumber = null, EventData? data = null) =>
        _analyticsGame.Tell(handler => handler.SendScreenAction(screenName, screenActionName, levelNumber, data));

    private void TellOfLevel(Action<IAnalyticsGame> report)
    {
        _analyticsGame.Tell(report);
        // Raised whether or not a handler turned the call into an event.
        OnAnyEventSent?.Invoke();
    }
}
