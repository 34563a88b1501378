namespace Game.ExplosionSystem;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>Marks the ground under an explosion on land, and raises its dust.</summary>
public sealed class ScorchGround : ExplodeReactor
{
    // The centre of a blast can lie just under the surface that set it off.
    private const float Clearance = 0.3f;

    [Authored] internal LayerMask _groundMask;
    [Authored] internal Material _mark = null!;
    [Authored] internal ParticleEmitter? _dust;
    [Authored] internal float _markSize = 4f;
    [Authored] internal float _dustScale = 1f;

    public override string Name => "SCORCH GROUND";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        Vector3 above = explosionData.ExplosionPosition + Vector3.Up * Clearance;
        if (!Cast.Ray(above, Vector3.Down, out RayHit ground, _markSize / 2f, _groundMask, Triggers.Ignore))
            return;

        EffectPool.PlaceDecal(_mark, ground.Point, ground.Normal, _markSize, ground.Collider!.Transform);
        EffectPool.PlayParticles(_dust, ground.Point + ground.Normal * Clearance, ground.Normal, _dustScale);
    }
}
