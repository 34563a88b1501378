namespace Kestrow;

public enum MeasurementSystem { KM, Mile }

/// <summary>What holds for all of the kit's vehicles.</summary>
public sealed class GameSettings : Asset
{
    public static bool IsMobilePlatform => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS();

    public MeasurementSystem EnumMeasurementSystem { get; set; }

    /// <summary>The layer of the boxes by which computer drivers see other vehicles.</summary>
    public Layer LayerForAiDetection { get; init; } = new(Layers.VehicleOutline);

    /// <summary>The templates that the kit's own game offers.</summary>
    public List<VehicleController> AvailableVehicles { get; init; } = [];
}
