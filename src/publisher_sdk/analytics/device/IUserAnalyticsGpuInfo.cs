namespace OstrelSDK.Module.Analytics;

/// <summary>The graphics hardware.</summary>
public interface IUserAnalyticsGpuInfo
{
    string GpuName { get; }

    string GpuVendor { get; }

    string GraphicsApi { get; }

    bool IsGpuMultithreaded { get; }

    int GpuMegabytes { get; }
}
