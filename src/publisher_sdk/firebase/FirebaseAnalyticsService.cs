/*
 * Prepares the provider and then reports events to it with parameters of a few fixed types.
 * Initialize begins the preparation, and FinishStart ends it by setting the log level, raising
 * OnFirebaseDependenciesReady and reporting the outcome. ResolveDependencies has to run before
 * Initialize, since these steps use the dispatcher and the logging settings. The consent answer
 * read at the start decides only how a failed id request is logged.
 */
namespace OstrelSDK.Module.Firebase;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;
using Tarnwick.Providers.Consent;

/// <summary>Reports events with typed parameters, and hands out the installation's analytics id.</summary>
public sealed class FirebaseAnalyticsService : AbstractAnalyticsService, IFirebaseAnalytics, IResolvable
{
    private readonly ITypedEventReporter _reporter = OutsideServices.Current.TypedEvents;
    private MainThreadDispatcher _mainThreadDispatcher = null!;
    private LoggingSettings _loggingSettings = null!;
    private bool _isStoreAndAccessDeviceInfoAllowed;

    /// <summary>
    /// A static event keeps its handlers for as long as the type lives, so the reset drops them
    /// rather than carry them over.
    /// </summary>
    static FirebaseAnalyticsService() => Runtime.OnReset(() => OnFirebaseDependenciesReady = null);

    public static event Action? OnFirebaseDependenciesReady;

    public override string ServiceName => FirebaseConstants.ServiceName;

    protected override IEventFilter? EventFilter => AnalyticsFilter.FirebaseAnalyticsFilter;

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        _mainThreadDispatcher = serviceLocator.Require<MainThreadDispatcher>();
        _loggingSettings = serviceLocator.Require<LoggingSettings>();
    }

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize Firebase");
        _isStoreAndAccessDeviceInfoAllowed = GetIsStoreAndAccessDeviceInfoAllowed();
        // Queued, so that FinishStart and the handlers it calls run where the dispatcher runs
        // them, whichever thread the provider calls back on.
        _reporter.Prepare(error => _mainThreadDispatcher.Enqueue(() => FinishStart(error)));
    }

    /// <summary>
    /// A failure does not run the callback and is only logged: as an error with the provider's
    /// details if storage was allowed, else as a plain warning.
    /// </summary>
    public void GetAnalyticsInstanceIdAsync(Action<string>? callback) => _reporter.RequestInstanceId(id => callback?.Invoke(id), error =>
    {
        string message = $"Failed to get analytics instance id. Store and access info allowed: {_isStoreAndAccessDeviceInfoAllowed}";
        if (_isStoreAndAccessDeviceInfoAllowed)
            Ostrel.Logger.LogError($"{message} {error}");
        else
            Ostrel.Logger.LogWarning(message);
    });

    protected override void SendEventToService(string eventName, EventData? properties, bool force)
    {
        // Null and empty properties both go out as null, not as an empty list.
        _reporter.Report(eventName, properties is { Count: > 0 } ? [.. properties.Select(ToParameter)] : null);
        Ostrel.Logger.LogEvent(ServiceName, eventName, properties);
    }

    /// <summary>
    /// An int 5 becomes a long 5, and long and double pass unchanged; everything else, float and
    /// bool included, becomes text.
    /// </summary>
    private static KeyValuePair<string, object> ToParameter(KeyValuePair<string, object?> property) =>
        new(property.Key, property.Value switch
        {
            long or double => property.Value,
            int number => (long)number,
            _ => ValueUtility.TextOf(property.Value),
        });

    /// <summary>
    /// Answers true when AppUtility is missing, the stored GDPR flag is 0, the consent text is
    /// empty or it cannot be parsed; false needs a text that parses and does not allow storage.
    /// </summary>
    private static bool GetIsStoreAndAccessDeviceInfoAllowed()
    {
        if (Ostrel.ServiceLocator.Resolve<AppUtility>() is not { } stored || stored.GetCachedIntValue(ConsentKeys.GdprApplies) == 0)
            return true;

        string consent = stored.GetCachedStringValue(ConsentKeys.ConsentString);
        try
        {
            return consent.Length == 0 || ConsentString.AllowsStorage(consent);
        }
        catch (FormatException error)
        {
            Ostrel.Logger.LogError($"Failed to parse tcf string: {consent}");
            Log.Exception(error);
            return true;
        }
    }

    private void FinishStart(ProviderError? error)
    {
        if (error is not null)
        {
            Ostrel.Logger.LogError($"Could not resolve all Firebase dependencies: {error}");
            InvokeOnServiceInitialized(InitializationStatus.Failed);
            return;
        }

        // The order matters to listeners: the log level is set and the ready event raised before
        // Success is reported.
        ApplyLogLevel();
        OnFirebaseDependenciesReady?.Invoke();
        InvokeOnServiceInitialized(InitializationStatus.Success);
    }

    private void ApplyLogLevel()
    {
        LogSeverity? threshold = _loggingSettings.CurrentLogLevel switch
        {
            LogLevel.Info => LogSeverity.Info,
            LogLevel.Warning => LogSeverity.Warning,
            LogLevel.Error => LogSeverity.Error,
            _ => null,
        };

        // Any other level leaves the provider's threshold as it was.
        if (threshold is null)
            Ostrel.Logger.LogError("Unsupported LogLevel");
        else
            _reporter.SetLogThreshold(threshold.Value);
    }
}
