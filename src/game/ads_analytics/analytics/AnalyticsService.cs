/*
 * Passes events to AppMetrica, the tray and the log. Construct must come before Initialize, which
 * reads the application service, starts the wait for the SDK and subscribes to mod operations.
 * SendNestedEvent turns a tree into a payload and refuses a malformed one; it and the flat events
 * end in Send, where they go out. Events sent before the SDK has started are not kept for later.
 */
namespace CodeBase.Infrastructure.Services;

using OstrelSDK.Module.AppMetrica;
using OstrelSDK.Module.Core;
using Tarnwick.Providers.Mods;

/// <summary>The game's one sender of analytics events. It also describes each event to the testers' events tray.</summary>
public sealed partial class AnalyticsService : ServiceComponent
{
    private const string LogPrefix = "[ANALYTICS SERVICE] ";

    private ApplicationService _applicationService = null!;

    /// <summary>Absent until the publisher's SDK has started: events before that reach only the log and the tray.</summary>
    private AppMetricaAnalyticsService? _appMetrica;

    public event Action<string, AnalyticsEventType>? OnEventSended;

    public event Action? OnEventsAmountInTrayChanged;

    public bool ShowEventsTray { get; set; }

    public int EventsInTray { get; private set; } = 10;

    public void Construct(ApplicationService applicationService) => _applicationService = applicationService;

    /// <summary>Reports twice: at once, and when the SDK has started.</summary>
    public override void Initialize()
    {
        Log.Info($"{LogPrefix}Start initializing...");
        // Test mode turns the tray on, and outside it a tray that was already on stays on.
        ShowEventsTray |= _applicationService.Test;
        StartRoutine(WaitForSdk());
        ModClient.Current.OperationReported += ReportDownload;
        ReportInitialized();
    }

    public void SetEventsAmountInTray(int amount)
    {
        EventsInTray = amount;
        // The event carries no amount, so listeners must read EventsInTray, which is therefore set
        // first.
        OnEventsAmountInTrayChanged?.Invoke();
    }

    /// <summary>A malformed tree drops the whole event, with an error.</summary>
    public void SendNestedEvent(AnalyticsEventType eventType, string eventName, params AnalyticsEventParam[]? parameters)
    {
        if (!CheckInitialized())
            return;

        if (string.IsNullOrWhiteSpace(eventName))
        {
            Log.Error($"{LogPrefix}AppMetrica event name cannot be null or empty");
            return;
        }

        // An event without parameters is valid and goes out with an empty payload.
        parameters ??= [];
        Dictionary<string, object?> payload = [];
        if (AnalyticsPayload.Fill(payload, parameters) is { } fault)
            Log.Error($"{LogPrefix}Failed to send AppMetrica event '{eventName}': {fault}");
        else
            Send(eventType, eventName, payload, TrayLine.Describe(eventName, parameters), $"AppMetrica event '{eventName}' sent!");
    }

    /// <summary>Sends a window's event whose tree is one chain of keys, outermost first.</summary>
    public void SendUIEvent(string eventName, params ReadOnlySpan<string> keys) =>
        SendNestedEvent(AnalyticsEventType.UI, eventName, AnalyticsEventParam.Chain(keys));

    /// <summary>
    /// The mod client is reached through a static property, so a subscription left behind could
    /// call this component after its end.
    /// </summary>
    protected override void WhenDestroyed() => ModClient.Current.OperationReported -= ReportDownload;

    private void ReportDownload(Mod mod, ModOperation operation, ModOperationPhase phase)
    {
        // Phases without a name here give null and are not sent. A failed download of "Truck"
        // sends mod_download with the keys failed and Truck.
        string? state = phase switch
        {
            ModOperationPhase.Started => "start",
            ModOperationPhase.Completed => "complete",
            ModOperationPhase.Failed => "failed",
            _ => null,
        };
        if (operation == ModOperation.Download && state is not null)
            SendModioModDownloadEvent(state, mod.Name);
    }

    private IEnumerator<Wait> WaitForSdk()
    {
        // The service can be resolved only once the SDK has started, which is checked each frame;
        // until then Send skips AppMetrica.
        while (!Ostrel.IsInitialized)
            yield return Wait.NextFrame;

        _appMetrica = Ostrel.ServiceLocator.Resolve<AppMetricaAnalyticsService>();
        ReportInitialized();
        Log.Info($"{LogPrefix}Analytics service initialized!");
    }

    private bool CheckInitialized()
    {
        if (!IsInitialized)
            Log.Info($"{LogPrefix}You are trying to send event when service is not initialized");
        return IsInitialized;
    }

    private void Send(AnalyticsEventType eventType, string eventName, Dictionary<string, object?> payload, string trayLine, string logLine)
    {
        _appMetrica?.SendEvent(eventName, payload, force: false);
        OnEventSended?.Invoke(trayLine, eventType);
        Log.Info(LogPrefix + logLine);
    }
}
