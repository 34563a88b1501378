/*
 * Decides whether a level start or end becomes an event, and under which name, and sends it
 * through the given IAnalytics. Subclasses supply the names, the step and the highest level;
 * IsShouldNotify applies the last two unless the module has an override set. A completion is also
 * compared with the last completed level held by the game service, so the service must store the
 * new level only after its handlers have run. Continue and screen calls do nothing unless
 * overridden.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the providers' progress handlers: decides which levels are worth an event.</summary>
public abstract class AbstractAnalyticsGame(
    IAnalyticsGameService analyticsGameService, IAnalytics analytics, AnalyticsOverridableModule module)
    : IAnalyticsGame
{
    protected readonly IAnalyticsGameService analyticsGameService = analyticsGameService;
    protected readonly IAnalytics analytics = analytics;

    /// <summary>
    /// Looked up once, at construction; null means no override, which leaves the step and the
    /// maximum in charge.
    /// </summary>
    private readonly HashSet<int>? _levelNotificationOverride = AnalyticsEventsOverrideSettings.For(module)?.GameEventsOverrideHash;

    protected virtual bool IgnoreLastNotifiedLevelCompleteValue => analyticsGameService.IsLegacyEventSystemEnabled;

    protected abstract bool IsSendFailedLevelEventsEnabled { get; }

    protected abstract string LevelStartEventName { get; }

    protected abstract string LevelCompleteEventName { get; }

    protected abstract string LevelFailEventName { get; }

    protected abstract int NotifyEveryNEvent { get; }

    protected abstract int MaxNotifyLevel { get; }

    public virtual void NotifyLevelStart(int level, string? levelId = null, EventData? data = null)
    {
        if (IsShouldNotify(level, MaxNotifyLevel))
            analytics.SendEvent(GetLevelStartEventName(level), data);
    }

    public virtual void NotifyLevelCompleted(int level, string? levelId, bool completed, EventData? data = null)
    {
        // With 7 stored, completing 7 again is not new and 8 is, so replays stay silent unless the
        // subclass or the legacy system ignores the stored level.
        bool isNew = IgnoreLastNotifiedLevelCompleteValue || level > analyticsGameService.LastNotifiedLevelCompleteValue;
        if (IsShouldNotify(level, MaxNotifyLevel) && (completed || IsSendFailedLevelEventsEnabled) && isNew)
            analytics.SendEvent(GetLevelCompleteEventName(level, completed), data);
    }

    public virtual void NotifyLevelContinue(int level, string? levelId = null, EventData? data = null) { }

    public virtual void SendScreenShow(string screenName, int? levelNumber = null, EventData? data = null) { }

    public virtual void SendScreenAction(string screenName, string screenActionName, int? levelNumber = null, EventData? data = null) { }

    protected virtual string GetLevelStartEventName(int level) => LevelStartEventName;

    protected virtual string GetLevelCompleteEventName(int level, bool completed) =>
        !completed && IsSendFailedLevelEventsEnabled ? LevelFailEventName : LevelCompleteEventName;

    /// <summary>
    /// An override set replaces the whole rule, maximum included: with 3 and 40 in it, 40 passes
    /// and 5 does not. Otherwise a step of 5 and a maximum of 20 pass 5 and 20, but not 7 or 25. A
    /// step of 0 is tested first because the remainder would throw on it, and it lets only the
    /// value 0 through.
    /// </summary>
    protected bool IsShouldNotify(int value, int maxValue) =>
        _levelNotificationOverride?.Contains(value) ??
        (value <= maxValue && (NotifyEveryNEvent == 0 ? value == 0 : value % NotifyEveryNEvent == 0));
}
