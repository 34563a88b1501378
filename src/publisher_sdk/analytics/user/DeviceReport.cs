/*
 * Builds one flat map of properties from the player's device info. Of creates a new map and passes
 * it through the group methods, which write their keys straight into it. The group methods up to
 * storage take just the part interface they read, while the last two need the whole info. Facts
 * that may be unknown are left out rather than sent with a filler value, so a reader of the map
 * must expect missing keys.
 */
namespace OstrelSDK.Module.Analytics;

using System.Globalization;
using OstrelSDK.Module.Core;

/// <summary>The device's facts as the properties of the start event. Numbers go as invariant text.</summary>
internal static class DeviceReport
{
    public static EventMap Of(IUserAnalyticsInfo info)
    {
        var report = new EventMap();
        AddDevice(report, info);
        AddGraphics(report, info);
        AddProcessor(report, info);
        AddMemory(report, info);
        AddScreen(report, info);
        AddStorage(report, info);
        AddSurroundings(report, info);
        AddSoftware(report, info);
        return report;
    }

    private static void AddDevice(EventMap report, IUserAnalyticsDeviceInfo device)
    {
        report["model"] = device.Model;
        report["battery_level"] = device.BatteryLevel.ToStringInvariant(2);
        report["battery_status"] = device.BatteryStatus;
        // The two flags go in as they are, unlike gpu_is_multithreaded below, which is turned into
        // the text "True" or "False".
        report["is_rooted"] = device.IsRooted;
        report["is_emulator"] = device.IsEmulator;
    }

    private static void AddGraphics(EventMap report, IUserAnalyticsGpuInfo gpu)
    {
        report["gpu_name"] = gpu.GpuName;
        report["gpu_vendor"] = gpu.GpuVendor;
        report["graphics_api"] = gpu.GraphicsApi;
        report["gpu_is_multithreaded"] = $"{gpu.IsGpuMultithreaded}";
        report["gpu_size"] = $"{gpu.GpuMegabytes}";
    }

    private static void AddProcessor(EventMap report, IUserAnalyticsCpuInfo cpu)
    {
        // An empty or null source name leaves cpu_info out, while the other processor facts are
        // still reported.
        if (!string.IsNullOrEmpty(cpu.CpuNameSource))
            report["cpu_info"] = cpu.CpuNameSource;

        report["cpu_name"] = cpu.CpuName;
        report["cpu_type"] = cpu.CpuType;
        report["cpu_vendor"] = cpu.CpuVendor;
        report["cpu_cores"] = $"{cpu.CpuCores}";
        // A frequency of 0 or less is treated as unknown and its key is omitted. With a maximum of
        // 2400 and a minimum of 0, only cpu_frequency_max is sent, as "2400".
        if (cpu.MaxCpuFrequency > 0)
            report["cpu_frequency_max"] = $"{cpu.MaxCpuFrequency}";

        if (cpu.MinCpuFrequency > 0)
            report["cpu_frequency_min"] = $"{cpu.MinCpuFrequency}";
    }

    private static void AddMemory(EventMap report, IUserAnalyticsRamInfo ram)
    {
        report["ram_free"] = $"{ram.RamFreeSizeOnStartup}";
        report["ram_total"] = $"{ram.RamTotalMegabytes}";
    }

    private static void AddScreen(EventMap report, IUserAnalyticsScreenInfo screen)
    {
        report["screen_orientation"] = EnumerationsUtility.GetName(screen.Orientation);
        report["dpi"] = screen.Dpi.ToStringInvariant(0);
        report["screen_width"] = $"{screen.ScreenWidth}";
        report["screen_height"] = $"{screen.ScreenHeight}";
        report["brightness"] = screen.Brightness.ToStringInvariant(2);
    }

    private static void AddStorage(EventMap report, IUserAnalyticsStorageInfo storage)
    {
        report["storage_main_free"] = $"{storage.MainStorageFreeSize}";
        report["storage_main_total"] = $"{storage.MainStorageTotalSize}";
        report["storage_sd_free"] = $"{storage.ExtendedStorageFreeSize}";
        report["storage_sd_total"] = $"{storage.ExtendedStorageTotalSize}";
    }

    private static void AddSurroundings(EventMap report, IUserAnalyticsInfo info)
    {
        report["locale"] = info.Locale;
        // The separators are quoted in the format and the culture is invariant, so the device's
        // language can't alter the text. Hours run to 23, so five past two in the afternoon ends
        // in 14:05:00. The text carries no time zone.
        report["time"] = info.LocalTime.ToString(AnalyticsUserService.DateTimeFormat, CultureInfo.InvariantCulture);
        report["conn_carrier"] = info.ConnectionCarrierName;
        report["conn_type"] = info.ConnectionType;
        report["headphones_plugged"] = info.IsHeadphonesPlugged;
        // The pattern tests for null, not for true: a known false is reported as false, and only
        // an unknown zone leaves the key out.
        if (info.IsGdprZone is { } zone)
            report["is_gdpr_zone"] = zone;
    }

    private static void AddSoftware(EventMap report, IUserAnalyticsInfo info)
    {
        report["engine_version"] = info.EngineVersion;
        report["sdk_version"] = info.SdkVersion;
        // Volume and mute are read from SoundUtility at the moment the report is built, not from
        // the info object that supplies the other facts.
        report[AdAnalyticsEvents.Parameters.DeviceVolume] = SoundUtility.Volume.ToStringInvariant(2);
        report[AdAnalyticsEvents.Parameters.DeviceIsMuted] = SoundUtility.IsMuted;
    }
}
