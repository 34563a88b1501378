/*
 * Ties a BalloonRig to a body and, when that body belongs to a character, makes the character less
 * steady. The rig owns the joint, string and gas, while this class keeps the hold on the lifted
 * being. After each frame's updates it lets the rig follow, then releases the being if the tie is
 * gone.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A helium balloon that lifts the body it is tied to. Each one makes a character a little less steady on its feet.</summary>
public sealed class Balloon : InteractableObject
{
    private const float SpringLostPerBalloon = 0.05f;
    private const float SpringOfAFall = 0.2f;
    private const float Rounding = 0.0001f;

    [Authored] internal BalloonRig _rig = null!;

    /// <summary>The pin weight that a puppet character loses to each balloon.</summary>
    [Authored] internal float _characterRagdollRelaxValue;

    private Being? _lifted;

    public event Action? AttachedToCharacter;

    public string Name => "BALLOON";

    public void AttachTo(Body body)
    {
        _rig.TieTo(body);
        if (body.GetInParents<Being>() is { } being)
            Unsteady(being);
        else if (body.GetInParents<IPuppetCharacter>() is { } character)
            character.Unsteady(_characterRagdollRelaxValue);
        else
            return;

        AttachedToCharacter?.Invoke();
    }

    /// <summary>
    /// The being is let up later, when AfterUpdates finds the rig untied.
    /// </summary>
    public void Detach() => _rig.Untie();

    protected override void WhenCreated() => _rig.Ended += () => DestroySelf();

    protected override void WhenEnabled() => _rig.Inflate();

    protected override void WhenDisabled()
    {
        _rig.StopListening();
        LetUp();
    }

    protected override void AfterUpdates()
    {
        _rig.Follow();
        if (!_rig.IsTied)
            LetUp();
    }

    private void Unsteady(Being being)
    {
        RagdollRig ragdoll = being.RagdollAnimator;
        ragdoll.BlendOnCollisions.IsEnabled = false;
        // From a spring of 0.3, two balloons leave 0.2 and the being falls. Rounding absorbs the
        // float error of repeated subtraction, which could otherwise leave the spring just above
        // the limit.
        ragdoll.AnchorSpring = Math.Max(0f, ragdoll.AnchorSpring - SpringLostPerBalloon);
        // The balloon itself is the key of this hold, and LetUp must pass the same one.
        being.Hold(this);
        _lifted = being;
        if (ragdoll.AnchorSpring <= SpringOfAFall + Rounding)
            ragdoll.Fall();
    }

    private void LetUp()
    {
        _lifted.IfAlive()?.LetUp(this);
        _lifted = null;
    }
}
