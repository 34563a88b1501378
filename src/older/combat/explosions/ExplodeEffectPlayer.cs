namespace Game.ExplodeableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>Shows a blast, one way on the ground and another in the air.</summary>
public sealed class ExplodeEffectPlayer : ExplosionReactor
{
    [Authored] internal ParticleEmitter _landEffect = null!;
    [Authored] internal ParticleEmitter _airEffect = null!;

    public override string Name => "PLAY PARTICLES";

    public override void ExplodedReact(ExplosionData explosion) =>
        (explosion.ExplodePositionType == ExplodePositionType.Land ? _landEffect : _airEffect).Play();
}
