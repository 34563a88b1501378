namespace OstrelSDK.Module.Core.Data.ModulesSettings.Analytics.Interfaces;

/// <summary>The adapter of one analytics provider.</summary>
public interface IAnalytics
{
    string ServiceName { get; }

    /// <param name="eventName">Lower case, with underscores.</param>
    /// <param name="properties">Texts, numbers, booleans and nested maps.</param>
    /// <param name="force">Asks the provider to send its buffer right after this event.</param>
    void SendEvent(string eventName, EventData? properties = null, bool force = false);
}
