namespace OstrelSDK.Module.Analytics;

/// <summary>The processor.</summary>
public interface IUserAnalyticsCpuInfo
{
    string CpuNameSource { get; }

    string CpuName { get; }

    string CpuType { get; }

    string CpuVendor { get; }

    int CpuCores { get; }

    int MaxCpuFrequency { get; }

    int MinCpuFrequency { get; }
}
