namespace Tarnwick.Engine.Physics;

/// <summary>Tells a real move from the rounding that a pose picks up on its way through a chain of parents.</summary>
internal static class Tolerance
{
    private const float Length = 2e-5f;
    private const float LengthPerMetreFromOrigin = 5e-7f;
    private const float Turn = 1e-5f;
    private const float Scale = 1e-4f;

    public static bool IsSame(Pose a, Pose b) => IsSame(a.Position, b.Position) && IsSame(a.Rotation, b.Rotation);

    public static bool IsSame(Vector3 a, Vector3 b) => Vector3.Distance(a, b) <= Length + LengthPerMetreFromOrigin * b.Length();

    public static bool IsSame(Quaternion a, Quaternion b) => MathF.Min((a - b).LengthSquared(), (a + b).LengthSquared()) <= Turn * Turn;

    public static bool IsSameScale(Vector3 a, Vector3 b) => Vector3.Distance(a, b) <= Scale * b.Length();
}
