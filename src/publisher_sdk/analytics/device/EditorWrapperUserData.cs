namespace OstrelSDK.Module.Analytics;

using Tarnwick.Providers;

/// <summary>A desktop's answer: at once, and mostly placeholders.</summary>
public sealed class EditorWrapperUserData : INativeUserData
{
    private const string Placeholder = "Desktop";

    public event Action? DataAvailable;

    public bool IsDataAvailable => true;

    public UserData Data { get; } = new()
    {
        BrandName = Placeholder,
        ManufacturerName = Placeholder,
        ApiVersion = Placeholder,
        CpuName = Placeholder,
        CpuVendor = Placeholder,
        ConnectionCarrierName = Placeholder,
        MaxCpuFrequency = OutsideServices.Current.Device.Hardware.ProcessorMegahertz,
        TimeZoneId = TimeZoneInfo.Local.Id,
    };

    public void RequestNativeUserData() => DataAvailable?.Invoke();

    public bool GetCurrentHeadphonesStatus() => false;

    public ulong GetCurrentlyAvailableRam() => 0;
}
