/*
 * Slackens or stiffens the upper muscles of a puppet through SetUpperBody, which also sets the
 * mode that the balance rests in. Relax first empties and blocks the hands, if the body has a
 * grabber. Both ways are closed to a titan.
 */
using Game.Character;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Puppets;

/// <summary>Lets everything above a character's hips hang, while its legs walk on.</summary>
public sealed class HumanRelaxable : Capability, IPhysicalRelaxable
{
    /// <summary>
    /// An index into the puppet's list: muscles 0 to 6 keep their weights and 7 onwards are
    /// changed, so the order of that list matters. With seven muscles or fewer, none changes.
    /// </summary>
    private const int FirstUpperMuscle = 7;
    private const float SlackPace = 0.65f;

    [Authored] internal Puppet _puppet = null!;
    [Authored] internal BalanceBehaviour _puppetBehaviour = null!;
    [Authored] internal CharacterAnimator _characterAnimator = null!;

    public override string Name => "RELAXABLE";

    public bool Relaxed { get; private set; }

    public void Relax()
    {
        if (Interactable.IsTitan())
            return;

        if (Interactable.GetInteractive<IGrabber>() is { } hands)
        {
            hands.Ungrab();
            hands.GrabbingBlocked = true;
        }

        _characterAnimator.Animator.Set("Speed", SlackPace);
        _puppet.CollidesWithItself = true;
        SetUpperBody(PuppetMode.Active, pin: 0f, strength: 0.01f, damper: 0.1f);
        Relaxed = true;
    }

    public void Strong()
    {
        if (Interactable.IsTitan())
            return;

        SetUpperBody(PuppetMode.Kinematic, pin: 1f, strength: 1f, damper: 1f);
        Relaxed = false;
    }

    private void SetUpperBody(PuppetMode restingMode, float pin, float strength, float damper)
    {
        _puppetBehaviour.RestingMode = restingMode;
        foreach (Muscle muscle in _puppet.Muscles.Skip(FirstUpperMuscle))
            (muscle.PinWeight, muscle.MuscleWeight, muscle.Damper) = (pin, strength, damper);
    }
}
