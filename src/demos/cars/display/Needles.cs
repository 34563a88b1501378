namespace Kestrow;

/// <summary>What the dials on screen and in the car share.</summary>
internal static class Needles
{
    /// <summary>Angles count anticlockwise.</summary>
    public static void PointNeedle(this Transform needle, float angleAtZero, float angleAtFull, float share) =>
        needle.LocalRotation = Quaternion.Around(Vector3.Forward, Maths.Lerp(angleAtZero, angleAtFull, share));
}
