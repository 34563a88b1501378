namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// What a joint does of its own accord in a fall, in degrees about its axes from its rest pose: it takes up
/// <paramref name="Brace"/> and circles round that by <paramref name="Flail"/>, starting <paramref name="Phase"/> turns in.
/// </summary>
public readonly record struct Reflex(Vector3 Brace, Vector3 Flail = default, float Phase = 0f)
{
    internal Quaternion At(float turns, float panic)
    {
        (float sin, float cos) = MathF.SinCos((turns + Phase) * MathF.Tau);
        Vector3 angles = (Brace + Flail * new Vector3(sin, cos, cos) * panic) * (Maths.DegreesToRadians / 2f);

        // Swing after twist, as the joint's limits measure them. Swings are small enough to do without their sines.
        (float twistSin, float twistCos) = MathF.SinCos(angles.X);
        return Quaternion.Normalize(new Quaternion(0f, angles.Y, angles.Z, 1f)) * new Quaternion(twistSin, 0f, 0f, twistCos);
    }
}
