/*
 * Hands the authored emitter to the pool at the blast's centre, with world up as its direction
 * whatever the slope of the ground below.
 */
namespace Game.ExplosionSystem;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;

/// <summary>Plays particles from the pool, pointing up.</summary>
public sealed class PlayEffect : ExplodeReactor
{
    [Authored] internal ParticleEmitter? _effect;
    [Authored] internal float _scale = 1f;

    public override string Name => "PLAY EFFECT";

    public override void ReactOnExplode(ExplosionData explosionData) =>
        EffectPool.PlayParticles(_effect, explosionData.ExplosionPosition, Vector3.Up, _scale);
}
