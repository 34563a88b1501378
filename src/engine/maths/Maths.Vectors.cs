/*
 * Carries the scalar helpers of Maths over to vectors and rotations. Turns between directions go
 * through a quaternion, while lengths are blended separately by the scalar overloads. The
 * two-dimensional forms of MoveTowards and SignedAngle lift their input to z = 0 and use the
 * three-dimensional ones.
 */
namespace Tarnwick.Engine;

public static partial class Maths
{
    public static Vector2 Lerp(Vector2 from, Vector2 to, float t) => from + (to - from) * Clamp01(t);

    public static Vector3 Lerp(Vector3 from, Vector3 to, float t) => from + (to - from) * Clamp01(t);

    public static Vector2 LerpUnclamped(Vector2 from, Vector2 to, float t) => from + (to - from) * t;

    public static Vector3 LerpUnclamped(Vector3 from, Vector3 to, float t) => from + (to - from) * t;

    /// <summary>Turns one vector into another along an arc, blending their lengths on the way.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float t)
    {
        // Without two directions there is no arc to follow, so the blend runs straight.
        if (!from.HasDirection || !to.HasDirection)
            return Lerp(from, to, t);

        // Turns the unit vector part of the way, then scales it. From (2, 0, 0) to (0, 4, 0) at
        // 0.5 that is a 45 degree turn and a length of 3.
        return Slerp(Quaternion.Identity, Quaternion.FromTo(from, to), t) * from.Normalized * Lerp(from.Length(), to.Length(), t);
    }

    public static Vector2 MoveTowards(Vector2 current, Vector2 target, float maxDistance) =>
        MoveTowards(new Vector3(current, 0f), new Vector3(target, 0f), maxDistance).XY;

    public static Vector3 MoveTowards(Vector3 current, Vector3 target, float maxDistance)
    {
        Vector3 way = target - current;
        float distance = way.Length();
        // The test for zero matters when maxDistance is negative, which moves away from the
        // target: without it, a point on the target would divide by zero.
        return distance == 0f || distance <= maxDistance ? target : current + way / distance * maxDistance;
    }

    public static Vector3 RotateTowards(Vector3 current, Vector3 target, float maxDegrees, float maxLengthChange = 0f)
    {
        // With the default maxLengthChange of 0, a vector without direction stays as it is.
        if (!current.HasDirection || !target.HasDirection)
            return MoveTowards(current, target, maxLengthChange);

        Quaternion turn = RotateTowards(Quaternion.Identity, Quaternion.FromTo(current, target), maxDegrees);
        return turn * current.Normalized * MoveTowards(current.Length(), target.Length(), maxLengthChange);
    }

    /// <summary>The angle between two directions, from 0 to 180; 0 when either is zero.</summary>
    public static float Angle(Vector3 from, Vector3 to) =>
        MathF.Abs(MathF.Atan2(Vector3.Cross(from, to).Length(), Vector3.Dot(from, to) + 0f)) * RadiansToDegrees;

    public static float Angle(Vector2 from, Vector2 to) => MathF.Abs(SignedAngle(from, to));

    /// <summary>The angle between two directions, negative when the turn goes against <paramref name="axis"/>.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis) =>
        Angle(from, to) * Sign(Vector3.Dot(axis, Vector3.Cross(from, to)));

    /// <summary>The angle between two directions, positive anticlockwise.</summary>
    public static float SignedAngle(Vector2 from, Vector2 to) => SignedAngle(new Vector3(from, 0f), new Vector3(to, 0f), Vector3.UnitZ);

    /// <summary>
    /// The caller keeps velocity between calls, as each step starts from the speed that the last
    /// one left.
    /// </summary>
    public static Vector3 SmoothDamp(
        Vector3 current,
        Vector3 target,
        ref Vector3 velocity,
        float smoothTime,
        float maxSpeed = float.PositiveInfinity,
        float? deltaTime = null)
    {
        float elapsed = deltaTime ?? Clock.DeltaTime;
        smoothTime = MathF.Max(smoothTime, ShortestSmoothTime);
        float stiffness = 2f / smoothTime;
        float decay = MathF.Exp(-stiffness * elapsed);
        // Capping the gap caps the speed, since the spring then pulls towards a point no further
        // off than this.
        Vector3 lag = (current - target).ClampedTo(maxSpeed * smoothTime);
        Vector3 drift = (velocity + stiffness * lag) * elapsed;
        // The exact solution for a critically damped spring, not a small-step estimate. From 0 to
        // 1 at rest, with smoothTime 1 and 0.5 s elapsed, decay is 0.368, next is 0.264 and
        // velocity 0.736.
        Vector3 next = current - lag + (lag + drift) * decay;
        velocity = (velocity - stiffness * drift) * decay;

        // Positive when the step ends beyond the target as seen from the start; it then stops
        // there at rest.
        bool overshot = Vector3.Dot(target - current, next - target) > 0f;
        if (!overshot)
            return next;

        velocity = Vector3.Zero;
        return target;
    }

    public static Quaternion Lerp(Quaternion from, Quaternion to, float t)
    {
        t = Clamp01(t);
        // A quaternion and its negative are the same rotation, so a negative dot flips one to take
        // the shorter way. The blend is shorter than unit length and needs normalizing.
        return (from * (1f - t) + to * (Quaternion.Dot(from, to) < 0f ? -t : t)).Normalized;
    }

    public static Quaternion Slerp(Quaternion from, Quaternion to, float t) => SlerpUnclamped(from, to, Clamp01(t));

#pragma warning disable RS0030 // The one place that wants the unclamped form.
    public static Quaternion SlerpUnclamped(Quaternion from, Quaternion to, float t) => Quaternion.Slerp(from, to, t).Normalized;
#pragma warning restore RS0030

    /// <summary>The angle of the shortest turn between two rotations, from 0 to 180.</summary>
    public static float Angle(Quaternion from, Quaternion to)
    {
        Quaternion turn = from.Inverted * to;
        // The vector part has the length of the half angle's sine and W is its cosine. Dropping
        // W's sign keeps the result within 180.
        return 2f * MathF.Atan2(new Vector3(turn.X, turn.Y, turn.Z).Length(), MathF.Abs(turn.W)) * RadiansToDegrees;
    }

    public static Quaternion RotateTowards(Quaternion current, Quaternion target, float maxDegrees)
    {
        float angle = Angle(current, target);
        // Turns by a share of the whole: 90 degrees apart with a limit of 30 gives 1/3.
        return angle == 0f || angle <= maxDegrees ? target : SlerpUnclamped(current, target, maxDegrees / angle);
    }
}
