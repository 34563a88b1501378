/*
 * Sends the data of a conversion as one forced event, together with the name of the service that
 * supplied it.
 */
namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the providers' conversion handlers.</summary>
public abstract class AbstractAnalyticsConversion(IAnalytics analytics) : IAnalyticsConversion
{
    protected readonly IAnalytics analytics = analytics;

    protected virtual string ConversionEventName => UserAnalyticsEventConstants.EventName.ConversionInfo;

    protected virtual string ServiceParameter => UserAnalyticsEventConstants.ParameterName.Service;

    /// <summary>
    /// The service name is in the map before the data is added with overwrite off, so an equal key
    /// in the data cannot replace it.
    /// </summary>
    public virtual void SendConversion(string serviceName, EventData data) =>
        analytics.SendEvent(
            ConversionEventName, ValueUtility.Add(new EventMap { [ServiceParameter] = serviceName }, data, overwrite: false), true);
}
