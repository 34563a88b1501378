/*
 * Adapts the common analytics base to the AppMetrica event reporter. ResolveDependencies must run
 * before Initialize, which takes the key and the log switch from the settings fetched there.
 * Events then reach SendEventToService, which turns the properties into JSON, reports them and
 * flushes if asked.
 */
namespace OstrelSDK.Module.AppMetrica;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Reports events by name, with their properties as JSON text.</summary>
public sealed class AppMetricaAnalyticsService : AbstractAnalyticsService, IAppMetricaAnalytics, IResolvable
{
    private readonly IEventReporter _reporter = OutsideServices.Current.Events;
    private AppMetricaSettings _appMetricaSettings = null!;
    private LoggingSettings _loggingSettings = null!;

    public override string ServiceName => AppMetricaConstants.ServiceName;

    protected override IEventFilter? EventFilter => AnalyticsFilter.AppMetricaAnalyticsFilter;

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        _appMetricaSettings = serviceLocator.Require<AppMetricaSettings>();
        _loggingSettings = serviceLocator.Require<LoggingSettings>();
    }

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize AppMetrica");
        _reporter.Start(_appMetricaSettings.ApiKey, _loggingSettings.IsExternalSdkInfoLogEnabled);
        // Signalled as soon as Start returns; an exception from Start would prevent it.
        InvokeOnServiceInitialized(InitializationStatus.Success);
    }

    protected override void SendEventToService(string eventName, EventData? properties, bool force)
    {
        // Null and empty properties both give null, so such an event is reported by its name
        // alone.
        string? json = properties is { Count: > 0 } ? JsonUtility.Serialize(properties) : null;
        _reporter.Report(eventName, json);
        Ostrel.Logger.LogEvent(ServiceName, eventName, json);
        // The flush has to follow Report, or the forced event would miss it.
        if (force)
            AppMetricaUtility.ForceSendEvents();
    }
}
