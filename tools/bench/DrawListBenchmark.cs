/*
 * Fills a field with 10,000 objects that share ten meshes, then collects one draw list from one
 * viewpoint over and over for its time, its allocation and what it kept.
 */
namespace Tarnwick.Bench;

using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;

/// <summary>What it costs to decide what to draw, among many things of a few kinds.</summary>
internal static class DrawListBenchmark
{
    private const int Side = 100;
    private const int Kinds = 10;

    [Benchmark("drawing")]
    public static void Run(Report report)
    {
        using var engine = TestEngine.Start();
        Vector3[] corners = [Vector3.Zero, Vector3.Up, Vector3.One];
        Mesh[] kinds = [.. Enumerable.Range(0, Kinds).Select(_ => new Mesh { Positions = corners, Triangles = [0, 1, 2] })];
        var field = new SceneObject("Field");
        for (int i = 0; i < Side * Side; i++)
        {
            // Thing 250 stands at x = 50 - 50 = 0 and z = 2 - 50 = -48.
            var place = new Vector3(i % Side - Side / 2, 0f, i / Side - Side / 2);
            field.AddChild("Thing", place).Add(new MeshVisual { Mesh = kinds[i % Kinds] });
        }

        Viewpoint viewpoint = new SceneObject("Camera").Add(new Camera()).ViewpointFor(16f / 9f);
        var list = new DrawList();
        void Collect() => list.Collect(viewpoint, LayerMask.All);

        report.Figure("drawing.collect_10000", Measure.MedianMilliseconds(2000, Collect), "ms", limit: 2);
        // Comes after the 2000 timed runs, so what the list allocates once and then reuses is not
        // counted.
        report.Figure("drawing.allocated", Measure.AllocatedBytes(100, Collect), "bytes", limit: 0);
        // At most 3333 of the 10,000 may stay in the list, which needs things out of view to be
        // left out.
        report.Figure("drawing.instances", list.Instances.Length, "meshes", limit: Side * Side / 3);
        report.Figure("drawing.calls", list.Batches.Length, "calls", limit: Kinds);
    }
}
