namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Rendering;

/// <summary>Plays an effect at a clip's event. It is on no template.</summary>
public sealed class PlayParticle : CharacterActionReactor
{
    [Authored] internal ParticleEmitter _particles = null!;

    public override string Name => "PlayParticle";

    public override void Invoke() => _particles.Play();
}
