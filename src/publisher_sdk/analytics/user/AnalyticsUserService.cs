/*
 * Keeps three sets of handlers and forwards facts to them: user handlers, conversion handlers and
 * conversion sources. Calls to the Send methods, the AppState events and the init observer's event
 * end in a Tell on one of the sets. Device facts take a longer way, since SendUserInfo asks
 * UserAnalyticsInfo for them and the callback builds a report on the main thread. Conversion data
 * comes in through a source's event and goes out with that source's name. ResolveDependencies must
 * run before SendUserInfo, because it fills UserAnalyticsInfo.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Fans the device's facts, the application's state, consent and conversion data out to the providers.</summary>
public sealed class AnalyticsUserService : IAnalyticsUserService, IResolvable, IDisposable
{
    public const string DateTimeFormat = "yyyy'-'MM'-'dd HH':'mm':'ss";

    private readonly HandlerSet<IAnalyticsUser> _analyticsUsers;
    private readonly HandlerSet<IAnalyticsConversion> _analyticsConversion;
    private readonly HandlerSet<IConversionSource> _conversionSources;

    public AnalyticsUserService()
    {
        (_analyticsUsers, _analyticsConversion, _conversionSources) = (new(this), new(this), new(this));
        // With no IInitObserver bound, nothing is subscribed here, and SendOstrelSdkInited then
        // runs only when it is called directly.
        Ostrel.ServiceLocator.Resolve<IInitObserver>()?.OnInitDataReady += SendOstrelSdkInited;
    }

    public IUserAnalyticsInfo UserAnalyticsInfo { get; private set; } = null!;

    public void ResolveDependencies(IServiceLocator serviceLocator)
    {
        UserAnalyticsInfo = serviceLocator.Require<IUserAnalyticsInfo>();
        AppState.OnForeground += SendAppForeground;
        AppState.OnBackground += SendAppBackground;
    }

    public void AddAnalyticsUser(IAnalyticsUser handler) => _analyticsUsers.Add(handler);

    public void AddAnalyticsConversion(IAnalyticsConversion handler) => _analyticsConversion.Add(handler);

    public void RegisterConversionSource(IConversionSource source)
    {
        // Only a source that Add accepts as new is subscribed; a second subscription would deliver
        // the same conversion data twice.
        if (_conversionSources.Add(source))
            source.OnConversionDataReceived += OnConversionDataReceived;
    }

    public void SendUserInfo() => UserAnalyticsInfo.GetUserInfo(UserDataReceived);

    public void SendOstrelSdkInited(IOstrelInitInfo initInfo) => _analyticsUsers.Tell(handler => handler.SendOstrelSdkInited(initInfo));

    public void SendCmpClosed(ICmpInfo info) => _analyticsUsers.Tell(handler => handler.SendCmpClosed(info));

    public void SendTryShowUpdateCmp(int formNumber) => _analyticsUsers.Tell(handler => handler.SendTryShowUpdateCmp(formNumber));

    public void Dispose()
    {
        AppState.OnForeground -= SendAppForeground;
        AppState.OnBackground -= SendAppBackground;
        // The sources must be unsubscribed before their set is cleared, since the set is what
        // leads back to them.
        _conversionSources.Tell(source => source.OnConversionDataReceived -= OnConversionDataReceived);
        _analyticsUsers.Clear();
        _analyticsConversion.Clear();
        _conversionSources.Clear();
    }

    // The device's facts may arrive on the platform's thread.
    private void UserDataReceived() => MainThread.Post(() =>
    {
        // The report is built once for all handlers, inside the post, so it reads the facts as
        // they stand when the main thread runs it.
        EventMap data = DeviceReport.Of(UserAnalyticsInfo);
        _analyticsUsers.Tell(handler => handler.SendUserInfo(UserAnalyticsInfo, data));
    });

    private void SendAppForeground() => _analyticsUsers.Tell(handler => handler.SendAppForeground());

    private void SendAppBackground() => _analyticsUsers.Tell(handler => handler.SendAppBackground());

    private void OnConversionDataReceived(IConversionSource source, EventData data) =>
        _analyticsConversion.Tell(handler => handler.SendConversion(source.ServiceName, data));
}
