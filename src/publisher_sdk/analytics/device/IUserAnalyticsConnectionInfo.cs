namespace OstrelSDK.Module.Analytics;

/// <summary>The network connection.</summary>
public interface IUserAnalyticsConnectionInfo
{
    string ConnectionCarrierName { get; }

    string ConnectionType { get; }
}
