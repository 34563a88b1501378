using Tarnwick.Engine.Input;

/// <summary>Yaw (x) and pitch (y) in degrees, for the controllers that read the mouse themselves.</summary>
public static class MouseLook
{
    private const int ShooterFrameRate = 120;

    private static readonly Vector2 RightAngle = new(90f);

    public static Vector2 Delta(float sensitivity) => new Vector2(InputAxes.Read("Mouse X"), -InputAxes.Read("Mouse Y")) * sensitivity;

    /// <param name="limit">How far either way; a right angle unless given.</param>
    public static Vector2 Turned(Vector2 angles, Vector2 delta, Vector2? limit = null) =>
        Vector2.Clamp(angles + delta, -(limit ?? RightAngle), limit ?? RightAngle);

    public static Quaternion Rotation(Vector2 angles) => Quaternion.FromAngles(angles.Y, angles.X, 0f);

    /// <summary>Takes the cursor, and asks for enough frames to aim by.</summary>
    public static void Capture() => (Host.TargetFrameRate, Cursor.IsCaptureWanted) = (ShooterFrameRate, true);

    public static void Release() => Cursor.IsCaptureWanted = false;
}
