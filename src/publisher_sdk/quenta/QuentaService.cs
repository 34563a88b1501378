/*
 * Adapts the SDK's analytics calls to the default instance of the Quenta client.
 * ResolveDependencies must run before Initialize, which reads both settings objects to configure
 * and start the client. Events then arrive through SendEventToService, which passes them to the
 * client, logs them and flushes when asked. The ids of other providers come in through their own
 * setters and end in SendIdIfNeeded, which reports an id only when it differs from the one whose
 * hash was saved.
 */
namespace OstrelSDK.Module.Quenta;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings;

/// <summary>The adapter of the publisher's own client. It starts first, so that it hears of the other providers' starts.</summary>
public sealed class QuentaService : AbstractAnalyticsService, IQuenta, IResolvable
{
    private QuentaSettings _settings = null!;
    private LoggingSettings _loggingSettings = null!;

    public override string ServiceName => "Quenta";

    public override int Priority => 10;

    protected override IEventFilter? EventFilter => AnalyticsFilter.QuentaFilter;

    private static QuentaSDK.Quenta Client => QuentaSDK.Quenta.Instance;

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        _settings = serviceLocator.Require<QuentaSettings>();
        _loggingSettings = serviceLocator.Require<LoggingSettings>();
    }

    public override void Initialize(bool isTrackingEnabled)
    {
        // The server, the log switch and the COPPA flag are handed over before Init, so the client
        // starts with them already set. Init returns nothing, so success is announced once the
        // call comes back, and an exception from it would skip the announcement.
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize Quenta");
        Client.SetServer(_settings.PlatformServerName);
        Client.EnableLog(_loggingSettings.IsExternalSdkInfoLogEnabled);
        Client.SetPrivacyRestrictionCoppa(false);
        Client.Init(_settings.PlatformApiKey);
        InvokeOnServiceInitialized(InitializationStatus.Success);
    }

    public void ForceSendEvents()
    {
        Client.ForceSendEvents();
        Ostrel.Logger.LogInfo($"{ServiceName}: Force Send Events");
    }

    public void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties) =>
        Client.SetAbProperties(remoteServiceAbbreviation, properties);

    public void RemoveAbProperties() => Client.RemoveAbProperties();

    public void SetMinTimeBetweenSessionsMillis(long milliseconds) => Client.SetMinTimeBetweenSessionsMillis(milliseconds);

    public void SetAppsFlyerId(string? id)
    {
        if (id is null)
            return;

        // The client is given the id on every call, even when the event below is held back because
        // the id is unchanged.
        Client.SetAppsFlyerId(id);
        SendIdIfNeeded(id, QuentaConstants.AppsFlyerId);
    }

    public void SetFirebaseId(string? id)
    {
        if (id is not null)
            SendIdIfNeeded(id, QuentaConstants.FirebaseId);
    }

    protected override void SendEventToService(string eventName, EventData? properties, bool force)
    {
        Client.SendEvent(eventName, properties);
        Ostrel.Logger.LogEvent(ServiceName, eventName, properties);
        if (force)
            ForceSendEvents();
    }

    private void SendIdIfNeeded(string id, QuentaConstants.IdReport report)
    {
        if (SaveUtility.IsHashSaved(report.PreferenceKey, id))
            return;

        // The name has to be chosen before SaveHash runs, since it depends on whether an earlier
        // hash exists: a first id A sends FirstEvent, A again sends nothing, and a later B sends
        // ChangeEvent.
        string eventName = SaveUtility.HashExists(report.PreferenceKey) ? report.ChangeEvent : report.FirstEvent;
        SendEvent(eventName, new EventMap { [report.Parameter] = id }, force: true);
        SaveUtility.SaveHash(report.PreferenceKey, id);
    }
}
