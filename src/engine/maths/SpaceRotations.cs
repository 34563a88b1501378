namespace Tarnwick.Engine;

/// <summary>Rotations in degrees. In <c>a * b</c>, b is applied first. Euler angles turn about Z, then X, then Y.</summary>
public static class SpaceRotations
{
    private const float GimbalLockSine = 0.999999f;

    extension(Quaternion)
    {
        public static Vector3 operator *(Quaternion rotation, Vector3 vector) => Vector3.Transform(vector, rotation);

        public static Quaternion FromAngles(float pitch, float yaw, float roll) =>
            Quaternion.CreateFromYawPitchRoll(yaw * Maths.DegreesToRadians, pitch * Maths.DegreesToRadians, roll * Maths.DegreesToRadians);

        public static Quaternion FromAngles(Vector3 angles) => Quaternion.FromAngles(angles.X, angles.Y, angles.Z);

        public static Quaternion Around(Vector3 axis, float degrees) =>
            axis.HasDirection ? Quaternion.CreateFromAxisAngle(axis.Normalized, degrees * Maths.DegreesToRadians) : Quaternion.Identity;

        public static Quaternion Looking(Vector3 forward) => Quaternion.Looking(forward, Vector3.Up);

        /// <summary>Points +Z along <paramref name="forward"/>, with +Y as near to <paramref name="up"/> as it can be.</summary>
        public static Quaternion Looking(Vector3 forward, Vector3 up)
        {
            Vector3 z = forward.Normalized;
            Vector3 x = Vector3.Cross(up.Normalized, z).Normalized;
            if (!x.HasDirection)
                return Quaternion.FromTo(Vector3.Forward, z);

            var y = Vector3.Cross(z, x);
            var axes = new Matrix4x4(x.X, x.Y, x.Z, 0f, y.X, y.Y, y.Z, 0f, z.X, z.Y, z.Z, 0f, 0f, 0f, 0f, 1f);
            return Quaternion.CreateFromRotationMatrix(axes).Normalized;
        }

        /// <summary>The shortest turn that takes one direction to another.</summary>
        public static Quaternion FromTo(Vector3 from, Vector3 to)
        {
            from = from.Normalized;
            to = to.Normalized;
            if (!from.HasDirection || !to.HasDirection)
                return Quaternion.Identity;

            Vector3 halfway = (from + to).Normalized;
            return halfway.HasDirection
                ? new Quaternion(Vector3.Cross(from, halfway), Vector3.Dot(from, halfway)).Normalized
                : new Quaternion(from.Perpendicular, 0f);
        }
    }

    extension(Quaternion rotation)
    {
        /// <summary>The rotation at unit length; a zero quaternion means no rotation.</summary>
        public Quaternion Normalized =>
            rotation.Length() is > Maths.TinyLength and var length ? rotation * (1f / length) : Quaternion.Identity;

        public Quaternion Inverted => Quaternion.Conjugate(rotation);

        public bool AllFinite => float.IsFinite(rotation.LengthSquared());

        /// <summary>Pitch, yaw and roll, each from 0 to 360.</summary>
        public Vector3 Angles
        {
            get
            {
                Vector3 right = rotation * Vector3.Right;
                Vector3 forward = rotation * Vector3.Forward;
                float pitch = MathF.Atan2(-forward.Y, forward.XZ.Length());

                // Looking straight up or down, yaw and roll are the same turn: call all of it yaw.
                return MathF.Abs(forward.Y) > GimbalLockSine
                    ? new Vector3(Wrap(pitch), Wrap(MathF.Atan2(-right.Z, right.X)), 0f)
                    : new Vector3(
                        Wrap(pitch), Wrap(MathF.Atan2(forward.X, forward.Z)), Wrap(MathF.Atan2(right.Y, (rotation * Vector3.Up).Y)));
            }
        }

        /// <summary>The axis and the angle, from 0 to 360, of the turn.</summary>
        public (Vector3 Axis, float Degrees) AxisAndAngle
        {
            get
            {
                var imaginary = new Vector3(rotation.X, rotation.Y, rotation.Z);
                float sine = imaginary.Length();
                return sine > 1e-9f ? (imaginary / sine, 2f * MathF.Atan2(sine, rotation.W) * Maths.RadiansToDegrees) : (Vector3.Right, 0f);
            }
        }
    }

    private static float Wrap(float radians)
    {
        // Rounding noise just below zero should not read as a full turn.
        const float Noise = 1e-4f;
        float degrees = radians * Maths.RadiansToDegrees;
        return degrees < -Noise ? degrees + 360f : MathF.Max(degrees, 0f);
    }
}
