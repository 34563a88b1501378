namespace Tarnwick.Engine.Rendering;

/// <summary>What one quality level spends on a picture.</summary>
/// <param name="Samples">Anti-aliasing samples a pixel.</param>
/// <param name="ShadowMaps">Shadow maps, each covering more ground than the last; with none, things have only blob shadows.</param>
/// <param name="ShadowSize">The side of each, in texels.</param>
/// <param name="ShadowDistance">Metres from the camera at which shadows end.</param>
/// <param name="Lamps">Point and spot lights at once.</param>
/// <param name="HasFineShading">Highlights, reflections, soft edges to shadows and smoke, and sharp textures at a slant.</param>
public sealed record DrawingQuality(
    string Name, int Samples, int ShadowMaps, int ShadowSize, float ShadowDistance, int Lamps, bool HasFineShading)
{
    public const int DefaultLevel = 2;

    static DrawingQuality() => Runtime.OnReset(() => Level = DefaultLevel);

    public static IReadOnlyList<DrawingQuality> Levels { get; } =
    [
        new("VeryLow", Samples: 1, ShadowMaps: 0, ShadowSize: 0, ShadowDistance: 0f, Lamps: 2, HasFineShading: false),
        new("Low", Samples: 1, ShadowMaps: 1, ShadowSize: 1024, ShadowDistance: 30f, Lamps: 4, HasFineShading: false),
        new("Medium", Samples: 4, ShadowMaps: 2, ShadowSize: 2048, ShadowDistance: 90f, Lamps: 8, HasFineShading: true),
        new("High", Samples: 8, ShadowMaps: 3, ShadowSize: 2048, ShadowDistance: 220f, Lamps: 8, HasFineShading: true),
    ];

    /// <summary>Kept as it is set; a level that does not exist draws as the nearest one.</summary>
    public static int Level { get; set; } = DefaultLevel;

    public static DrawingQuality Current => Levels[Math.Clamp(Level, 0, Levels.Count - 1)];
}
