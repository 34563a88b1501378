namespace OstrelSDK.Module.Analytics;

/// <summary>The device facts that only the platform can give.</summary>
public interface INativeUserData
{
    event Action? DataAvailable;

    bool IsDataAvailable { get; }

    /// <summary>The latest answer.</summary>
    UserData Data { get; }

    void RequestNativeUserData();

    bool GetCurrentHeadphonesStatus();

    /// <summary>In bytes.</summary>
    ulong GetCurrentlyAvailableRam();
}
