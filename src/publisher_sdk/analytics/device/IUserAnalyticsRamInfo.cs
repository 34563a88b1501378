namespace OstrelSDK.Module.Analytics;

/// <summary>The memory.</summary>
public interface IUserAnalyticsRamInfo
{
    ulong RamFreeSizeOnStartup { get; }

    int RamTotalMegabytes { get; }
}
