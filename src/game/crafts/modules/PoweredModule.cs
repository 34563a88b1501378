namespace CodeBase.Gameplay.Crafts;

using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>A module that the driver switches on and off, together with its sound, its effect and its spinning part.</summary>
public abstract class PoweredModule : CapabilityModule, IToggle
{
    [Authored] internal SoundSource _audio = null!;
    [Authored] internal ParticleEmitter? _particles;
    [Authored] internal SimpleRotator _bladeRotator = null!;

    public bool IsActive { get; private set; }

    public override void Activate()
    {
        IsActive = true;
        _particles?.Play();
        _audio.Play();
        _bladeRotator.StartRotate();
    }

    public override void Deactivate()
    {
        IsActive = false;
        _particles?.Stop();
        _audio.Stop();
        _bladeRotator.StopRotate();
    }

    public void Toggle()
    {
        if (IsActive)
            Deactivate();
        else
            Activate();
    }

    public override void StopInteract() => Deactivate();
}
