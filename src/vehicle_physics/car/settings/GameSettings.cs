namespace Kestrow;

public enum MeasurementSystem { KM, Mile }

/// <summary>What holds for all of the kit's vehicles.</summary>
public sealed class GameSettings : Asset
{
    public static bool IsMobilePlatform => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS() || B.GameSettings.ImitatesMobile;

    /// <summary>Makes a desktop count as a phone, for trying the on-screen controls with the mouse.</summary>
    public bool ImitatesMobile { get; set; }

    public MeasurementSystem EnumMeasurementSystem { get; set; }

    /// <summary>The layer of the boxes by which computer drivers see other vehicles.</summary>
    public Layer LayerForAiDetection { get; init; } = new(Layers.Intangible);

    /// <summary>The templates that the kit's own game offers.</summary>
    public List<VehicleController> AvailableVehicles => field ??= BuildVehicles();

    internal Func<List<VehicleController>> BuildVehicles { private get; init; } = static () => [];
}
