namespace Kestrow;

using Tarnwick.Engine.Input;

/// <summary>What the kit reads straight from the devices.</summary>
public static class InputHelper
{
    public static bool InputSupportSplitScreen => true;

    public static bool EscapeWasPresed => Keyboard.WentDown(Key.Escape);

    public static string[] GetGamepadNames() => Pad.Name is { } name ? [name] : [];

    public static void EnableAccelerometer() => Accelerometer.IsOn = true;

    public static void DisableAccelerometer() => Accelerometer.IsOn = false;

    public static Vector3 GetAccelerometerData() => Accelerometer.Reading;

    /// <summary>The nearest finger, or zero when none is down. While the mouse is in use, the mouse.</summary>
    public static Vector2 GetNearestTouchPosition(Vector2 position)
    {
        if (!Devices.IsTouchInUse)
            return Mouse.Position;

        (Vector2 nearest, float least) = (Vector2.Zero, float.MaxValue);
        for (int i = 0; i < Touchscreen.Touches.Count; i++)
        {
            TouchPoint touch = Touchscreen.Touches[i];
            float distance = Vector2.DistanceSquared(touch.Position, position);
            if (!touch.HasEnded && distance < least)
                (nearest, least) = (touch.Position, distance);
        }

        return nearest;
    }
}
