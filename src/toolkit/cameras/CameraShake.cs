/*
 * Sums the running jolts into one shift and turn of the view. ShakeSource adds a jolt, and
 * CameraDirector applies them all after it has stored the unshaken view, so no shake leaks into a
 * later blend.
 */
namespace Tarnwick.Toolkit.Cameras;

/// <summary>The shakes under way. Each outlives its source, which is often what just blew up.</summary>
internal static class CameraShake
{
    private const float SwingsPerSecond = 13f;
    private const float MaxShift = 0.12f;
    private const float RadiansPerMetre = 0.25f;

    private static readonly List<Jolt> Jolts = [];

    static CameraShake() => Runtime.OnReset(Jolts.Clear);

    public static void Add(Vector3 origin, Vector3 shift, float duration, float range)
    {
        DropFinished();
        // Apply divides by both values, so a jolt with either at zero must not get in.
        if (duration > 0f && range > 0f)
            Jolts.Add(new Jolt(origin, shift, duration, range, Clock.RealTime));
    }

    public static void Apply(ref CameraState view)
    {
        DropFinished();
        Vector3 shift = Vector3.Zero;
        foreach (Jolt jolt in Jolts)
        {
            float age = Clock.RealTime - jolt.StartTime;
            // Fades with age and with distance, and is squared below: halfway through its time and
            // at half its range a jolt has 0.5 * 0.5 = 0.25, so 0.0625 of its shift. Without the
            // floor of 0, squaring would make jolts beyond their range shake the view again.
            float strength = (1f - age / jolt.Duration) * MathF.Max(1f - Vector3.Distance(jolt.Origin, view.Position) / jolt.Range, 0f);
            shift += jolt.Shift * (strength * strength * MathF.Cos(age * SwingsPerSecond * MathF.Tau));
        }

        // However many go off together, the view stays within the gap that it keeps from walls.
        shift = shift.Normalized * MathF.Min(shift.Length(), MaxShift);
        // The capped shift also caps the turn, at 0.12 * 0.25 = 0.03 radians.
        Vector3 turn = shift * RadiansPerMetre;
        view.Position += shift;
        view.Rotation *= Quaternion.CreateFromYawPitchRoll(turn.X, turn.Y, turn.Z);
    }

    private static void DropFinished() => Jolts.RemoveAll(static jolt => Clock.RealTime - jolt.StartTime >= jolt.Duration);

    private readonly record struct Jolt(Vector3 Origin, Vector3 Shift, float Duration, float Range, float StartTime);
}
