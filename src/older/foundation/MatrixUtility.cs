public static class MatrixUtility
{
    /// <summary>Blends element by element. Despite the name, <paramref name="t"/> is held between 0 and 1.</summary>
    public static Matrix4x4 LerpUnclamped(Matrix4x4 from, Matrix4x4 to, float t) => Matrix4x4.Lerp(from, to, Maths.Clamp01(t));
}
