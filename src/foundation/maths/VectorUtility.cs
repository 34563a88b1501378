using Tarnwick.Engine.Physics;

/// <summary>Headings and distances. Yaw runs from +Z towards +X, and here pitch is positive upward.</summary>
public static class VectorUtility
{
    public static readonly Vector3 FarPosition = new(888888888888f);

    public static Vector2 MapXZToXY2(Vector3 v) => v.XZ;

    public static Vector3 MapXYToXZ3(Vector2 v, float y = 0f) => new(v.X, y, v.Y);

    public static Vector3 ZeroY(Vector3 v) => v.Horizontal;

    public static Vector3 ZeroXZ(Vector3 v) => new(0f, v.Y, 0f);

    /// <summary>From -180 up to, but not including, 180.</summary>
    public static float NormalizeAngle(float angle) => angle - MathF.Floor((angle + 180f) / 360f) * 360f;

    public static float MakeYawAngle(Vector3 v) => v.Yaw;

    /// <summary>The signed turn from one direction to another.</summary>
    public static float MakeYawAngle(Vector3 a, Vector3 b) => NormalizeAngle(b.Yaw - a.Yaw);

    public static float MakeYawAngleAbs(Vector3 a, Vector3 b) => MathF.Abs(MakeYawAngle(a, b));

    public static float MakePitchAngle(Vector3 v) => MathF.Asin(Maths.Clamp(v.Normalized.Y, -1f, 1f)) * Maths.RadiansToDegrees;

    public static float MakePitchAngle(Vector3 a, Vector3 b) => MakePitchAngle(b) - MakePitchAngle(a);

    public static float MakePitchAngleAbs(Vector3 v) => MathF.Abs(MakePitchAngle(v));

    public static Vector3 MakeDirectionFromPitchYaw(float pitch, float yaw) => Quaternion.FromAngles(-pitch, yaw, 0f) * Vector3.Forward;

    public static Vector3 MakeDirectionFromPitch(float pitch) => MakeDirectionFromPitchYaw(pitch, 0f);

    public static Vector3 MakeDirectionFromYaw(float yaw) => MakeDirectionFromPitchYaw(0f, yaw);

    /// <summary>Keeps the length and the heading, and replaces the elevation.</summary>
    public static Vector3 ApplyPitch(Vector3 v, float pitch)
    {
        (float sine, float cosine) = MathF.SinCos(pitch * Maths.DegreesToRadians);
        return v.Length() * (v.Normalized.Horizontal * cosine + Vector3.Up * sine).Normalized;
    }

    public static float MakeDistanceXZ(Vector3 a, Vector3 b) => Vector2.Distance(a.XZ, b.XZ);

    public static float MakeDistanceY(Vector3 a, Vector3 b) => MathF.Abs(b.Y - a.Y);

    public static float MakeSignedDistanceY(Vector3 a, Vector3 b) => b.Y - a.Y;

    public static float MakeDistanceProjectOnPlane(Vector3 a, Vector3 b, Vector3 planeNormal) =>
        (b - a).ProjectedOnPlane(planeNormal).Length();

    /// <summary>Forward when the two points are the same.</summary>
    public static Vector3 MakeDirection(Vector3 a, Vector3 b) =>
        (b - a).LengthSquared() < float.Epsilon ? Vector3.Forward : (b - a).Normalized;

    public static float MakeVolume(Vector3 size) => size.X * size.Y * size.Z;

    /// <summary>How to launch a projectile so that gravity brings it down on the target.</summary>
    public static Ballistics MakeBallistics(Vector3 start, Vector3 target, float projectileSpeed)
    {
        float gravity = MathF.Abs(PhysicsWorld.Gravity.Y);
        Vector3 way = target - start;
        float range = way.XZ.Length();
        float speedSquared = projectileSpeed * projectileSpeed;
        float discriminant = speedSquared * speedSquared - gravity * (gravity * range * range + 2f * way.Y * speedSquared);
        if (discriminant < 0f)
            return new Ballistics(false, way.Yaw, 0f, 0f);

        // In this form a target straight above or below gives a vertical shot instead of a division by zero.
        float Pitch(float root) => MathF.Atan2(speedSquared + root, gravity * range) * Maths.RadiansToDegrees;
        return new Ballistics(true, way.Yaw, Pitch(-MathF.Sqrt(discriminant)), Pitch(MathF.Sqrt(discriminant)));
    }
}
