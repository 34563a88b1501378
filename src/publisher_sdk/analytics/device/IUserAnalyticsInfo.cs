namespace OstrelSDK.Module.Analytics;

/// <summary>Everything that the start event says about the device.</summary>
public interface IUserAnalyticsInfo
    : IUserAnalyticsDeviceInfo, IUserAnalyticsGpuInfo, IUserAnalyticsCpuInfo, IUserAnalyticsRamInfo, IUserAnalyticsScreenInfo,
    IUserAnalyticsStorageInfo, IUserAnalyticsLocaleInfo, IUserAnalyticsConnectionInfo, IUserAnalyticsCustomInfo,
    IEditorVersionInfo, ISdkInfo
{
    /// <summary>Gathers the facts and calls back once, perhaps on another thread.</summary>
    void GetUserInfo(Action onDataReceived);
}
