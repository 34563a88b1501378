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

    public event Action? AttachedToCharacter;

    public string Name => "BALLOON";

    public void AttachTo(Body body)
    {
        _rig.TieTo(body);
        if (body.GetInParents<Being>() is { } being)
            Unsteady(being.RagdollAnimator);
        else if (body.GetInParents<IPuppetCharacter>() is { } character)
            character.Unsteady(_characterRagdollRelaxValue);
        else
            return;

        AttachedToCharacter?.Invoke();
    }

    public void Detach() => _rig.Untie();

    protected override void WhenCreated() => _rig.Ended += () => DestroySelf();

    protected override void WhenEnabled() => _rig.Inflate();

    protected override void WhenDisabled() => _rig.StopListening();

    protected override void AfterUpdates() => _rig.Follow();

    /// <summary>Getting up is left on. It waits for the ground, and whoever is too heavy or is let go would lie there for ever.</summary>
    private static void Unsteady(RagdollRig ragdoll)
    {
        ragdoll.BlendOnCollisions.IsEnabled = false;
        ragdoll.AnchorSpring = Math.Max(0f, ragdoll.AnchorSpring - SpringLostPerBalloon);
        if (ragdoll.AnchorSpring <= SpringOfAFall + Rounding)
            ragdoll.Fall();
    }
}
