namespace Kestrow;

/// <summary>The tuning of a gearbox.</summary>
public sealed class GearboxConfig
{
    public float ChangeUpGearTime = 0.3f;
    public float ChangeDownGearTime = 0.2f;
    public bool AutomaticGearBox = true;

    /// <summary>The forward gears.</summary>
    public float[] GearsRatio = [];

    /// <summary>The final drive.</summary>
    public float MainRatio;

    public bool HasRGear = true;
    public float ReversGearRatio;
}
