namespace Tarnwick.Engine;

/// <summary>Smooth, repeatable noise.</summary>
public static class Noise
{
    /// <summary>Gradient noise from 0 to 1 with about one bump per unit.</summary>
    public static float Perlin(float x, float y)
    {
        int cellX = Maths.FloorToInt(x), cellY = Maths.FloorToInt(y);
        x -= cellX;
        y -= cellY;
        float near = float.Lerp(Ramp(cellX, cellY, x, y), Ramp(cellX + 1, cellY, x - 1f, y), Fade(x));
        float far = float.Lerp(Ramp(cellX, cellY + 1, x, y - 1f), Ramp(cellX + 1, cellY + 1, x - 1f, y - 1f), Fade(x));
        return Maths.Clamp01(0.5f + float.Lerp(near, far, Fade(y)) * MathF.Sqrt(0.5f));
    }

    /// <summary>A value from 0 to 1 that depends only on the two numbers.</summary>
    public static float Hash(int x, int y)
    {
        uint hash = (uint)x * 0x9E3779B1u ^ ((uint)y * 0x85EBCA77u + 0x165667B1u);
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        hash = (hash ^ hash >> 12) * 0x297A2D39u;
        return (hash >> 8) / (float)(1 << 24);
    }

    private static float Ramp(int cellX, int cellY, float x, float y)
    {
        (float sine, float cosine) = MathF.SinCos(Hash(cellX, cellY) * MathF.Tau);
        return x * cosine + y * sine;
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6f - 15f) + 10f);
}
