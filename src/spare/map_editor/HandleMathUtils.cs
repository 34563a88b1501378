namespace SceneGizmo;

/// <summary>The geometry of dragging.</summary>
public static class HandleMathUtils
{
    public const float PRECISION_THRESHOLD = 0.001f;

    /// <summary>How far along the ray it comes nearest to the other's line. Parallel rays give 0.</summary>
    public static float ClosestPointOnRay(Ray ray, Ray other)
    {
        float alignment = Vector3.Dot(ray.Direction, other.Direction);
        float divisor = alignment * alignment - 1f;
        if (MathF.Abs(divisor) < PRECISION_THRESHOLD)
            return 0f;

        Vector3 gap = ray.Origin - other.Origin;
        return (Vector3.Dot(ray.Direction, gap) - alignment * Vector3.Dot(other.Direction, gap)) / divisor;
    }

    /// <summary>The nearest multiple of the step. A step of 0 changes nothing.</summary>
    internal static float Snap(float value, float step) => step == 0f ? value : step * MathF.Round(value / step);

    internal static Vector3 Snap(Vector3 value, Vector3 steps) =>
        new(Snap(value.X, steps.X), Snap(value.Y, steps.Y), Snap(value.Z, steps.Z));
}
