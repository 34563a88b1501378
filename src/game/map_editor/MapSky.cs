namespace CodeBase.Gameplay.MapEditor;

using Tarnwick.Engine.Rendering;

/// <summary>A map's sky and its sunlight only ever change together.</summary>
internal static class MapSky
{
    public static void Apply(Material sky, Light sun, Color color, float intensity)
    {
        Atmosphere.Current.Sky = sky as SkyMaterial ?? SkyMaterial.Day;
        (sun.Color, sun.Intensity) = (color, intensity);
    }
}
