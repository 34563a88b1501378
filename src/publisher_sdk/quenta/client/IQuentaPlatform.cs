/*
 * Sets the boundary between the Quenta client and the platform. Quenta picks one implementation
 * when an instance is built: the native bridge if the collector's class is found, otherwise one
 * that does nothing. A null instance name stands for the default instance, and callers serialize
 * maps before they reach this interface.
 */
namespace QuentaSDK;

/// <summary>The collector behind the client. Each operation takes the instance's name first, and maps as JSON text.</summary>
public interface IQuentaPlatform
{
    void Init(string? instance, string apiKey);

    void EnableLog(string? instance, bool isEnabled);

    void SetTrackingOptions(string? instance, string json);

    void LogEvent(string? instance, string eventName);

    void LogEvent(string? instance, string eventName, string json);

    void LogEvent(string? instance, string eventName, string json, bool outOfSession);

    void SetAbProperties(string? instance, string remoteServiceAbbreviation, string json);

    void ClearAbProperties(string? instance);

    void SetServer(string? instance, string serverName);

    void SetMinTimeBetweenSessionsMillis(string? instance, long milliseconds);

    void SetLibraryName(string? instance, string libraryName);

    string? GetLibraryVersion(string? instance);

    void SetCoppaEnabled(string? instance, bool isEnabled);

    void SetAppsFlyerId(string? instance, string id);

    void ForceSendEvents(string? instance);
}
