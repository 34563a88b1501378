/// <summary>Guards divisions. Nothing uses it.</summary>
public static class FloatUtility
{
    private const float AlmostZero = 0.0001f;

    /// <summary>The value, made safe to divide by.</summary>
    public static float ValueOrNotZero(float value) => Maths.AreClose(value, 0f) ? AlmostZero * Maths.Sign(value) : value;
}
