/*
 * Describes what a remote-configuration request can lead to, implemented by both the providers'
 * handlers and the service that passes the reports on.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>Takes what becomes of the requests for remote values.</summary>
public interface IRemoteConfigAnalytics
{
    void SendFilterTestEvent(string serviceName);

    void SendRemotesRequested(string serviceName);

    void SendRemotesResponse(string serviceName, EventData keyValues);

    void SendRemotesResponseError(string serviceName, string errorMessage);

    void SendRemotesUpdate(string serviceName, EventData values);

    /// <summary>
    /// Unlike the others, this need not lead to an event: the base handler ignores it.
    /// </summary>
    void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties);
}
