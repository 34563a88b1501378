/// <summary>Travel round level circles.</summary>
public static class CircleUtility
{
    /// <summary>The point of the circle that lies that many degrees on from the target's bearing.</summary>
    public static Vector3 MakeNextCirclePointWithAngleOffset(Vector3 center, float radius, float angleOffset, Vector3 target) =>
        center + VectorUtility.MakeDirectionFromYaw((target - center).Yaw + angleOffset) * radius;

    /// <summary>The point of the circle a chord of that length on from the target's bearing; at most the opposite point.</summary>
    public static Vector3 MakeNextCirclePointWithDistanceOffset(Vector3 center, float radius, float distanceOffset, Vector3 target)
    {
        float share = radius > 0f ? Maths.Clamp(distanceOffset / (2f * radius), -1f, 1f) : 0f;
        return MakeNextCirclePointWithAngleOffset(center, radius, 2f * MathF.Asin(share) * Maths.RadiansToDegrees, target);
    }

    /// <summary>Half the way round.</summary>
    public static float MakeLength(float radius) => radius * MathF.PI;

    public static float MakeVertexAngle(int vertexCount) => 360f / vertexCount;

    public static int MakeVertexCount(int baseCount, float radius, float lengthPerVertex) =>
        baseCount + (int)(MakeLength(radius) / lengthPerVertex);

    public static float SetClockwise(float value, bool clockwise) => clockwise ? -value : value;
}
