/*
 * Lets a person shoot a rope at what the camera looks at and swing from it. ShotWeb casts the ray
 * and, on a hit, switches on the magnet and the line and keeps the person down; Detach undoes
 * this, and OnJump calls it. IsAttached steers the rest: physics steps ease the muscles for
 * hanging or falling, and AfterUpdates redraws the rope. The rig must be assigned before the
 * component starts, as WhenStarted takes the hands from it.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>A rope that is shot where the camera looks, and that its owner swings from as a ragdoll.</summary>
public sealed class RopeSwingTest : Component
{
    private const float GetUpStart = 0.125f;
    private const float JumpFade = 0.125f;
    private const float HangingMuscles = 0.7f;
    private const float FallingMuscles = 0.9f;
    private const float FlailingSpeed = 3f;
    private const float HandDrag = 1.25f;
    private const float ShortestRope = 0.5f;
    private const float LongestRope = 3f;

    /// <summary>From the end of the rope down to the feet of whoever hangs from it by a hand.</summary>
    private const float HangingHeight = 2.4f;

    [Authored] internal Callback _attached = new();

    private RagdollBone _leftHand = null!;
    private RagdollBone _rightHand = null!;
    /// <summary>
    /// Zero means nothing is pending. A second WaveImpact before the physics step replaces the
    /// first.
    /// </summary>
    private Vector3 _scheduledWaveImpact;
    /// <summary>
    /// Set by each shot and cleared only by a hit. While it is set, the Fall flag is left alone in
    /// the air.
    /// </summary>
    private bool _isShooting;

    public RagdollRig RagdollAnimator { get; set; } = null!;

    public Humanoid Humanoid { get; set; } = null!;

    public RigAnimator BodyAnimator { get; set; } = null!;

    public RagdollMagnet RopeAttacher { get; set; } = null!;

    public LineVisual LineRend { get; set; } = null!;

    public float LeftHandToRightHandPushPower { get; set; }

    public LayerMask CatchLayer { get; set; }

    public float WavingImputPower { get; set; } = 1f;

    public bool IsAttached { get; private set; }

    /// <summary>
    /// Turns the direction by the camera's rotation, then flattens it; with no main camera it is
    /// only flattened.
    /// </summary>
    public static Vector3 GetCameraDirection(Vector3 direction) =>
        ((Camera.Main?.Transform.Rotation ?? Quaternion.Identity) * direction).Horizontal;

    public void ShotWeb()
    {
        _isShooting = true;
        if (Camera.Main?.Transform is not { } view || Humanoid.IsDead || Humanoid.IsRagdollDead
            || !Cast.Ray(view.Position, view.Forward, out RayHit hit, mask: CatchLayer, triggers: Triggers.Ignore))
        {
            return;
        }

        (_isShooting, IsAttached) = (false, true);
        RagdollAnimator.FallingPose.IsEnabled = false;
        RopeAttacher.IsEnabled = LineRend.IsEnabled = true;

        // A low hold still lifts the feet off the ground, and never the hand up into an awning.
        float room = hit.Point.Y - Transform.Position.Y - HangingHeight * Humanoid.Scale;
        // At scale 1, with the root at height 0, a hit at 3.5 leaves 3.5 - 2.4 = 1.1 of rope. One
        // at 2 gives -0.4 and is raised to 0.5, one at 8 gives 5.6 and is cut to 3.
        RopeAttacher.Length = Math.Clamp(room, ShortestRope, LongestRope);
        RopeAttacher.Transform.SetPose(hit.Point, Quaternion.Looking(view.Forward.Horizontal));
        // Paired with LetUp in Detach, which passes the same object.
        Humanoid.KeepDown(this);
        Humanoid.AnimationPlayer.FadeTo("Attached", fadeSeconds: 1f);
        _attached.Invoke();
    }

    public void Detach()
    {
        RopeAttacher.IsEnabled = LineRend.IsEnabled = false;
        // What follows runs only after a real hold, so LetUp is not called here without a
        // KeepDown.
        if (!IsAttached)
            return;

        IsAttached = false;
        RagdollAnimator.FallingPose.IsEnabled = !Humanoid.IsGrabbed;
        Humanoid.LetUp(this);
    }

    /// <summary>Swings the legs, at the next physics step.</summary>
    public void WaveImpact(Vector3 direction) => _scheduledWaveImpact = direction;

    public void OnJump()
    {
        if (IsAttached)
            Detach();
        else
            BodyAnimator.FadeTo("Jump", JumpFade);
    }

    protected override void WhenStarted()
    {
        _leftHand = RagdollAnimator.Bone(HumanBone.LeftHand)!;
        _rightHand = RagdollAnimator.Bone(HumanBone.RightHand)!;
        RagdollAnimator.GetUp.StartProgress = GetUpStart;
    }

    // The ragdoll keeps the root with the swinging body by itself, which leaves only the rope to draw.
    protected override void AfterUpdates()
    {
        if (IsAttached)
            (LineRend.Points[0], LineRend.Points[1]) = (_rightHand.Dummy.Position, RopeAttacher.Transform.Position);
    }

    protected override void EachPhysicsStep()
    {
        if (_scheduledWaveImpact != Vector3.Zero)
            Wave();

        float easeSeconds = 2f * Clock.Step;
        if (IsAttached)
        {
            if (LeftHandToRightHandPushPower > 0f)
                _leftHand.DragTowards(_rightHand.Body.Position, LeftHandToRightHandPushPower * HandDrag);

            RagdollAnimator.EaseMuscleMultiplier(HangingMuscles, easeSeconds);
        }
        else if (RagdollAnimator.IsDown)
        {
            bool isGrounded = BodyAnimator.Flag(MotionParameters.Grounded);
            RagdollAnimator.EaseMuscleMultiplier(isGrounded ? 1f : FallingMuscles, easeSeconds);
            // On the ground this clears Fall. In the air it is true only above a speed of 3, and
            // after a missed shot it is not written at all.
            if (isGrounded || !_isShooting)
                BodyAnimator.Set(MotionParameters.Fall, !isGrounded && RagdollAnimator.Core.Velocity.Length() > FlailingSpeed);
        }
    }

    /// <summary>
    /// Clears the pending wave so that it pushes once. Both legs and the first two core bones each
    /// get the full impulse, not a share of it.
    /// </summary>
    private void Wave()
    {
        Vector3 impulse = _scheduledWaveImpact * WavingImputPower;
        _scheduledWaveImpact = Vector3.Zero;
        RagdollAnimator.Push(RagdollAnimator.Chain(ChainKind.LeftLeg)!, impulse);
        RagdollAnimator.Push(RagdollAnimator.Chain(ChainKind.RightLeg)!, impulse);
        RagdollAnimator.Push(RagdollAnimator.Core.Bones[0], impulse);
        RagdollAnimator.Push(RagdollAnimator.Core.Bones[1], impulse);
    }
}
