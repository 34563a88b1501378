/*
 * Plays each authored emitter once per shot, hit or miss, since the shot's data goes unread; an
 * empty array plays nothing.
 */
using Tarnwick.Engine.Rendering;

/// <summary>Plays the gun's own particle effects.</summary>
public sealed class PlayEffectAfterShot : ShotReactor
{
    [Authored] internal ParticleEmitter[] _particleSystems = [];

    public override string Name => "PLAY PARTICLE";

    public override void ReactOnShot(ShotData shotData)
    {
        foreach (ParticleEmitter effect in _particleSystems)
            effect.Play();
    }
}
