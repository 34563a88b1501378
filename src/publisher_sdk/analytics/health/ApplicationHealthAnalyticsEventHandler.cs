/*
 * Connects the watchdog, if one is bound, to the service that reports hangs. The constructor
 * passes on the verbosity level and subscribes to both live reports, while a hang of the previous
 * session is reported only when CheckPreviousSession is called. Without a watchdog both do
 * nothing.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;

/// <summary>Turns the watchdog's reports into events, if there is a watchdog.</summary>
public sealed class ApplicationHealthAnalyticsEventHandler
{
    private readonly IAnrChecker? _anrChecker = Ostrel.ServiceLocator.Resolve<IAnrChecker>();
    private readonly IApplicationHealthAnalyticsService? _service;

    public ApplicationHealthAnalyticsEventHandler()
    {
        if (_anrChecker is null)
            return;

        _service = Ostrel.ServiceLocator.Require<IApplicationHealthAnalyticsService>();
        // Set before subscribing, because the service starts at None and would drop a report that
        // came in first.
        _service.SetAnrCheckerEventVerbosityLevel(_anrChecker.GetEventSettings());
        _anrChecker.OnPossibleAnrDetected += report => _service.LogAnrDetected(PropertiesOf(report));
        _anrChecker.OnFalseAnrDetected += report => _service.LogAnrFalsePositive(PropertiesOf(report));
    }

    public void CheckPreviousSession()
    {
        // A non-null checker means the constructor has also set the service.
        if (_anrChecker is not null && _anrChecker.WasAnrInPreviousSession(out IAnrCheckerData? report))
            _service?.LogAnrPreviousSession(PropertiesOf(report));
    }

    private static EventMap PropertiesOf(IAnrCheckerData report) => new()
    {
        [ApplicationHealthEvents.Parameters.Title] = report.GetTitle(),
        [ApplicationHealthEvents.Parameters.Device] = report.GetDevice(),
        [ApplicationHealthEvents.Parameters.StackTrace] = report.GetStackTrace(),
    };
}
