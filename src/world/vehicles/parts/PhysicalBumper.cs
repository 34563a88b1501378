/*
 * Takes a vehicle part off its parent when its health gives out, with a sound.
 */
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Engine.Audio;

/// <summary>A part that is bolted on, and falls off when it dies.</summary>
public class PhysicalBumper : DamageableObject
{
    private const float LooseMass = 20f;

    [Authored] internal CollidersContainer? _collidersContainer;
    [Authored] internal SoundSource? _detachSource;
    [Authored] internal SoundClip? _detachClip;

    public CollidersContainer? CollidersContainer => _collidersContainer;

    public override void DoDeath()
    {
        // A part with no parent has nothing to break away from, so it makes no sound.
        if (Transform.Parent is not null)
            _detachSource.IfAlive()?.PlayOnce(_detachClip);

        Transform.ComeLoose(LooseMass);
    }
}
