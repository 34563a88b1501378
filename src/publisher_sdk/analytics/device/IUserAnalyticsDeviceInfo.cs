namespace OstrelSDK.Module.Analytics;

/// <summary>The device as a whole.</summary>
public interface IUserAnalyticsDeviceInfo
{
    string Model { get; }

    float BatteryLevel { get; }

    string BatteryStatus { get; }

    bool IsRooted { get; }

    bool IsEmulator { get; }
}
