/*
 * Times how long four sceneries take to build and to draw, printing a line of figures for each,
 * then writes one clip per sound property as a WAV file. It asserts nothing, so it fails only by
 * throwing.
 */
namespace Tarnwick.Scenarios.Locations;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using System.Diagnostics;
public sealed class Tmp
{
    [Scenario("tmp")]
    public void Go()
    {
        foreach (var s in new[]{Scenery.Town, Scenery.Plane, Scenery.Airfield, Scenery.MenuBackdrop})
        {
            using var engine = TestEngine.Start();
            var w = Stopwatch.StartNew();
            // The ray is cast while the clock runs, so any work that the first physics query sets
            // off counts as building.
            var root = s.Build(); Tarnwick.Engine.Physics.Cast.Ray(Vector3.UnitY, -Vector3.UnitY, out _, 3);
            var built = w.ElapsedMilliseconds;
            var cam = new SceneObject("c").Add<Camera>(); cam.Transform.Pose = s.Start with { Position = s.Start.Position + Vector3.UnitY * 2 };
            // One capture is made before the clock restarts, which keeps first-use costs out of
            // the average of three.
            cam.Capture(1280,720); w.Restart(); var cpu = Environment.CpuUsage.TotalTime;
            for (int i = 0; i < 3; i++) cam.Capture(1280,720);
            var v = root.GetAllInChildren<MeshVisual>();
            Console.WriteLine($"{s.Name} built {built} ms, draws {v.Sum(x => x.Materials.Length)}, tris {v.Sum(x => x.Mesh!.Triangles.Length / 3)} verts {v.Sum(x => x.Mesh!.VertexCount)} colliders {root.GetAllInChildren<Tarnwick.Engine.Physics.Collider>().Count} frame {w.ElapsedMilliseconds / 3} cpu {(Environment.CpuUsage.TotalTime - cpu).TotalMilliseconds / 3}");
        }
        Directory.CreateDirectory("/tmp/art/wav");
        // A property holding an array gives only its first clip. Files are named after the
        // property alone, so equal names in two classes would overwrite each other.
        foreach (var t in new[]{typeof(BodySounds), typeof(ImpactSounds), typeof(InterfaceSounds), typeof(AmbientSounds)})
            foreach (var p in t.GetProperties()) { var c = p.GetValue(null) as SoundClip ?? ((SoundClip[])p.GetValue(null)!)[0]; File.WriteAllBytes($"/tmp/art/wav/{p.Name}.wav", WaveFile.Encode(c.Samples)); }
    }
}
