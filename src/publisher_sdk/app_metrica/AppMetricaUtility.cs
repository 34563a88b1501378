/*
 * Looks up the current provider on each call, logs the request and then flushes its events.
 */
namespace OstrelSDK.Module.AppMetrica;

using OstrelSDK.Module.Core;
using Tarnwick.Providers;

/// <summary>Empties the provider's buffer.</summary>
public static class AppMetricaUtility
{
    public static void ForceSendEvents()
    {
        Ostrel.Logger.LogInfo("AppMetrica ForceSendEvents");
        OutsideServices.Current.Events.Flush();
    }
}
