/*
 * Connects the SDK's analytics to the provider's progress reporter. ResolveDependencies has to run
 * before Initialize, which creates the provider's scene object, starts the reporter and announces
 * success. After that, SendGameEvent and SendAdEvent pass levels and ads to the reporter and write
 * them to the log.
 */
namespace OstrelSDK.Module.GameAnalytics;

using OstrelSDK.Module.Analytics;
using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Starts the progress provider and reports levels and ads to it. It refuses events of any other shape.</summary>
public sealed class GameAnalyticsService : AbstractAnalyticsService, IGameAnalytics, IResolvable
{
    private readonly IProgressReporter _reporter = OutsideServices.Current.Progress;
    private IServiceLocator _serviceLocator = null!;
    private LoggingSettings _loggingSettings = null!;

    public override string ServiceName => GameAnalyticsConstants.ServiceName;

    protected override IEventFilter? EventFilter => AnalyticsFilter.GameAnalyticsFilter;

    /// <summary>
    /// Initialize reads both fields, and they are null until this has run.
    /// </summary>
    public void ResolveDependencies(IServiceLocator serviceLocator) =>
        (_serviceLocator, _loggingSettings) = (serviceLocator, serviceLocator.Require<LoggingSettings>());

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize GameAnalytics");
        SceneObject parent = _serviceLocator.Require<IAnalyticsManagerSettings>().ParentGameObject;
        // ServiceName doubles as the resource name here, so changing the constant also changes
        // which resource is loaded.
        ResourcesUtility.LoadAndInstantiate<SceneObject>(ServiceName, parent.Transform);
        _reporter.Start(_loggingSettings.IsExternalSdkInfoLogEnabled);
        _reporter.FollowAdRevenue();
        // Announced last, so an exception in any step above leaves the service without a reported
        // success.
        InvokeOnServiceInitialized(InitializationStatus.Success);
    }

    /// <summary>
    /// Goes directly to SendEventToService, which logs an error whatever the name, properties or
    /// force, so nothing sent this way reaches _reporter.
    /// </summary>
    public override void SendEvent(string eventName, EventData? properties = null, bool force = false) =>
        SendEventToService(eventName, properties, force);

    public void SendGameEvent(ProgressStatus status, string progression01, EventData? properties)
    {
        _reporter.ReportProgress(status, progression01, properties);
        // A started level 7 is logged as "Start - level7".
        Ostrel.Logger.LogEvent(ServiceName, $"{status} - {progression01}", properties);
    }

    public void SendAdEvent(AdStep action, AdKind type, string? sdkName, string? placement, EventData? properties)
    {
        _reporter.ReportAd(action, type, sdkName, placement, properties);
        // The properties go to the reporter but are left out of this log line.
        Ostrel.Logger.LogEvent(ServiceName, $"{action} {type} {sdkName} {placement}");
    }

    protected override void SendEventToService(string eventName, EventData? properties, bool force) =>
        Ostrel.Logger.LogError("GameAnalytics event sending not supported");
}
