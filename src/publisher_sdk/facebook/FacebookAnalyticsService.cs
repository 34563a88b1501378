/*
 * Starts the provider, and reports the outcome only from the callback handed to that start.
 * FinishStart sets the data limits and both advertiser flags before it reports the activation, so
 * that these choices are in place by then. Events are not passed on: both send methods end in an
 * error entry in the log.
 */
namespace OstrelSDK.Module.Facebook;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using Tarnwick.Providers;
using Tarnwick.Providers.Analytics;

/// <summary>Starts the social provider so that it counts the game's activations. It takes no events.</summary>
public sealed class FacebookAnalyticsService : AbstractAnalyticsService, IFacebookAnalytics
{
    private readonly ISocialReporter _reporter = OutsideServices.Current.Social;

    public override string ServiceName => "Facebook";

    protected override IEventFilter? EventFilter => AnalyticsFilter.FacebookAnalyticsFilter;

    public override void Initialize(bool isTrackingEnabled)
    {
        base.Initialize(isTrackingEnabled);
        Ostrel.Logger.LogInfo("Initialize Facebook");
        _reporter.Start(() => FinishStart(isTrackingEnabled));
    }

    public override void SendEvent(string eventName, EventData? properties = null, bool force = false) =>
        SendEventToService(eventName, properties, force);

    /// <summary>
    /// One choice sets two provider switches; FinishStart calls this with the value that Initialize
    /// was given.
    /// </summary>
    public void SetFBAdvertiserTracking(bool isEnabled)
    {
        _reporter.AllowAdvertiserTracking(isEnabled);
        _reporter.AllowAdvertiserIdCollection(isEnabled);
    }

    protected override void SendEventToService(string eventName, EventData? properties, bool force) =>
        Ostrel.Logger.LogError("Facebook Analytics event sending not supported");

    private void FinishStart(bool isTrackingEnabled)
    {
        Ostrel.Logger.LogInfo("Enable Facebook Core LDU");
        _reporter.LimitDataUse(FacebookSDKConstants.Limits);
        SetFBAdvertiserTracking(isTrackingEnabled);
        if (_reporter.IsStarted)
            _reporter.ReportActivation();
        else
            Ostrel.Logger.LogError("Facebook SDK is not initialized");

        // A start that failed also ends here, with Failed, so whoever waits for the outcome is
        // told in both cases.
        InvokeOnServiceInitialized(_reporter.IsStarted ? InitializationStatus.Success : InitializationStatus.Failed);
    }
}
