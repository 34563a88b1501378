/*
 * Makes a map with a given number of shapes, keeps it as a save file and plays it from there. One
 * benchmark times this whole way, while the other loads a larger map untimed and then measures the
 * drawn frames. Both go through Play, which throws when the count of shapes is wrong, so no figure
 * is reported for part of a map.
 */
namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Maps;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;

/// <summary>Large custom maps, with all ten shapes in equal numbers.</summary>
internal static class MapBenchmark
{
    private const int Columns = 40;
    private const float Spacing = 4f;

    /// <summary>How long one takes from its file to its first physics steps.</summary>
    [Benchmark("map")]
    public static void Loading(Report report)
    {
        using var game = PlayedGame.Start();
        // The division turns milliseconds into seconds and has nothing to do with the number of
        // shapes.
        report.Figure("map.load_1000_primitives", Measure.Milliseconds(() => Play(game, shapes: 1000)) / 1000, "s", limit: 3);
    }

    [Benchmark("map-drawn")]
    public static void Drawing(Report report)
    {
        const int Frames = 30;
        if (!Screen.Exists)
        {
            report.Skipped("map-drawn", "as there is no display");
            return;
        }

        using var screen = new Screen();
        using PlayedGame game = Newcomer.Start(DrawingQuality.DefaultLevel);
        Play(game, shapes: 3000);
        // Keeps what is left of the loading out of the timed frames.
        game.WaitUntilPlayable();
        report.Figure("map of 3000 shapes", Measure.MedianMilliseconds(Frames, () => game.RunFrames()), "ms a frame");
        report.Figure("map of 3000 shapes, draw calls", screen.DrawCalls, "calls", limit: 100);
    }

    private static void Play(PlayedGame game, int shapes)
    {
        LocationSaveFile file = game.Keep(PlayedGame.MapOf("Large", Enumerable.Range(0, shapes).Select(Shape)));
        game.PlayMap(file.GetLocationSaveData());
        game.RunSteps(2);
        if (Scene.FindAll<PrimitiveInteractable>().Count != shapes)
            throw new InvalidOperationException("The map did not load whole.");
    }

    /// <summary>
    /// Forty to a row, with x starting at one spacing: shape 85 stands at x = (5 + 1) * 4 = 24 and
    /// z = 2 * 4 = 8.
    /// </summary>
    private static PrimitiveSaveData Shape(int index) => PlayedGame.ShapeOf(
        MapShapes.All[index % MapShapes.All.Count],
        new Vector3(index % Columns + 1, 0f, index / Columns) * Spacing,
        paint: MapMaterials.Brick);
}
