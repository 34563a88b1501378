/*
 * Spins a kinematic body with an endless physics tween and kills initialized humanoids on contact.
 * The tween belongs to _rotationRoot, so StopRotate needs no handle to find it. Contacts are
 * handled whether or not the mace is turning.
 */
namespace CodeBase.Gameplay.Entities.Traps;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Tweens;

/// <summary>A mace that swings round and round, and tears apart whoever it meets.</summary>
public sealed class RotatingMace : InteractableObject
{
    private const float Damage = 1000f;

    [Authored] internal float _pushForce = 15f;

    /// <summary>A kinematic body, turned about its own Z axis.</summary>
    [Authored] internal Body _rotationRoot = null!;
    [Authored] internal float _fullRotateTime;
    [Authored] internal bool _startOnEnable = true;

    public void StartRotate()
    {
        // Without this, a second call would leave two tweens turning the same body.
        StopRotate();
        Transform arm = _rotationRoot.Transform;
        // Linear easing keeps the speed even where one round meets the next.
        Tween.From(() => arm.LocalRotation, TurnTo, _fullRotateTime).Eased(Ease.Linear).Looped().OnPhysicsSteps().Of(_rotationRoot);

        // The start is a local rotation and MoveRotation takes a world one, hence the parent's.
        // With a _fullRotateTime of 4, one second gives a share of 0.25, or 90 degrees.
        void TurnTo(Quaternion start, float share) =>
            _rotationRoot.MoveRotation(arm.Parent!.Rotation * start * Quaternion.FromAngles(0f, 0f, 360f * share));
    }

    public void StopRotate() => Tween.KillAll(_rotationRoot);

    protected override void WhenEnabled()
    {
        if (_startOnEnable)
            StartRotate();
    }

    protected override void WhenDisabled() => StopRotate();

    protected override void WhenContactBegins(Contact contact)
    {
        if (contact.Body?.GetInParents<Humanoid>() is not { IsInitialized: true } victim)
            return;

        // The body goes limp before it is given its velocity, and takes its damage last.
        victim.RagdollAnimator.Fall();
        victim.RagdollAnimator.SetVelocity(-contact.Normal * _pushForce);
        victim.Explode(Damage);
    }
}
