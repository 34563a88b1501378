namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Testing;

/// <summary>How long a large custom map takes from its file to its first physics steps, with all ten shapes in equal numbers.</summary>
internal static class MapBenchmark
{
    private const int Shapes = 1000;
    private const int Columns = 40;
    private const float Spacing = 4f;

    [Benchmark("map")]
    public static void Run(Report report)
    {
        using var game = PlayedGame.Start();
        LocationSaveFile file = game.Keep(PlayedGame.MapOf("Large", Enumerable.Range(0, Shapes).Select(Shape)));
        double milliseconds = Measure.Milliseconds(() =>
        {
            game.PlayMap(file.GetLocationSaveData());
            game.RunSteps(2);
        });

        if (Scene.FindAll<PrimitiveInteractable>().Count != Shapes)
            throw new InvalidOperationException("The map did not load whole.");

        report.Figure("map.load_1000_primitives", milliseconds / 1000, "s", limit: 3);
    }

    private static PrimitiveSaveData Shape(int index) => PlayedGame.ShapeOf(
        MapShapes.All[index % MapShapes.All.Count],
        new Vector3(index % Columns + 1, 0f, index / Columns) * Spacing,
        paint: MapMaterials.Brick);
}
