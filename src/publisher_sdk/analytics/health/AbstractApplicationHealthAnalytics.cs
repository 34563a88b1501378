/*
 * Maps each of the three hang reports to its event name and sends it with the caller's data
 * through the given IAnalytics. It does no filtering by verbosity, which
 * ApplicationHealthAnalyticsService does before it calls a handler.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the providers' hang handlers.</summary>
public abstract class AbstractApplicationHealthAnalytics(IAnalytics analytics) : IApplicationHealthAnalytics
{
    protected readonly IAnalytics analytics = analytics;

    public virtual void LogAnrDetected(EventData data) => analytics.SendEvent(ApplicationHealthEvents.Events.Detected, data);

    public virtual void LogAnrFalsePositive(EventData data) => analytics.SendEvent(ApplicationHealthEvents.Events.FalsePositive, data);

    public virtual void LogAnrPreviousSession(EventData data) => analytics.SendEvent(ApplicationHealthEvents.Events.PreviousSession, data);
}
