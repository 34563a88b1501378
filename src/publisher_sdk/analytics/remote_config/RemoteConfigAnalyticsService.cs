/*
 * Passes each report on remote configuration to the handlers added through AddAnalytics. It
 * implements the same interface as they do, so callers report once, as if to a single handler. It
 * builds no events itself; names and properties are the handlers' concern.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Analytics.Abstraction;

/// <summary>Fans the remote configuration's reports out to the providers.</summary>
public sealed class RemoteConfigAnalyticsService : IRemoteConfigAnalyticsService
{
    private readonly HandlerSet<IRemoteConfigAnalytics> _handlers;

    /// <summary>
    /// The set is given the service itself, which a field initializer could not do.
    /// </summary>
    public RemoteConfigAnalyticsService() => _handlers = new(this);

    public void AddAnalytics(IRemoteConfigAnalytics handler) => _handlers.Add(handler);

    /// <summary>
    /// The lambda runs for the handlers in the set, here and in the methods below, and gets the
    /// caller's arguments unchanged.
    /// </summary>
    public void SendFilterTestEvent(string serviceName) => _handlers.Tell(handler => handler.SendFilterTestEvent(serviceName));

    public void SendRemotesRequested(string serviceName) => _handlers.Tell(handler => handler.SendRemotesRequested(serviceName));

    public void SendRemotesResponse(string serviceName, EventData keyValues) =>
        _handlers.Tell(handler => handler.SendRemotesResponse(serviceName, keyValues));

    public void SendRemotesResponseError(string serviceName, string errorMessage) =>
        _handlers.Tell(handler => handler.SendRemotesResponseError(serviceName, errorMessage));

    public void SendRemotesUpdate(string serviceName, EventData values) =>
        _handlers.Tell(handler => handler.SendRemotesUpdate(serviceName, values));

    public void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties) =>
        _handlers.Tell(handler => handler.SetAbProperties(remoteServiceAbbreviation, properties));
}
