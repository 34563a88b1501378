namespace Tarnwick.Engine;

/// <summary>The world's directions (+X right, +Y up, +Z forward) and vector operations that are safe at zero.</summary>
public static class SpaceVectors
{
    extension(Vector3)
    {
        public static Vector3 Right => Vector3.UnitX;
        public static Vector3 Left => new(-1f, 0f, 0f);
        public static Vector3 Up => Vector3.UnitY;
        public static Vector3 Down => new(0f, -1f, 0f);
        public static Vector3 Forward => Vector3.UnitZ;
        public static Vector3 Back => new(0f, 0f, -1f);
    }

    extension(Vector3 vector)
    {
        /// <summary>The same direction with length 1, or zero for a vector too short to have one.</summary>
        public Vector3 Normalized => vector.Length() is > Maths.TinyLength and var length ? vector / length : Vector3.Zero;

        public bool HasDirection => vector.LengthSquared() > Maths.TinyLength * Maths.TinyLength;

        public bool AllFinite => float.IsFinite(vector.X) && float.IsFinite(vector.Y) && float.IsFinite(vector.Z);

        /// <summary>The vector without its height.</summary>
        public Vector3 Horizontal => new(vector.X, 0f, vector.Z);

        public Vector2 XY => new(vector.X, vector.Y);

        public Vector2 XZ => new(vector.X, vector.Z);

        public float LargestComponent => MathF.Max(vector.X, MathF.Max(vector.Y, vector.Z));

        /// <summary>The heading in degrees: 0 forward, 90 to the right.</summary>
        public float Yaw => MathF.Atan2(vector.X, vector.Z) * Maths.RadiansToDegrees;

        /// <summary>Some direction at right angles to this one.</summary>
        public Vector3 Perpendicular =>
            Vector3.Cross(vector.Normalized, MathF.Abs(vector.Normalized.X) < 0.9f ? Vector3.UnitX : Vector3.UnitY).Normalized;

        public Vector3 ClampedTo(float maxLength) => vector.Length() is var length && length > maxLength && length > 0f
            ? vector * (maxLength / length)
            : vector;

        public Vector3 ProjectedOn(Vector3 direction) => direction.LengthSquared() is > float.Epsilon and var square
            ? direction * (Vector3.Dot(vector, direction) / square)
            : Vector3.Zero;

        public Vector3 ProjectedOnPlane(Vector3 normal) => vector - vector.ProjectedOn(normal);

        /// <summary>Divides axis by axis; an axis divided by zero becomes zero.</summary>
        public Vector3 DividedBy(Vector3 divisor) =>
            new(Divide(vector.X, divisor.X), Divide(vector.Y, divisor.Y), Divide(vector.Z, divisor.Z));
    }

    extension(Vector2 vector)
    {
        public Vector2 Normalized => vector.Length() is > Maths.TinyLength and var length ? vector / length : Vector2.Zero;

        public bool HasDirection => vector.LengthSquared() > Maths.TinyLength * Maths.TinyLength;

        public Vector2 ClampedTo(float maxLength) => new Vector3(vector, 0f).ClampedTo(maxLength).XY;
    }

    private static float Divide(float value, float divisor) => MathF.Abs(divisor) > 1e-9f ? value / divisor : 0f;
}
