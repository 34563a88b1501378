/*
 * Gives callers one place to register handlers and conversion sources and to trigger reports,
 * which the service then passes to the registered handlers.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>Reports about the player and the device to every provider.</summary>
public interface IAnalyticsUserService
{
    IUserAnalyticsInfo UserAnalyticsInfo { get; }

    void AddAnalyticsUser(IAnalyticsUser handler);

    /// <summary>
    /// Returns before the report is sent if the facts are delivered later, because sending happens
    /// in the callback of UserAnalyticsInfo.
    /// </summary>
    void SendUserInfo();

    void SendOstrelSdkInited(IOstrelInitInfo initInfo);

    void SendCmpClosed(ICmpInfo info);

    void SendTryShowUpdateCmp(int formNumber);

    void AddAnalyticsConversion(IAnalyticsConversion handler);

    void RegisterConversionSource(IConversionSource source);
}
