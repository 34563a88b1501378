/*
 * Translates each platform operation into a call by name on the collector's native class. The
 * class handle is found by Quenta, which builds this object only when the lookup succeeds, so
 * plugin is not null here. The instance name goes first in every call and the values follow
 * unchanged. Method names are plain strings that the compiler cannot check, so a renamed native
 * method has to be changed here by hand.
 */
namespace QuentaSDK;

using OstrelSDK.Module.Core;
using Tarnwick.Providers.Analytics;

/// <summary>Calls the collector's native class through the bridge.</summary>
internal sealed class QuentaAndroid(NativeClass plugin) : IQuentaPlatform
{
    public const string ClassName = LocalCollector.ClassName;

    /// <summary>The class that knows the running activity and application, on a platform that has such things.</summary>
    public const string PlayerClassName = "com.tarnwick.Player";

    public void Init(string? instance, string apiKey)
    {
        // The player class may be absent. Then player is null, both lookups below yield null, and
        // the collector is still called with null in place of the activity and the application.
        var player = NativeClass.Find(PlayerClassName);
        plugin.Call("init", instance, player?.Call<object>("currentActivity"), apiKey);
        // Comes after init, and turns on the collector's own foreground tracking for the same
        // instance.
        plugin.Call("enableForegroundTracking", instance, player?.Call<object>("getApplication"));
    }

    public void EnableLog(string? instance, bool isEnabled) => plugin.Call("setDebug", instance, isEnabled);

    public void SetTrackingOptions(string? instance, string json) => plugin.Call("setTrackingOptions", instance, json);

    /// <summary>
    /// The three overloads share one native name and differ only in the arguments that follow the
    /// instance name.
    /// </summary>
    public void LogEvent(string? instance, string eventName) => plugin.Call("logEvent", instance, eventName);

    public void LogEvent(string? instance, string eventName, string json) => plugin.Call("logEvent", instance, eventName, json);

    public void LogEvent(string? instance, string eventName, string json, bool outOfSession) =>
        plugin.Call("logEvent", instance, eventName, json, outOfSession);

    public void SetAbProperties(string? instance, string remoteServiceAbbreviation, string json) =>
        plugin.Call("setAbProperties", instance, remoteServiceAbbreviation, json);

    public void ClearAbProperties(string? instance) => plugin.Call("clearAbProperties", instance);

    public void SetServer(string? instance, string serverName) => plugin.Call("setServer", instance, serverName);

    public void SetMinTimeBetweenSessionsMillis(string? instance, long milliseconds) =>
        plugin.Call("setMinTimeBetweenSessionsMillis", instance, milliseconds);

    public void SetLibraryName(string? instance, string libraryName) => plugin.Call("setLibraryName", instance, libraryName);

    public string? GetLibraryVersion(string? instance) => plugin.Call<string>("getLibraryVersion", instance);

    /// <summary>
    /// The native side has two methods without a flag, so the boolean picks the method name instead
    /// of being passed on.
    /// </summary>
    public void SetCoppaEnabled(string? instance, bool isEnabled) =>
        plugin.Call(isEnabled ? "enableCoppaControl" : "disableCoppaControl", instance);

    public void SetAppsFlyerId(string? instance, string id) => plugin.Call("setAppsFlyerId", instance, id);

    public void ForceSendEvents(string? instance) => plugin.Call("forceSendEvents", instance);
}
