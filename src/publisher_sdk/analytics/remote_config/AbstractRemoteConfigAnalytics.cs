/*
 * Turns the course of a remote-configuration request into analytics events, each naming the
 * service it came from in the "source" property. The methods are virtual, so a provider can
 * replace single reports and keep the others. Reports with a second property go through the
 * private Send.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the providers' remote-configuration handlers.</summary>
public abstract class AbstractRemoteConfigAnalytics(IAnalytics analytics) : IRemoteConfigAnalytics
{
    public const string FilterTestEventName = "test_event";
    public const string RemotesRequestEventName = "remote_config_request";
    public const string RemotesResponseEventName = "remote_config_response";
    public const string RemotesResponseErrorEventName = "remote_config_response_error";
    public const string RemotesUpdateEventName = "remote_config_update";
    public const string SourceParameterName = "source";
    public const string ErrorTypeParameterName = "error_type";
    public const string ParamsParameterName = "config_params";

    protected IAnalytics Analytics { get; } = analytics;

    public virtual void SendFilterTestEvent(string serviceName) =>
        Analytics.SendEvent(FilterTestEventName, new EventMap { [SourceParameterName] = serviceName });

    public virtual void SendRemotesRequested(string serviceName) =>
        Analytics.SendEvent(RemotesRequestEventName, new EventMap { [SourceParameterName] = serviceName });

    /// <summary>
    /// The values travel as one object under "config_params", not as a property for each key.
    /// </summary>
    public virtual void SendRemotesResponse(string serviceName, EventData keyValues) =>
        Send(RemotesResponseEventName, serviceName, ParamsParameterName, keyValues);

    public virtual void SendRemotesResponseError(string serviceName, string errorMessage) =>
        Send(RemotesResponseErrorEventName, serviceName, ErrorTypeParameterName, errorMessage);

    public virtual void SendRemotesUpdate(string serviceName, EventData values) =>
        Send(RemotesUpdateEventName, serviceName, ParamsParameterName, values);

    /// <summary>
    /// Sends nothing by default; a provider that can keep such properties overrides it.
    /// </summary>
    public virtual void SetAbProperties(string remoteServiceAbbreviation, IReadOnlyDictionary<string, string> properties) { }

    /// <summary>
    /// The service name is written first, so a key equal to "source" would replace it.
    /// </summary>
    private void Send(string eventName, string serviceName, string key, object value) =>
        Analytics.SendEvent(eventName, new EventMap { [SourceParameterName] = serviceName, [key] = value });
}
