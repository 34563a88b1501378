namespace Tarnwick.Engine.Input;

public enum PadButton
{
    ButtonNorth,
    ButtonEast,
    ButtonSouth,
    ButtonWest,
    DpadUp,
    DpadRight,
    DpadDown,
    DpadLeft,
    LeftShoulder,
    RightShoulder,
    LeftTrigger,
    RightTrigger,
    LeftStickPress,
    RightStickPress,
    Select,
    Start,
}

public enum PadStick
{
    LeftStick,
    RightStick,
}

/// <summary>The real game pad, without the on-screen controls that imitate one.</summary>
public static class Pad
{
    /// <summary>What the host calls the pad; none while there is no pad.</summary>
    public static string? Name { get; set; }

    /// <returns>From 0 to 1; only the triggers read anything in between.</returns>
    public static float Read(PadButton button) => ControlTable.Of(button).DeviceValue.X;

    public static Vector2 Read(PadStick stick) => ControlTable.Of(stick).DeviceValue;

    internal static void ReleaseAll()
    {
        for (PadButton button = PadButton.ButtonNorth; button <= PadButton.Start; button++)
            ControlTable.Of(button).SetFromDevice(false);

        ControlTable.Of(PadStick.LeftStick).SetFromDevice(Vector2.Zero);
        ControlTable.Of(PadStick.RightStick).SetFromDevice(Vector2.Zero);
    }
}
