/*
 * Carries one set of device, storage, memory and locale readings as plain mutable fields; strings
 * start empty, numbers at zero and flags at false, so a reading nobody filled in looks like a real
 * empty one.
 */
namespace OstrelSDK.Module.Analytics;

/// <summary>One answer of the platform about the device.</summary>
public sealed class UserData
{
    public string BrandName = "";
    public string ManufacturerName = "";
    public string ApiVersion = "";
    public bool IsRooted;
    public bool IsEmulator;
    public string CpuName = "";
    public string CpuNameSource = "";
    public string CpuVendor = "";
    public int MinCpuFrequency;
    public int MaxCpuFrequency;
    public long MainStorageFreeSize;
    public long MainStorageTotalSize;
    public long ExtendedStorageFreeSize;
    public long ExtendedStorageTotalSize;
    public ulong FreeRamOnStartup;
    public string ConnectionCarrierName = "";
    public string TimeZoneId = "";
    public bool IsHeadphonesPlugged;
}
