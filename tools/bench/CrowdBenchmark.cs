namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Scenarios.Humanoids;

/// <summary>A whole frame, on one thread, of people who stand about and of people who run in circles.</summary>
internal static class CrowdBenchmark
{
    private const int PeopleCount = 50;
    private const int Frames = 300;

    [Benchmark("crowd")]
    public static void Run(Report report)
    {
        using var gym = new Gym();
        Humanoid[] people = [.. Enumerable.Range(0, PeopleCount).Select(i => gym.Person(new Vector3(i % 10 - 5, 0f, i / 10) * 8f))];
        MeasureFrames(report, "standing");
        Array.ForEach(people, person => person.Movement.Move(new Vector2(0.15f, 1f)));
        MeasureFrames(report, "running");
    }

    private static void MeasureFrames(Report report, string doing)
    {
        static void Frame() => FrameLoop.RunFrame(Clock.DefaultStep);
        static double Median(Func<double> take) => Enumerable.Range(0, Frames).Select(_ => take()).Order().ElementAt(Frames / 2);

        for (int i = 0; i < Frames; i++)
            Frame();

        report.Figure($"crowd of {PeopleCount} {doing}, whole frame", Median(() => Measure.Milliseconds(Frame)), "ms");
        report.Figure($"crowd {doing}, allocated in the median frame", Median(() => Measure.AllocatedBytes(1, Frame)), "bytes", limit: 0);
    }
}
