namespace Pelloran.Ironrut;

using Tarnwick.Engine.Input;

/// <summary>The pad, as the kit's settings name its controls.</summary>
internal static class PadControls
{
    public static bool IsHeld(PadButton button) => Pad.Read(button) > 0f;

    /// <summary>Whether one of the two axes of the directional pad is pushed to one end.</summary>
    public static bool IsHeld(string axis, int direction) => direction == axis switch
    {
        "Horizontal3" => Pad.Read(PadButton.DpadRight) - Pad.Read(PadButton.DpadLeft),
        "Vertical3" => Pad.Read(PadButton.DpadUp) - Pad.Read(PadButton.DpadDown),
        _ => throw new ArgumentException($"The directional pad has no axis named \"{axis}\".", nameof(axis)),
    };

    /// <summary>What is left to look with when each stick drives with one of its axes. The left bumper lends it to the turret.</summary>
    public static Vector2 SpareAxes() =>
        IsHeld(PadButton.LeftShoulder) ? Vector2.Zero : new Vector2(Pad.Read(PadStick.LeftStick).X, Pad.Read(PadStick.RightStick).Y);
}
