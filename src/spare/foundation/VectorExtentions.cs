/// <summary>Small sums on vectors. Nothing uses it.</summary>
public static class VectorExtentions
{
    public static Vector3 ZeroHeight(this Vector3 v) => v.Horizontal;

    public static Vector3 Invert(this Vector3 v) => Vector3.One / v;

    /// <summary>How far along the way from one point to another a third lies, from 0 to 1 between them and beyond that outside.</summary>
    public static float InverseLerp(Vector3 from, Vector3 to, Vector3 value) =>
        Vector3.Dot(value - from, to - from) / Vector3.DistanceSquared(from, to);

    /// <summary>Follows a moving target exponentially, and does not judder when frames are uneven.</summary>
    public static Vector3 SuperSmoothLerp(Vector3 current, Vector3 previousTarget, Vector3 target, float time, float speed)
    {
        float k = time * speed;
        if (k <= 0f)
            return current;

        Vector3 lag = (target - previousTarget) / k;
        return target - lag + (current - previousTarget + lag) * MathF.Exp(-k);
    }
}
