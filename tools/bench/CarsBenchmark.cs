/*
 * Keeps twenty cars driving in one game and times whole frames, the warm-up, the timed run and the
 * allocation run all continuing the same simulation.
 */
namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Vehicles;
using Tarnwick.Testing;

/// <summary>What cars cost while they drive, in the real game, with a physics step in every frame.</summary>
internal static class CarsBenchmark
{
    private const int CarCount = 20;
    private const int WarmUpFrames = 400;
    private const int TimedFrames = 300;

    [Benchmark("cars")]
    public static void Run(Report report)
    {
        using var game = PlayedGame.StartIn("Plane");
        game.Look(yaw: 180f);
        // Five to a row and 40 apart: index 7 stands at x = 2 * 40 - 90 = -10 and z = 1 * 40 - 220
        // = -180.
        List<Car> cars =
        [
            .. Enumerable.Range(0, CarCount).Select(index =>
                game.Spawn<Car>(Cars.All[index % Cars.All.Count], new Vector3(index % 5 * 40f - 90f, 0f, index / 5 * 40f - 220f))),
        ];
        cars.ForEach(car =>
        {
            car.RunEngine(true);
            (car.Acceleration, car.Horizontal) = (0.3f, 1f);
        });

        // The median is dropped, as these frames only bring the cars up to speed before the timed
        // ones.
        Measure.MedianMilliseconds(WarmUpFrames, RunFrame);
        report.Figure("20 driving cars", Measure.MedianMilliseconds(TimedFrames, RunFrame), "ms", limit: 4);
        report.Figure("20 driving cars, allocated", Measure.AllocatedBytes(TimedFrames, RunFrame), "bytes a frame");
        // Counted after the timing, so one car at a speed of 3 or less is enough to miss the least
        // of 20.
        report.FigureOfAtLeast("cars on the move", cars.Count(car => car.Rigidbody!.Velocity.Length() > 3f), "cars", least: CarCount);
    }

    private static void RunFrame() => FrameLoop.RunFrame(Clock.DefaultStep);
}
