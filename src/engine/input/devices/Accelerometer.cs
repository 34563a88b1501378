namespace Tarnwick.Engine.Input;

/// <summary>The tilt sensor of a hand-held host. It reads zero while it is off, and on a host that has none.</summary>
public static class Accelerometer
{
    public static bool IsOn { get; set; }

    /// <summary>In g, with x towards the right edge of the screen. The host writes it.</summary>
    public static Vector3 Reading { get => IsOn ? field : Vector3.Zero; set; }

    internal static void Reset() => (IsOn, Reading) = (false, Vector3.Zero);
}
