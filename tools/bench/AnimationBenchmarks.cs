/*
 * Measures what a crowd of animated people costs in a frame. Crowd times the first person alone,
 * as that includes making the mesh and clips, then adds 99 running ones, warms up, and reports the
 * time and the memory of a frame against limits. SetRunning gives each of them its blend and its
 * IK.
 */
namespace Tarnwick.Bench;

using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Engine.Animation;
using Tarnwick.Testing;

internal static class AnimationBenchmarks
{
    private const int People = 100;
    private const int Frames = 300;

    /// <summary>A crowd in its costliest everyday state: four gaits blended, the aim layer on, both hands and the head led by IK.</summary>
    [Benchmark("animation")]
    public static void Crowd(Report report)
    {
        using var engine = TestEngine.Start();
        report.Figure("first person: mesh and clips", Measure.Milliseconds(() => Mannequin.Plain.AddTo(new SceneObject("First"))), "ms");
        // The array holds three entries for each triangle.
        report.Figure("triangles in a person", Mannequin.Plain.Body.Mesh.Triangles.Length / 3, "");
        // Starts at 1 because the person timed above is the first of the hundred; that one is not
        // set running.
        for (int i = 1; i < People; i++)
            SetRunning(Mannequin.Plain.AddTo(new SceneObject("Person")));

        // Runs 900 frames first, so that start-up work and first allocations do not count against
        // the limit of zero bytes.
        engine.RunFrames(Frames * 3);
        report.Figure("100 people, a frame", Measure.MedianMilliseconds(Frames, () => engine.RunFrames()), "ms", limit: 3);
        report.Figure("100 people, allocated a frame", Measure.AllocatedBytes(Frames, () => engine.RunFrames()), "bytes", limit: 0);
    }

    private static void SetRunning(RigAnimator person)
    {
        person.AppliesRootMotion = true;
        // Values between the ends of the range keep several clips blending, and chance keeps the
        // people from all having the same blend.
        person.Set("Forward", Chance.Range(0.55f, 0.95f));
        person.Set("Turn", Chance.Range(0.1f, 0.9f));
        person.SetLayerWeight(PersonController.AimLayer, 1f);
        person.Ik.AddStep(ik =>
        {
            // Worked out anew whenever the step runs, because root motion carries the person along
            // and a fixed world point would be left behind.
            Vector3 grip = person.Transform.PointToWorld(new Vector3(0.1f, 1.3f, 0.4f));
            ik.Reach(IkGoal.LeftHand, grip, 1f);
            ik.Reach(IkGoal.RightHand, grip, 1f);
            ik.LookAt(Vector3.Zero, 1f);
        });
    }
}
