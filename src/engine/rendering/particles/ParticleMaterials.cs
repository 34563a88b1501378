namespace Tarnwick.Engine.Rendering;

/// <summary>The usual looks of particles. All are white: the emitter gives the colour.</summary>
public static class ParticleMaterials
{
    private const int Resolution = 64;

    /// <summary>A billowing puff that takes the scene's light: smoke, dust, mist.</summary>
    public static Material Smoke { get; } = Make("Smoke", Blending.Transparent, isLit: true, Puff);

    /// <summary>A puff that shines by itself and keeps its colour against a bright sky: flames, fireballs.</summary>
    public static Material Fire { get; } = Make("Fire", Blending.Transparent, isLit: false, Puff);

    /// <summary>A soft ball of light.</summary>
    public static Material Glow { get; } = Make("Glow", Blending.Additive, isLit: false, at => Square(1f - Edge(at.Length(), 0f, 1f)));

    /// <summary>A shining dot, meant to be streaked: sparks, embers, tracers.</summary>
    public static Material Spark { get; } = Make("Spark", Blending.Transparent, isLit: false, at => 1f - Edge(at.Length(), 0.4f, 1f));

    /// <summary>A crisp lit dot: blood, water.</summary>
    public static Material Drop { get; } = Make("Drop", Blending.Transparent, isLit: true, at => 1f - Edge(at.Length(), 0.8f, 0.95f));

    /// <summary>An angular lit fragment: splinters, grit, glass.</summary>
    public static Material Chip { get; } = Make("Chip", Blending.Transparent, isLit: true, Shard);

    /// <summary>A spiky star: muzzle and impact flashes.</summary>
    public static Material Flash { get; } = Make("Flash", Blending.Transparent, isLit: false, Star);

    /// <summary>A hoop with a sharp outer edge: shock waves.</summary>
    public static Material Ring { get; } =
        Make("Ring", Blending.Transparent, isLit: false, at => Edge(at.Length(), 0.6f, 0.9f) * (1f - Edge(at.Length(), 0.9f, 0.98f)));

    private static Material Make(string name, Blending blending, bool isLit, Func<Vector2, float> opacity) => new()
    {
        AssetName = name,
        Blending = blending,
        IsLit = isLit,
        Gloss = 0f,
        Texture = Texture.Generate(Resolution, Resolution, uv => new Color(1f, 1f, 1f, opacity(uv * 2f - Vector2.One)), repeats: false),
    };

    private static float Puff(Vector2 at)
    {
        float angle = MathF.Atan2(at.Y, at.X);
        float reach = 0.78f + 0.14f * MathF.Abs(MathF.Sin(angle * 2.5f)) + 0.05f * MathF.Sin(angle * 3f + 1f);
        return 1f - Edge(at.Length(), 0.35f, reach);
    }

    private static float Star(Vector2 at)
    {
        float angle = MathF.Atan2(at.Y, at.X);
        float spike = MathF.Pow(1f - MathF.Abs(MathF.Sin(angle * 3.5f)), 1.6f) * (0.8f + 0.2f * MathF.Sin(angle * 3f));
        return 1f - Edge(at.Length() / (0.38f + 0.6f * spike), 0.55f, 1f);
    }

    private static float Shard(Vector2 at) =>
        1f - Edge(Math.Max(Math.Max(-at.Y * 1.5f, at.X * 1.1f + at.Y * 0.7f), at.Y * 0.35f - at.X * 1.3f), 0.55f, 0.65f);

    private static float Edge(float value, float from, float to)
    {
        float t = Math.Clamp((value - from) / (to - from), 0f, 1f);
        return t * t * (3f - 2f * t);
    }

    private static float Square(float value) => value * value;
}
