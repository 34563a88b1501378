namespace OstrelSDK.Module.Analytics.Abstraction;

using OstrelSDK.Module.Analytics.Filtering;
using OstrelSDK.Module.Core;
using OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>Base of the provider adapters: refuses nameless and filtered events, and hands on the rest.</summary>
public abstract class AbstractAnalyticsService : AbstractInitializable, IAnalytics
{
    public abstract string ServiceName { get; }

    /// <summary>Null lets everything through.</summary>
    protected abstract IEventFilter? EventFilter { get; }

    public virtual void SendEvent(string eventName, EventData? properties = null, bool force = false)
    {
        if (ShouldSendEvent(eventName))
            SendEventToService(eventName, properties, force);
    }

    protected abstract void SendEventToService(string eventName, EventData? properties, bool force);

    protected virtual bool ShouldSendEvent(string eventName)
    {
        if (string.IsNullOrWhiteSpace(eventName))
        {
            Ostrel.Logger.LogError($"{ServiceName} : has empty event name");
            return false;
        }

        if (EventFilter?.CanSendEvent(eventName) != false)
            return true;

        Ostrel.Logger.LogInfo($"{ServiceName} : {eventName} was blocked by filter");
        return false;
    }
}
