namespace OstrelSDK.Module.Analytics;

/// <summary>
/// What the phone's device-data class fills in, piece by piece. Its methods carry the names by which that class calls them.
/// </summary>
public sealed class AndroidUserDataProxy
{
    private UserData _data = new();

    public event Action<UserData>? OnUserDataReceived;

    public void setDeviceInfo(string brandName, string manufacturerName, string apiVersion, bool isRooted, bool isEmulator)
    {
        (_data.BrandName, _data.ManufacturerName, _data.ApiVersion) = (brandName, manufacturerName, apiVersion);
        (_data.IsRooted, _data.IsEmulator) = (isRooted, isEmulator);
    }

    public void setCpuInfo(string cpuName, string cpuNameSource, string cpuVendor, int maxCpuFrequency, int minCpuFrequency)
    {
        (_data.CpuName, _data.CpuNameSource, _data.CpuVendor) = (cpuName, cpuNameSource, cpuVendor);
        (_data.MaxCpuFrequency, _data.MinCpuFrequency) = (maxCpuFrequency, minCpuFrequency);
    }

    public void setMemoryInfo(long mainFree, long mainTotal, long extendedFree, long extendedTotal, ulong freeRamOnStartup)
    {
        (_data.MainStorageFreeSize, _data.MainStorageTotalSize) = (mainFree, mainTotal);
        (_data.ExtendedStorageFreeSize, _data.ExtendedStorageTotalSize) = (extendedFree, extendedTotal);
        _data.FreeRamOnStartup = freeRamOnStartup;
    }

    public void setMiscellaneous(string connectionCarrierName, string timeZoneId, bool isHeadphonesPlugged) =>
        (_data.ConnectionCarrierName, _data.TimeZoneId, _data.IsHeadphonesPlugged) =
            (connectionCarrierName, timeZoneId, isHeadphonesPlugged);

    public void sendCompleted()
    {
        UserData filled = _data;
        _data = new UserData();
        OnUserDataReceived?.Invoke(filled);
    }
}
