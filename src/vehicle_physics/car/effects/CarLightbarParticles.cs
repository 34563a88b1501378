/*
 * Ties a siren to the flashing pattern of the base class, and both to the health of one part.
 * TurnOn and TurnOff add the sound to the lights. The part's death breaks the pattern down, and a
 * gain in health builds it again, dark and silent until TurnOn is called.
 */
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;

/// <summary>A light bar with a siren, which is silenced when the part that carries it comes off, until that is repaired.</summary>
public sealed class CarLightbarParticles : FlashingLightbar
{
    [Authored] internal List<ParticleEmitter> _redSignals = [];
    [Authored] internal List<ParticleEmitter> _blueSignals = [];
    [Authored] internal Kestrow.DamageableObject _detachable = null!;
    [Authored] internal SoundSource _audioSource = null!;
    [Authored] internal SoundClip? _sirenClip;

    protected override IEnumerable<SceneObject> RedSignals => _redSignals.Select(signal => signal.SceneObject);

    protected override IEnumerable<SceneObject> BlueSignals => _blueSignals.Select(signal => signal.SceneObject);

    public override void TurnOn()
    {
        base.TurnOn();
        // A pattern that was broken down does not start again, and then the siren must stay silent
        // too.
        if (IsOn)
            _audioSource.Play();
    }

    public override void TurnOff()
    {
        base.TurnOff();
        _audioSource.Stop();
    }

    public void DetachSignal() => BreakDown();

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        _audioSource.Clip = _sirenClip;
        _detachable.OnDeathAction += DetachSignal;
        _detachable.OnChangeHealthAction += NoteRepair;
        // The part may have died while this was disabled and not subscribed, so its state is
        // checked here.
        if (_detachable.IsDead)
            DetachSignal();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        _detachable.OnDeathAction -= DetachSignal;
        _detachable.OnChangeHealthAction -= NoteRepair;
    }

    private void NoteRepair(float healthChange)
    {
        if (healthChange > 0f)
            MakeReady();
    }
}
