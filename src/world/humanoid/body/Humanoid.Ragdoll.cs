/*
 * Switches a body between following its animation and being moved by physics. RagdollAnimator
 * reports a change of mode to OnFallStateChange: a fall stops what the body was doing and frees
 * the bones, and standing again makes them kinematic one physics step later. While they are
 * kinematic the ragdoll animator is off, and EachPhysicsStep moves the bones along. This exchange
 * happens only with _useHardOptimization set. SetRagdollDead ends it for good, and _ragdollDead
 * then keeps the switching methods from undoing that.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// Without _useHardOptimization the state stays Optimized until the body is limp for good, which is
/// why EachPhysicsStep checks both.
/// </summary>
public enum RagdollOptimizeState { Active, Optimized, Dead }

// Falling and getting up. A standing body is "optimised": its bones are kinematic and merely follow the animation.
public partial class Humanoid
{
    private const float LeastTripSpeed = 5f;
    private const float FlopSpeed = 25f;
    private const float FlopCooldown = 1f;
    private const float DeadJointSpring = 30f;

    private static readonly MotionId GetUpProne = "GetUpProne";
    private static readonly MotionId GetUpSupine = "GetUpSupine";

    [Authored] internal int _regularRagdollLayer = Layers.Ragdoll;
    [Authored] internal int _optimizedRagdollLayer = Layers.StableRagdoll;
    [Authored] internal bool _useHardOptimization;
    [Authored] internal bool _knockoutBlocked;
    [Authored] internal float _ragdollImpactVelocityScale = 1f;

    [Authored] private bool _ragdollDead;

    private RagdollOptimizeState _currentRagdollOptimizeState = RagdollOptimizeState.Optimized;
    private float _nextFlopTime;

    public event Action? RagdollLoseBalance;

    /// <summary>The body has begun to get up.</summary>
    public event Action? RagdollRegainBalance;

    public IReadOnlyList<Body> RagdollRigidbodies => RagdollAnimator.Bodies;

    public IReadOnlyList<Collider> RagdollColliders => RagdollAnimator.Colliders;

    public bool IsRagdollFalling => RagdollAnimator.Mode == RagdollMode.Falling;

    /// <summary>Limp for good. A body that bled out or lost its head is so even though it has health left.</summary>
    public bool IsRagdollDead => _ragdollDead;

    public bool IsGettingUp => _animator.State().Name == GetUpProne || _animator.State().Name == GetUpSupine;

    public override bool IsRecovering => IsGettingUp || base.IsRecovering;

    public override bool IsLifeless => IsDead || _ragdollDead;

    /// <summary>Trips a standing body forwards, and makes a fallen one flop.</summary>
    public void TryRagdoll()
    {
        if (IsLifeless || Clock.Time < _nextFlopTime)
            return;

        if (RagdollAnimator.Mode == RagdollMode.Standing)
        {
            RagdollAnimator.Fall();
            // A scale of 1 gives the least speed of 5, a scale of 8 gives 8. No cooldown is set
            // here, so a flop can follow a trip at once.
            RagdollAnimator.PushAll(_animator.Transform.Forward * MathF.Max(_ragdollImpactVelocityScale, LeastTripSpeed));
            return;
        }

        RagdollAnimator.Push(RagdollAnimator.Anchor, Vector3.Up * FlopSpeed, ForceKind.VelocityChange);
        // A flop at time 10 blocks the next call until 11.
        _nextFlopTime = Clock.Time + FlopCooldown;
    }

    public void RagdollKnockout()
    {
        if (IsDead)
            return;

        // ReactToFall would do this too, but it runs only with _useHardOptimization.
        BreakDrive();
        RagdollAnimator.Fall();
    }

    public void NotifyRagdollLoseBalance() => RagdollLoseBalance?.Invoke();

    public void NotifyRagdollRegainBalance() => RagdollRegainBalance?.Invoke();

    /// <summary>Does nothing to a body that is down or dead.</summary>
    public void ActivateHardOptimisation()
    {
        if (!_useHardOptimization || _ragdollDead || RagdollAnimator.Mode != RagdollMode.Standing)
            return;

        // The ragdoll animator is meant to run only on free bones, so it goes off before they turn
        // kinematic. DeactivateHardOptimisation does the two in the opposite order.
        RagdollAnimator.IsEnabled = false;
        RagdollAnimator.SetUpBones(_optimizedRagdollLayer, isKinematic: true);
    }

    public void ActivateHardOptimisationWithDelay() => StartRoutine(OptimiseAfterOneStep());

    public void DeactivateHardOptimisation()
    {
        if (!_useHardOptimization || _ragdollDead)
            return;

        RagdollAnimator.SetUpBones(_regularRagdollLayer, isKinematic: false);
        RagdollAnimator.IsEnabled = true;
    }

    public void ApplyAnimatorBonesToRigidbodies() => RagdollAnimator.Bones.ForEach(bone => bone.Source.Pose = bone.Dummy.Pose);

    /// <summary>Hands the body over to physics for good.</summary>
    public void SetRagdollDead()
    {
        if (_ragdollDead)
            return;

        // BreakDrive can make the root solid and switch walking on, and StopSettling can make the
        // root non-kinematic. Both have to come before the lines below that turn these off.
        BreakDrive();
        StopSettling();
        // A head hidden from the camera would otherwise stay at zero scale.
        SetHeadVisible(true);
        RagdollAnimator.GoLifeless(DeadJointSpring);
        // Not by way of DeactivateHardOptimisation, which does nothing without
        // _useHardOptimization and would switch the ragdoll animator on.
        RagdollAnimator.SetUpBones(Layers.Ragdoll, isKinematic: false);
        RagdollAnimator.Bodies.ForEach(body => body.SolverIterations = body.SolverVelocityIterations = 1);

        _interactableTrigger.SetActive(false);
        InteractSensor.Deactivate();
        InteractSensor.SetActive(false);
        LaserEyeShooting(false);
        AnimationPlayer.Stop();
        AnimationPlayer.IsEnabled = _animator.IsEnabled = HumanoidIK.IsEnabled = false;
        _flyingMovement.IsEnabled = _rootMotionMovement.IsEnabled = false;
        SetRootSolid(false);
        (_currentRagdollOptimizeState, _ragdollDead) = (RagdollOptimizeState.Dead, true);
    }

    protected override void EachPhysicsStep()
    {
        if (_useHardOptimization && _currentRagdollOptimizeState == RagdollOptimizeState.Optimized)
            RagdollAnimator.FollowAnimation();
    }

    private void OnEnableRagdoll() => RagdollAnimator.ModeChanged += OnFallStateChange;

    private void OnDisableRagdoll() => RagdollAnimator.ModeChanged -= OnFallStateChange;

    private void OnFallStateChange()
    {
        if (!_useHardOptimization || _ragdollDead)
            return;

        if (IsRagdollFalling)
        {
            ReactToFall();
        }
        else if (RagdollAnimator.Mode == RagdollMode.Standing)
        {
            _rigidbody.DetectsCollisions = true;
            ActivateHardOptimisationWithDelay();
            _currentRagdollOptimizeState = RagdollOptimizeState.Optimized;
        }
    }

    /// <summary>
    /// Does not know what the body was doing, so it ends everything in turn. BreakDrive returns if
    /// nobody drives and StopSettling if no landing is settling; BreakFlying has no such check and
    /// runs for a walker too.
    /// </summary>
    private void ReactToFall()
    {
        Ungrab(changeModes: true);
        BreakDrive();
        BreakFlying();
        // A landing would otherwise go on holding the root kinematic, at a damping of 100, into
        // the fall.
        StopSettling();
        StopAttackActions();
        AnimationPlayer.ReturnToController();
        DeactivateHardOptimisation();
        SetAimingMode(AimingMode.Relax, immediate: false);
        PlayRandomScaryToFallClip();
        _currentRagdollOptimizeState = RagdollOptimizeState.Active;
        RagdollAnimator.AutoGetUp.Reset();
    }

    private IEnumerator<Wait> OptimiseAfterOneStep()
    {
        // The body may fall again during this step. ActivateHardOptimisation checks the mode anew
        // and then leaves it alone.
        yield return Wait.PhysicsStep;
        ActivateHardOptimisation();
    }

    /// <summary>
    /// Sitting and going limp for good turn the root off, and EndDriving turns it on. A root
    /// without a collider is accepted.
    /// </summary>
    private void SetRootSolid(bool isSolid)
    {
        (_rigidbody.IsKinematic, _rigidbody.DetectsCollisions, _rigidbody.Interpolates) = (!isSolid, isSolid, isSolid);
        _rigidbody.Get<Collider>()?.IsEnabled = isSolid;
    }
}
