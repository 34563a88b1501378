namespace Tarnwick.Data.Modelling;

using Tarnwick.Engine.Rendering;

/// <summary>The few materials that everything shares. All are white, as a shape's colours are in its vertices.</summary>
public static class Finishes
{
    private const int PatternSize = 256;

    public static Material Matte { get; } = new() { AssetName = "Matte", Gloss = 0.12f };

    /// <summary>Car paint and plastic.</summary>
    public static Material Gloss { get; } = new() { AssetName = "Gloss", Gloss = 0.75f };

    public static Material Metal { get; } = new() { AssetName = "Metal", Gloss = 0.6f, Metal = 0.75f };

    public static Material Glass { get; } =
        new() { AssetName = "Glass", Gloss = 1, Blending = Blending.Transparent, Color = Color.White.WithAlpha(0.45f) };

    /// <summary>Shows its colour whatever the light: lamps, screens, lasers.</summary>
    public static Material Glow { get; } = new() { AssetName = "Glow", IsLit = false };

    /// <summary>Two-metre chequers with a line every metre.</summary>
    public static Material Chequered =>
        Pattern(ref field, "Chequered", 4, painter => painter.Chequer(2, 0.9f).Grid(4, 0.008f, 0.93f));

    /// <summary>Faint two-metre panels.</summary>
    public static Material Panelled =>
        Pattern(ref field, "Panelled", 4, painter => painter.Patches(2, 0.95f).Grid(2, 0.008f, 0.86f));

    /// <summary>Paving slabs and roof tiles.</summary>
    public static Material Paved =>
        Pattern(ref field, "Paved", 6, painter => painter.Patches(8, 0.91f).Grid(8, 0.008f, 0.84f));

    public static Material Tarmac =>
        Pattern(ref field, "Tarmac", 12, painter => painter.Mottle(5, 0.9f).Patches(PatternSize, 0.9f));

    public static Material Lawn =>
        Pattern(ref field, "Lawn", 16, painter => painter.Chequer(2, 0.95f).Mottle(7, 0.9f).Mottle(64, 0.92f));

    /// <summary>Boards that stay on a thing as it moves.</summary>
    public static Material Planks =>
        Pattern(ref field, "Planks", 1, painter => painter.Grain(5, 0.86f), TextureMapping.Object);

    /// <summary>Painted on first use. Several threads model at once, and all must get the same material.</summary>
    private static Material Pattern(
        ref Material? kept, string name, float metres, Action<TexturePainter> paint, TextureMapping mapping = TextureMapping.World) =>
        LazyInitializer.EnsureInitialized(ref kept, () => Paint(name, metres, paint, mapping));

    private static Material Paint(string name, float metres, Action<TexturePainter> paint, TextureMapping mapping)
    {
        var painter = new TexturePainter(PatternSize, Color.White);
        paint(painter);
        return new Material
        {
            AssetName = name,
            Gloss = 0.08f,
            Texture = painter.ToTexture(name),
            Mapping = mapping,
            TextureScale = new Vector2(1 / metres),
        };
    }
}
