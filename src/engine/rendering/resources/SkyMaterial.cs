namespace Tarnwick.Engine.Rendering;

/// <summary>A sky, with the light that it sheds. The defaults are a clear summer day.</summary>
public sealed class SkyMaterial : Material
{
    public static SkyMaterial Day { get; } = new() { AssetName = "Day" };

    public Color Zenith { get; set; } = new(0.22f, 0.52f, 0.93f);

    /// <summary>Also the colour that fog fades to.</summary>
    public Color Horizon { get; set; } = new(0.78f, 0.89f, 0.98f);

    /// <summary>What is seen below the haze where there is no ground.</summary>
    public Color Nadir { get; set; } = new(0.62f, 0.73f, 0.84f);

    public Color CloudColor { get; set; } = Color.White;

    /// <summary>From 0, none, to 1, overcast.</summary>
    public float CloudCover { get; set; } = 0.4f;

    /// <summary>From 0, none, to 1, a clear night.</summary>
    public float Stars { get; set; }

    /// <summary>The light on surfaces that face up, before the sun's.</summary>
    public Color AmbientAbove { get; set; } = new(0.66f, 0.72f, 0.84f);

    /// <summary>The light on surfaces that face down.</summary>
    public Color AmbientBelow { get; set; } = new(0.62f, 0.59f, 0.55f);
}
