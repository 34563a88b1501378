/*
 * Supplies the materials for car windows and unlit lamps, shared by all cars. Stages pairs each
 * cracked material with a sound, and Cracked paints its texture by asking DistanceToCrack at each
 * place. More cells mean more and finer splinters, so the stages go from 2 to 11.
 */
namespace Tarnwick.Data.Vehicles;

using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Rendering;

/// <summary>The looks of windows as they crack, and of lamps that are off.</summary>
public static class CarGlass
{
    private const int TextureSize = 256;
    private const float CrackWidth = 0.007f;

    /// <summary>Clear enough to drive behind.</summary>
    public static Material Whole { get; } =
        new() { AssetName = "Car glass", Gloss = 1f, Blending = Blending.Transparent, Color = Color.White.WithAlpha(0.28f) };

    public static Material UnlitLamp { get; } = new() { AssetName = "Unlit lamp", Color = new Color(0.62f, 0.62f, 0.62f), Gloss = 0.9f };

    public static DamageableGlass.DamageState[] Stages => field ??=
        [.. CrackedMaterials.Select((material, stage) => new DamageableGlass.DamageState([material], ImpactSounds.Glass[stage]))];

    /// <summary>Any thread may ask.</summary>
    internal static Material[] CrackedMaterials => LazyInitializer.EnsureInitialized(ref field, () => [Cracked(2), Cracked(5), Cracked(11)]);

    /// <summary>
    /// On a crack the distance is 0 and the colour nearly opaque white; one CrackWidth away it has
    /// reached the window's tint at 0.35.
    /// </summary>
    private static Material Cracked(int cells) => new()
    {
        AssetName = $"Cracked glass {cells}",
        Gloss = 0.9f,
        Blending = Blending.Transparent,
        VertexColors = VertexColorUse.Ignored,
        Mapping = TextureMapping.Object,
        Texture = Texture.Generate(TextureSize, TextureSize, place => Color.Lerp(
            Color.White.WithAlpha(0.95f), Palette.Window.Lighter(cells * 0.03f).WithAlpha(0.35f),
                DistanceToCrack(place, cells) / CrackWidth)),
    };

    /// <summary>Cracks run halfway between scattered points, one to each cell of a grid that tiles.</summary>
    private static float DistanceToCrack(Vector2 place, int cells)
    {
        place *= cells;
        (float nearest, float second) = (float.MaxValue, float.MaxValue);
        // Visits the cell and its eight neighbours. Indices wrap, so with 5 cells column -1 takes
        // the point of column 4, and opposite edges match.
        for (int neighbour = 0; neighbour < 9; neighbour++)
        {
            (int x, int y) = ((int)place.X + neighbour % 3 - 1, (int)place.Y + neighbour / 3 - 1);
            (int column, int row) = ((x + cells) % cells, (y + cells) % cells);
            float distance = Vector2.Distance(place, new Vector2(x + Noise.Hash(column, row), y + Noise.Hash(column + cells, row)));
            (nearest, second) = (MathF.Min(nearest, distance), MathF.Min(second, MathF.Max(nearest, distance)));
        }

        // Zero where two points are equally near. Dividing by cells undoes the scaling above, so
        // cracks are equally wide at every stage.
        return (second - nearest) / cells;
    }
}
