namespace Tarnwick.Bench;

using Core.Systems.InteractableSystem;
using Tarnwick.Scenarios.Humanoids;

/// <summary>Limp people dropped on top of one another, on all cores: as they pile up, and once they have had time to settle.</summary>
internal static class HeapBenchmark
{
    private const int Side = 3;
    private const float Spacing = 1f;
    private const float FallingSeconds = 6f;
    private const float SettlingSeconds = 16f;
    private const float SettledSeconds = 2f;
    private const float Step = Clock.DefaultStep;

    [Benchmark("heap")]
    public static void Run(Report report)
    {
        // The smaller heap comes first, and has the code compiled for the one that counts.
        Drop(report, peopleCount: 100);
        Drop(report, peopleCount: 200, fallingLimit: 16, settledLimit: 4);
    }

    private static void Drop(Report report, int peopleCount, double? fallingLimit = null, double? settledLimit = null)
    {
        using var gym = new Gym(Testing.Seed.None);
        Humanoid[] people = RagdollsBenchmark.Line(gym, peopleCount);
        for (int i = 0; i < people.Length; i++)
        {
            people[i].LoseBalance(canGetUp: false);
            people[i].RagdollAnimator.Teleport(new Vector3(i % Side, 1 + i / (Side * Side), i / Side % Side) * Spacing);
        }

        string name = $"heap of {peopleCount}";
        report.Figure($"{name}, piling up", MedianFrame(FallingSeconds), "ms", fallingLimit);
        MedianFrame(SettlingSeconds);
        report.Figure($"{name}, {SettlingSeconds} s later", MedianFrame(SettledSeconds), "ms", settledLimit);
        report.FigureOfAtLeast($"{name}, still lying", people.Count(person => person.RagdollAnimator.IsDown), "people", peopleCount);
    }

    private static double MedianFrame(float seconds) => Measure.MedianMilliseconds((int)(seconds / Step), () => FrameLoop.RunFrame(Step));
}
