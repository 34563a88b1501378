/*
 * Receives what AnalyticsUserService forwards to each user handler: device facts, changes of
 * application state, SDK start and consent form events.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;

/// <summary>One provider's handler of reports about the player.</summary>
public interface IAnalyticsUser
{
    void SendUserInfo(IUserAnalyticsInfo info, EventData data);

    void SendAppBackground();

    void SendAppForeground();

    void SendOstrelSdkInited(IOstrelInitInfo initInfo);

    void SendCmpClosed(ICmpInfo info);

    void SendTryShowUpdateCmp(int formNumber);
}
