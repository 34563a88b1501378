/*
 * Lets Quenta run unchanged where the collector's native class is not found. Quenta calls it
 * exactly as it calls the native bridge, so no caller has to test for a platform; events and
 * settings are simply discarded.
 */
namespace QuentaSDK;

/// <summary>Drops everything, on a platform that has no collector.</summary>
internal sealed class QuentaDummy : IQuentaPlatform
{
    public void Init(string? instance, string apiKey) { }

    public void EnableLog(string? instance, bool isEnabled) { }

    public void SetTrackingOptions(string? instance, string json) { }

    public void LogEvent(string? instance, string eventName) { }

    public void LogEvent(string? instance, string eventName, string json) { }

    public void LogEvent(string? instance, string eventName, string json, bool outOfSession) { }

    public void SetAbProperties(string? instance, string remoteServiceAbbreviation, string json) { }

    public void ClearAbProperties(string? instance) { }

    public void SetServer(string? instance, string serverName) { }

    public void SetMinTimeBetweenSessionsMillis(string? instance, long milliseconds) { }

    public void SetLibraryName(string? instance, string libraryName) { }

    /// <summary>
    /// The only operation with a result. It repeats the package's version, so both version lines
    /// that Quenta.Init logs show the same number, 1.9.0.
    /// </summary>
    public string GetLibraryVersion(string? instance) => Quenta.PackageVersion;

    public void SetCoppaEnabled(string? instance, bool isEnabled) { }

    public void SetAppsFlyerId(string? instance, string id) { }

    public void ForceSendEvents(string? instance) { }
}
