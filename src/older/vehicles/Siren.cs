/*
 * Keeps a lamp material, a sound and the active flag in step. Toggle flips between the two states
 * and raises SirenActive only on the way on. Death goes through the same SwitchOff as a normal
 * press, after the base class has done its part and the particles have played.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>A siren with its lamp. It falls off as a bumper does.</summary>
public sealed class Siren : PhysicalBumper, ISiren, IInteractive<IInteractable>
{
    [Authored] internal MeshVisual _sirenRenderer = null!;
    [Authored] internal Material? _disabledMaterial;
    [Authored] internal Material? _enabledMaterial;
    [Authored] internal ParticleEmitter? _destroyParticles;
    [Authored] internal SoundSource _sirenSource = null!;

    /// <summary>It was switched on.</summary>
    public event Action? SirenActive;

    public string Name => "SIREN";

    /// <summary>
    /// Set by Init, and null until then.
    /// </summary>
    public IInteractable Interactable { get; private set; } = null!;

    public bool ISSirenActive { get; private set; }

    public void Init(IInteractable initData) => Interactable = initData;

    public void StopInteract()
    {
    }

    public void Dispose()
    {
    }

    public void Toggle()
    {
        // Keeps a dead siren from being switched on again after DoDeath has silenced it.
        if (IsDead)
            return;

        if (ISSirenActive)
        {
            SwitchOff();
            return;
        }

        (ISSirenActive, _sirenRenderer.Material) = (true, _enabledMaterial);
        _sirenSource.Play();
        SirenActive?.Invoke();
    }

    public override void DoDeath()
    {
        base.DoDeath();
        _destroyParticles?.Play();
        // Runs even when the siren is already off, which merely repeats the off state.
        SwitchOff();
    }

    private void SwitchOff()
    {
        (ISSirenActive, _sirenRenderer.Material) = (false, _disabledMaterial);
        _sirenSource.Stop();
    }
}
