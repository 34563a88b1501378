namespace Tarnwick.Engine.Physics;

/// <summary>
/// How the mass of a uniform solid is laid out. <paramref name="Spread"/> is the mean of x xᵀ about the centre: unlike an
/// inertia tensor it scales, turns and adds in the obvious way.
/// </summary>
internal readonly record struct MassShare(float Volume, Vector3 Center, Matrix4x4 Spread)
{
    /// <summary>The inertia tensor of one kilogram, about the centre.</summary>
    public Matrix4x4 Inertia => Diagonal(new Vector3(Spread.M11 + Spread.M22 + Spread.M33)) - Spread;

    public static MassShare OfBox(Vector3 half) => new(8f * half.X * half.Y * half.Z, Vector3.Zero, Diagonal(half * half / 3f));

    public static MassShare OfCapsule(Vector3 halfLine, float radius)
    {
        float half = halfLine.Length();
        float square = radius * radius;
        float tube = MathF.PI * square * 2f * half;
        float caps = MathF.PI * square * radius * 4f / 3f;
        float across = (tube * square / 4f + caps * square / 5f) / (tube + caps);
        float along = (tube * half * half / 3f + caps * (half * half + half * radius * 3f / 4f + square / 5f)) / (tube + caps);
        return new MassShare(tube + caps, Vector3.Zero, Diagonal(new Vector3(across) + halfLine.Normalized * (along - across)));
    }

    public static MassShare OfTetrahedron(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Vector3 center = (a + b + c + d) / 4f;
        float volume = MathF.Abs(Vector3.Dot(b - a, Vector3.Cross(c - a, d - a))) / 6f;
        return new MassShare(volume, center, (Outer(a - center) + Outer(b - center) + Outer(c - center) + Outer(d - center)) * 0.05f);
    }

    public static MassShare operator +(MassShare a, MassShare b)
    {
        float volume = a.Volume + b.Volume;
        if (volume <= 0f)
            return a;

        float shareOfA = a.Volume / volume;
        float shareOfB = b.Volume / volume;
        Matrix4x4 spread = a.Spread * shareOfA + b.Spread * shareOfB + Outer(a.Center - b.Center) * (shareOfA * shareOfB);
        return new MassShare(volume, a.Center * shareOfA + b.Center * shareOfB, spread);
    }

    public static Matrix4x4 Diagonal(Vector3 values) => new() { M11 = values.X, M22 = values.Y, M33 = values.Z };

    /// <summary>A symmetric tensor, seen from a frame in which its own axes are turned by <paramref name="rotation"/>.</summary>
    public static Matrix4x4 Turn(Matrix4x4 tensor, Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        return Matrix4x4.Transpose(axes) * tensor * axes;
    }

    public MassShare Scaled(Vector3 scale) =>
        new(Volume * MathF.Abs(scale.X * scale.Y * scale.Z), Center * scale, Diagonal(scale) * Spread * Diagonal(scale));

    public MassShare Placed(Vector3 offset, Quaternion rotation) => new(Volume, offset + rotation * Center, Turn(Spread, rotation));

    private static Matrix4x4 Outer(Vector3 v) =>
        new(v.X * v.X, v.X * v.Y, v.X * v.Z, 0f, v.Y * v.X, v.Y * v.Y, v.Y * v.Z, 0f, v.Z * v.X, v.Z * v.Y, v.Z * v.Z, 0f, 0f, 0f, 0f, 0f);
}
