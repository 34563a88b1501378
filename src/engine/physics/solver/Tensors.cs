namespace Tarnwick.Engine.Physics;

using Jitter2.LinearMath;

/// <summary>Operations on inertia tensors, held in the upper left of a 4x4 matrix.</summary>
internal static class Tensors
{
    private const int JacobiSweeps = 6;

    /// <summary>Splits a tensor into its moments and the rotation of the axes they act about.</summary>
    public static (Vector3 Moments, Quaternion Axes) Principal(Matrix4x4 tensor)
    {
        Quaternion axes = Quaternion.Identity;
        Matrix4x4 seen = tensor;
        for (int turn = 0; turn < JacobiSweeps * 3; turn++)
        {
            (int axis, int p, int q) = (turn % 3, (turn + 1) % 3, (turn + 2) % 3);
            if (MathF.Abs(seen[p, q]) <= 1e-5f * (seen[p, p] + seen[q, q]))
                continue;

            Vector3 about = Vector3.Zero;
            about[axis] = 1f;
            float angle = MathF.Atan(2f * seen[p, q] / (seen[p, p] - seen[q, q])) / 2f;
            axes = (axes * Quaternion.CreateFromAxisAngle(about, angle)).Normalized;
            seen = MassShare.Turn(tensor, Quaternion.Conjugate(axes));
        }

        return (new Vector3(seen.M11, seen.M22, seen.M33), axes);
    }

    /// <summary>The inverse of a tensor for a body that can only turn about the axes where <paramref name="free"/> is one.</summary>
    public static JSymmetricMatrix Invert(Matrix4x4 tensor, Vector3 free)
    {
        // Scaled to about one first: the determinant of a pebble's tensor is below what a float holds.
        float size = tensor.M11 + tensor.M22 + tensor.M33;
        Matrix4x4 keep = MassShare.Diagonal(free);
        Matrix4x4 reduced = keep * (tensor * (1f / size)) * keep + MassShare.Diagonal(Vector3.One - free);
        reduced.M44 = 1f;
        if (!Matrix4x4.Invert(reduced, out Matrix4x4 inverse))
            return JSymmetricMatrix.Zero;

        inverse = keep * inverse * keep * (1f / size);
        return new JSymmetricMatrix(inverse.M11, inverse.M12, inverse.M13, inverse.M22, inverse.M23, inverse.M33);
    }

    public static Vector3 Apply(in JSymmetricMatrix m, Vector3 v) =>
        new Vector3(m.M11, m.M12, m.M13) * v.X + new Vector3(m.M12, m.M22, m.M23) * v.Y + new Vector3(m.M13, m.M23, m.M33) * v.Z;
}
