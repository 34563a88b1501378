/*
 * Stores a head size as the character's base head scale, and hands the same number to the puppet
 * scaling as an override for the one head muscle. Nothing in here takes it back: Inflated stays
 * false, and Deflate and Restore do nothing.
 */
using Game.InteractiveSystem;

/// <summary>Blows a character's head up, for good.</summary>
public sealed class HumanBigHead : Capability, IHeadChangeable
{
    internal const int HeadMuscle = 12;

    [Authored] internal PuppetScaling _puppetScaling = null!;
    [Authored] internal RagdollCharacterController _character = null!;
    [Authored] internal bool _useCustomScale;
    [Authored] internal float _customScale = 1.5f;

    public override string Name => "Inflatable Head";

    public bool Inflated => false;

    public void Inflate(float scale)
    {
        // Scaling would grow a lost head back.
        if (Interactable.IsTitan() || _character.Puppet.Muscles[HeadMuscle].Get<IDetachable>() is { Detached: true })
            return;

        _puppetScaling.IsEnabled = true;
        // With the flag set, the caller's scale is ignored: Inflate(3) gives 1.5 by default.
        _character.BaseHeadScale = _useCustomScale ? _customScale : scale;
        _puppetScaling.AddMuscleOverrideScale(new MuscleOverrideScale(HeadMuscle, _character.BaseHeadScale));
        _puppetScaling.Apply();
    }

    public void Deflate()
    {
    }

    public void Restore()
    {
    }
}
