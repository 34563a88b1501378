/*
 * Runs an animal the player steers. Each physics step moves the body first, then spends the input
 * flags, then animates and feels for the ground. Attack, roar and crouch are refused while
 * IsPerformingAction is set or the ragdoll is not standing; a clip's start sets that flag, and its
 * end or interruption clears it. Relaxing leaves the ragdoll in charge, with the body kinematic
 * and the main colliders off, and OnGetUp has to run to restore both.
 */
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Ragdolls;
using CollidersContainer = Game.InteractiveSystem.CollidersContainer;

/// <summary>An animal for the player to steer. A plain body carries it, and its bones stay physical all the while.</summary>
public sealed partial class Animal : InteractableObject
{
    private const float MaxSpin = 30f;
    private const float ReturnSeconds = 0.2f;

    private static readonly MotionId MovementState = "Movement";
    private static readonly MotionId GetUpState = "GetUp";
    private static readonly MotionId CrouchingFlag = "IsCrouching";

    [Authored] internal Body _rigidbody = null!;
    [Authored] internal RagdollRig _ragdollAnimator = null!;
    [Authored] internal CollidersContainer _mainCollidersContainer = null!;
    [Authored] internal ClipPlayer _animationPlayer = null!;
    [Authored] internal ClipCue _attackAnimationClip = new();
    [Authored] internal ClipCue _roarAnimationClip = new();
    [Authored] internal VirtualCamera _lookCamera = null!;

    public AnimalInput Input { get; } = new();

    public VirtualCamera LookCamera => _lookCamera;

    /// <summary>The part of the ragdoll that goes wherever the body does, standing or fallen.</summary>
    public Transform RagdollDummyTransform => _ragdollAnimator.Anchor.Dummy;

    [field: NotCopied]
    public bool IsInited { get; set; }

    public bool IsGrounded { get; set; }

    public bool IsCrouching { get; set; }

    [field: NotCopied]
    public bool IsPerformingAction { get; set; }

    private RigAnimator Animator => _animationPlayer.Animator;

    /// <summary>
    /// Any mode but Standing counts as down, so the actions stay refused until the ragdoll reports
    /// Standing again.
    /// </summary>
    private bool IsStanding => _ragdollAnimator.Mode == RagdollMode.Standing;

    /// <summary>
    /// Does not look at IsInited, so a direct call resets heading, velocity and body settings
    /// again; TryInit is the guarded way in. Freezing X and Z leaves the body only its yaw.
    /// </summary>
    public void Init()
    {
        IsInited = true;
        SetMovementRotation(Transform.Forward);
        _velocity = Vector3.Zero;
        (_rigidbody.IsKinematic, _rigidbody.DetectsCollisions) = (false, true);
        (_rigidbody.MaxSpin, _rigidbody.FrozenRotation) = (MaxSpin, Axes.X | Axes.Z);
        IsGrounded = true;
        FeelForGround();
    }

    public void TryInit()
    {
        if (!IsInited)
            Init();
    }

    public void TryPlayAttack() => TryPlay(_attackAnimationClip);

    public void TryPlayRoar() => TryPlay(_roarAnimationClip);

    /// <summary>Flops down, until the ragdoll gets up by itself.</summary>
    public void TryPlayRelax()
    {
        // Unlike the other actions, this one does not wait for a running clip to end.
        if (!IsStanding)
            return;

        _ragdollAnimator.Fall();
        _rigidbody.IsKinematic = true;
        _mainCollidersContainer.DeactivateAllColliders();
    }

    public void TryToggleCrouch()
    {
        if (IsPerformingAction || !IsStanding)
            return;

        IsCrouching = !IsCrouching;
        Animator.Set(CrouchingFlag, IsCrouching);
    }

    /// <summary>For the template to bind to the ragdoll's rise.</summary>
    public void OnGetUp()
    {
        _mainCollidersContainer.ActivateAllColliders();
        _rigidbody.IsKinematic = false;
        // The animal may face another way after its fall, so the heading is taken afresh from the
        // transform.
        SetMovementRotation(Transform.Forward);
        _animationPlayer.FadeTo(GetUpState, fadeSeconds: 0f);
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        foreach (ClipCue action in (ReadOnlySpan<ClipCue>)[_attackAnimationClip, _roarAnimationClip])
        {
            action.Ended += EndAction;

            // A fall cuts the clip short, and the animal must not stay busy with it for ever.
            action.Interrupted += () => IsPerformingAction = false;
        }
    }

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        Animator.RootMoved += FollowRootMotion;
        // Disabling leaves IsInited set, so enabling again keeps the heading and velocity.
        TryInit();
    }

    protected override void WhenDisabled()
    {
        base.WhenDisabled();
        Animator.RootMoved -= FollowRootMotion;
    }

    protected override void EachPhysicsStep()
    {
        _lookCamera.Follow = RagdollDummyTransform;
        DriveBody();
        ConsumeInput();
        Animate();
        FeelForGround();
    }

    /// <summary>
    /// The order decides between flags set together: with Attack and Roar both set on an idle,
    /// standing animal, the attack starts and the roar is refused as busy.
    /// </summary>
    private void ConsumeInput()
    {
        if (Input.Attack)
            TryPlayAttack();

        if (Input.Roar)
            TryPlayRoar();

        if (Input.Relax)
            TryPlayRelax();

        if (Input.ToggleCrouch)
            TryToggleCrouch();

        // Refused requests are cleared too, so a press made during a clip is dropped and not
        // played later.
        Input.Attack = Input.Roar = Input.Relax = Input.ToggleCrouch = false;
    }

    private void TryPlay(ClipCue action)
    {
        if (IsPerformingAction || !IsStanding)
            return;

        _animationPlayer.Play(action);
        // Set after Play, so that an interruption raised inside that call cannot leave the flag
        // cleared.
        IsPerformingAction = true;
    }

    /// <summary>
    /// Only a clip that runs to its end fades back to movement. An interruption just clears the
    /// flag, and leaves the pose to whatever cut the clip short.
    /// </summary>
    private void EndAction()
    {
        IsPerformingAction = false;
        _animationPlayer.FadeTo(MovementState, ReturnSeconds);
    }

    private void FollowRootMotion()
    {
        if (Animator.AppliesRootMotion && IsStanding)
            Animator.ApplyRootMotion();
    }
}
