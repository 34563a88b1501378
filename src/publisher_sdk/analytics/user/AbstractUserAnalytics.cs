/*
 * Reports a user's start with the data it is given, and measures the time between leaving the app
 * and coming back. SendAppBackground notes the moment, and SendAppForeground uses it up.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;

/// <summary>Base of the providers' user handlers: reports the start, and each return from the background.</summary>
public abstract class AbstractUserAnalytics(IAnalytics analytics) : IAnalyticsUser
{
    protected readonly IAnalytics analytics = analytics;

    /// <summary>
    /// Null until the app has gone to the background, and again after each return.
    /// </summary>
    private DateTime? _backgroundTimestamp;

    protected virtual string UserInfoEventName => UserAnalyticsEventConstants.EventName.ApplicationStart;

    public virtual void SendUserInfo(IUserAnalyticsInfo info, EventData data) => analytics.SendEvent(UserInfoEventName, data, force: true);

    /// <summary>
    /// A second call without a return in between moves the start of the measurement forward.
    /// </summary>
    public virtual void SendAppBackground() => _backgroundTimestamp = OutsideServices.UtcNow;

    public virtual void SendAppForeground()
    {
        // A window's first focus is no return from anywhere.
        if (_backgroundTimestamp is not { } left)
            return;

        // Cleared so that a further call without a new background sends nothing.
        _backgroundTimestamp = null;
        float seconds = (OutsideServices.UtcNow - left).TotalSeconds.RoundToDecimal(2);
        analytics.SendEvent(
            UserAnalyticsEventConstants.EventName.AppForeground,
            new EventMap { [UserAnalyticsEventConstants.ParameterName.TimeInBackground] = seconds });
    }

    /// <summary>
    /// This hook and those below do nothing until a provider overrides them.
    /// </summary>
    public virtual void SendOstrelSdkInited(IOstrelInitInfo initInfo) { }

    public virtual void SendCmpClosed(ICmpInfo info) { }

    public virtual void SendTryShowUpdateCmp(int formNumber) { }
}
