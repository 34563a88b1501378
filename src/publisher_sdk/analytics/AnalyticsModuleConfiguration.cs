/*
 * Binds the user analytics info without lazy creation, then adds the installer that binds and
 * starts the rest of analytics.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;

/// <summary>Enters the analytics module in the start-up.</summary>
public static class AnalyticsModuleConfiguration
{
    public static void Configure()
    {
        Ostrel.ServiceLocator.Bind<IUserAnalyticsInfo>()?.AsSingleton<UserAnalyticsInfo>(lazyInitiate: false);
        Ostrel.ServiceLocator.AddInstaller(new AnalyticsModuleInstaller());
    }
}
