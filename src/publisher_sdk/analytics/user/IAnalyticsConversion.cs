namespace OstrelSDK.Module.Analytics;

/// <summary>One provider's handler of the data on how the game came to be installed.</summary>
public interface IAnalyticsConversion
{
    void SendConversion(string serviceName, EventData data);
}
