namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Leaves stains where the drops of the emitter beside it land, reusing the oldest once there are enough.</summary>
public sealed class BloodParticle : Component
{
    /// <summary>Each stain lies a random number of these above the surface, so that overlapping ones do not flicker.</summary>
    private const float LayerThickness = 0.00001f;

    [Authored] internal ParticleEmitter _particles = null!;
    [Authored] internal List<Stain> _spawnEffects = [];
    [Authored] internal int maxSpawnedEffects = 10;

    private readonly Queue<SceneObject> _spawned = new();

    protected override void WhenCreated() => _particles.ParticleHit += Spawn;

    protected override void WhenDestroyed()
    {
        while (_spawned.TryDequeue(out SceneObject? stain))
            stain.IfAlive()?.Destroy();
    }

    private static bool IsSound(Vector3 vector) => vector.AllFinite && vector.HasDirection;

    private static Quaternion LieOn(Vector3 normal, bool isFlipped)
    {
        if (!isFlipped)
            return Quaternion.Looking(Quaternion.Around(normal, Chance.Range(0f, 360f)) * normal.Perpendicular, normal);

        var size = Vector3.Abs(normal);
        return Quaternion.Looking(-normal, size.Y > size.X && size.Y > size.Z ? Vector3.Right : Vector3.Up);
    }

    private void Spawn(RayHit hit)
    {
        if (!IsSound(hit.Point) || !IsSound(hit.Normal) || _spawnEffects.Count == 0)
            return;

        Stain kind = Chance.Pick(_spawnEffects);
        SceneObject stain = (_spawned.Count < maxSpawnedEffects ? null : _spawned.Dequeue().IfAlive()) ?? kind.Template.Instantiate();
        _spawned.Enqueue(stain);

        float lift = kind.Offset + Chance.Range(1, 100) * LayerThickness;
        stain.Transform.SetPose(hit.Point + hit.Normal * lift, LieOn(hit.Normal, kind.IsFlipped));
        stain.Transform.LocalScale = new Vector3(Chance.Range(kind.Scale.Min, kind.Scale.Max));
        stain.SetActive(true);
    }

    /// <param name="IsFlipped">The template faces along its -Z and not along its +Y.</param>
    [Shared]
    public sealed record Stain(SceneObject Template, float Offset, RandomRange Scale, bool IsFlipped = false);
}
