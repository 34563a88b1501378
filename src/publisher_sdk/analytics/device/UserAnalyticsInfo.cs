namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;
using OstrelSDK.Module.PrivacyPolicy;
using Tarnwick.Providers;
using Tarnwick.Providers.Consent;

/// <summary>Joins what the host knows about the device with what only the platform can tell.</summary>
public sealed class UserAnalyticsInfo : IUserAnalyticsInfo
{
    private readonly INativeUserData _nativeUserData =
        NativeClass.Find(AndroidUserData.ClassName) is { } native ? new AndroidUserData(native) : new EditorWrapperUserData();

    public string Model => Hardware.Model;

    public float BatteryLevel => Hardware.BatteryLevel;

    public string BatteryStatus => Hardware.BatteryStatus;

    public bool IsRooted => Native.IsRooted;

    public bool IsEmulator => Native.IsEmulator;

    public string GpuName => Hardware.GraphicsName;

    public string GpuVendor => Hardware.GraphicsVendor;

    public string GraphicsApi => Hardware.GraphicsApi;

    public bool IsGpuMultithreaded => Hardware.IsGraphicsMultithreaded;

    public int GpuMegabytes => Hardware.GraphicsMegabytes;

    public string CpuNameSource => Native.CpuNameSource;

    public string CpuName => Native.CpuName;

    public string CpuType => Hardware.ProcessorType;

    public string CpuVendor => Native.CpuVendor;

    public int CpuCores => Hardware.ProcessorCount;

    public int MaxCpuFrequency => Native.MaxCpuFrequency;

    public int MinCpuFrequency => Native.MinCpuFrequency;

    public ulong RamFreeSizeOnStartup => Native.FreeRamOnStartup;

    public int RamTotalMegabytes => Hardware.MemoryMegabytes;

    public ScreenOrientation Orientation => OutsideServices.Current.Device.Orientation;

    public float Dpi => Hardware.DotsPerInch;

    public int ScreenWidth => (int)Host.ScreenSize.X;

    public int ScreenHeight => (int)Host.ScreenSize.Y;

    public float Brightness => Hardware.Brightness;

    public long MainStorageFreeSize => Native.MainStorageFreeSize;

    public long MainStorageTotalSize => Native.MainStorageTotalSize;

    public long ExtendedStorageFreeSize => Native.ExtendedStorageFreeSize;

    public long ExtendedStorageTotalSize => Native.ExtendedStorageTotalSize;

    public string Locale => OutsideServices.Current.Device.Locale;

    public DateTime LocalTime => OutsideServices.UtcNow.ToLocalTime();

    public string ConnectionCarrierName => Native.ConnectionCarrierName;

    public string ConnectionType => OutsideServices.Current.Network.IsReachable ? "ReachableViaLocalAreaNetwork" : "NotReachable";

    public bool IsHeadphonesPlugged => Native.IsHeadphonesPlugged;

    public int? IsGdprZone => Ostrel.ServiceLocator.Resolve<IConsentManager>() is null
        ? null
        : Ostrel.ServiceLocator.Require<AppUtility>().GetCachedIntValue(ConsentKeys.GdprApplies);

    public string EngineVersion => Host.Version;

    public string SdkVersion => Ostrel.SDK_VERSION;

    private static Hardware Hardware => OutsideServices.Current.Device.Hardware;

    private UserData Native => _nativeUserData.Data;

    public void GetUserInfo(Action onDataReceived)
    {
        _nativeUserData.DataAvailable += CallBackOnce;
        _nativeUserData.RequestNativeUserData();

        void CallBackOnce()
        {
            _nativeUserData.DataAvailable -= CallBackOnce;
            onDataReceived();
        }
    }
}
