/*
 * Pairs each sky material of the map editor with a descriptor that carries its sunlight. The
 * static properties run Add as the class is initialised, and Add records every pair in Skies.
 * Register then walks Skies and offers each pair to MapMaterials, with one function that returns
 * the sky and another that paints its picture. A new sky needs only another property built with
 * Add.
 */
namespace Tarnwick.Data.Maps;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>The skies of custom maps, each with its sunlight.</summary>
public static class MapSkies
{
    /// <summary>
    /// The side of the picture in pixels. Picture also scales by it, so that stars stay one pixel
    /// large and the ground keeps a crisp edge at another size.
    /// </summary>
    private const int PictureSize = 96;

    /// <summary>
    /// Must stay above the properties: static initialisers run from top to bottom, and Add would
    /// meet a null dictionary if a sky came first. Being ordered, it also makes Register offer the
    /// skies as they are declared.
    /// </summary>
    private static readonly OrderedDictionary<SkyboxMaterialEntity, SkyMaterial> Skies = [];

    public static SkyboxMaterialEntity Day { get; } = Add("7404fe3225e34800aecc7b780eb18939", Color.Hex(0xFFF2D6), 1f, SkyMaterial.Day);

    public static SkyboxMaterialEntity Sunset { get; } = Add("fe0f3ce7744b4ee1a0fff68a1c9fbafd", Color.Hex(0xFFA860), 0.95f, new SkyMaterial
    {
        AssetName = "Sunset",
        Zenith = Color.Hex(0x4A4694),
        Horizon = Color.Hex(0xFFB07C),
        Nadir = Color.Hex(0xC98A78),
        CloudColor = Color.Hex(0xFFC2AE),
        AmbientAbove = Color.Hex(0x9482A8),
        AmbientBelow = Color.Hex(0x96705F),
    });

    public static SkyboxMaterialEntity Night { get; } = Add("5720889470ef42af8b9089d969cf3e00", Color.Hex(0xA8BFFF), 0.3f, new SkyMaterial
    {
        AssetName = "Night",
        Zenith = Color.Hex(0x060B22),
        Horizon = Color.Hex(0x22305A),
        Nadir = Color.Hex(0x151D38),
        CloudColor = Color.Hex(0x303C62),
        CloudCover = 0.15f,
        Stars = 1f,
        AmbientAbove = Color.Hex(0x47557F),
        AmbientBelow = Color.Hex(0x333A55),
    });

    public static SkyboxMaterialEntity Overcast { get; } = Add(
        "f265773df70440a68b6441b5262440bd", Color.Hex(0xE6ECF4), 0.3f, new SkyMaterial
        {
            AssetName = "Overcast",
            Zenith = Color.Hex(0x7F8B9B),
            Horizon = Color.Hex(0xC4CBD3),
            Nadir = Color.Hex(0xA3AAB3),
            CloudColor = Color.Hex(0xB4BBC5),
            CloudCover = 0.95f,
            AmbientAbove = Color.Hex(0xBCC3CE),
            AmbientBelow = Color.Hex(0x96989C),
        });

    internal static void Register()
    {
        foreach ((SkyboxMaterialEntity descriptor, SkyMaterial sky) in Skies)
            MapMaterials.Offer(descriptor, () => sky, () => Picture(sky, descriptor.Color));
    }

    /// <summary>
    /// The name shown for the sky is the material's AssetName, so each material passed in needs
    /// one.
    /// </summary>
    private static SkyboxMaterialEntity Add(string id, Color sunlight, float intensity, SkyMaterial sky)
    {
        var descriptor = new SkyboxMaterialEntity
        {
            ID = id,
            Name = sky.AssetName,
            ResourceTags = [ResourceTag.SkyboxMaterial],
            Color = sunlight,
            Intensity = intensity,
        };
        Skies.Add(descriptor, sky);
        return descriptor;
    }

    private static Texture Picture(SkyMaterial sky, Color sunlight)
    {
        var sun = new Vector2(0.68f, 0.64f);
        // The layers are painted in order, so clouds can veil the sun and the ground hides
        // whatever lies below its edge. Y grows upwards: the zenith's weight is 0 near Y 0.15 and
        // reaches 1 near 0.92. Clouds appear where the noise exceeds 0.85 minus 0.6 times
        // CloudCover, which is 0.28 for Overcast but 0.76 for Night. The ground's edge waves
        // between 0.12 and 0.20 and is about one pixel soft.
        return new TexturePainter(PictureSize, sky.Horizon)
            .Cover(sky.Zenith, place => place.Y * 1.3f - 0.2f)
            .Cover(Color.White, place => Noise.Hash((int)(place.X * PictureSize), (int)(place.Y * PictureSize)) > 0.992f ? sky.Stars : 0f)
            .Disc(sun, 0.3f, sunlight.WithAlpha(0.5f), softness: 1f)
            .Disc(sun, 0.11f, sunlight.Lighter())
            .Cover(sky.CloudColor, place => (Noise.Perlin(place.X * 3f, place.Y * 7f) + sky.CloudCover * 0.6f - 0.85f) * 4f)
            .Cover(sky.AmbientBelow, place => (0.16f + 0.04f * MathF.Sin(place.X * 7f) - place.Y) * PictureSize)
            .ToTexture(sky.AssetName, repeats: false);
    }
}
