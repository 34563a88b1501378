/*
 * Once a frame, turns key presses into sprint, crouch, lean and aiming state, then looks round,
 * runs the firing, walks the capsule and copies the state onto the rig and its animator. ReadKeys
 * comes first and Pose last, so that a key shows in the pose of the same frame, and Move sits
 * between them because it can end a sprint. A sprint shuts out the standing keys, and the ready
 * stance shuts out leaning and the gun, so entering either one first lets go of the trigger and
 * clears the lean.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Posing;

/// <summary>A shooter played with keyboard and mouse, seen from its own eyes or from behind.</summary>
public sealed partial class NewCharacter : Component
{
    private const float CrouchPace = 0.7f;
    private const float SprintLook = 0.4f, ReadyLook = 0.5f;

    private static readonly MotionId SprintFlag = "sprint", CrouchFlag = "crouch";

    /// <summary>How the gun is nudged, in degrees, on raising the sights and on leaning.</summary>
    [Authored] internal Vector2 aimMotion, leanMotion;

    /// <summary>The share of its height that the capsule keeps in a crouch.</summary>
    [Authored] internal float crouchHeight;
    [Authored] internal float walkingSpeed = 10f;
    [Authored] internal float sprintSpeed = 25f;
    [Authored] internal float smoothInput = 5f;
    [Authored] internal CapsuleMover controller = null!;

    private readonly KeyboardStride _stride = new();
    private Vector2 _lastMoveInput;
    private ActionState _actionState;
    private bool _isSprinting;
    private bool _isCrouching;

    private enum ActionState { None, Ready, Aiming, PointAiming }

    private ShooterRig Rig => field ??= GetInChildren<ShooterRig>()!;

    private RigAnimator Animator => Rig.Stance.Animator;

    /// <summary>
    /// A sprint takes its own speed whatever the crouch flag says; with the default values a
    /// crouched walk is 10 * 0.7 = 7.
    /// </summary>
    private float Speed => _isSprinting ? sprintSpeed : walkingSpeed * (_isCrouching ? CrouchPace : 1f);

    public void SprintPressed()
    {
        if (_isCrouching)
            return;

        // The trigger is not read during a sprint, so its release would be missed.
        OnFireReleased();
        (_isSprinting, _actionState, Rig.Lean) = (true, ActionState.None, 0);
    }

    public void SprintReleased() => _isSprinting = false;

    public void Crouch() => SetCrouching(true);

    public void Uncrouch() => SetCrouching(false);

    public void Punch() => Animator.Trigger("Hit");

    public void Kick() => Animator.Trigger("Kick");

    public void Throw() => Animator.Trigger("Throw");

    protected override void WhenStarted()
    {
        MouseLook.Capture();
        EquipWeapon();
    }

    protected override void WhenDestroyed() => MouseLook.Release();

    protected override void EachFrame()
    {
        ReadKeys();
        Look();
        KeepFiring();
        Move();
        Pose();
    }

    private void ReadKeys()
    {
        if (Keyboard.WentDown(Key.Escape))
            Host.RequestQuit();
        if (Keyboard.WentDown(Key.K))
            Kick();
        if (Keyboard.WentDown(Key.J))
            Punch();
        if (Keyboard.WentDown(Key.T))
            Throw();
        // A switch that is refused ends the reading for this frame: the keys tested below go
        // unread, while those above have already acted.
        if (Keyboard.WentDown(Key.P) && !TrySwitchCamera())
            return;
        if (Keyboard.WentDown(Key.LeftShift))
            SprintPressed();
        if (Keyboard.WentUp(Key.LeftShift))
            SprintReleased();
        if (Keyboard.WentDown(Key.F))
            ChangeWeapon();
        if (!_isSprinting)
            ReadStandingKeys();
    }

    private void ReadStandingKeys()
    {
        if (_actionState != ActionState.Ready)
        {
            ReadLeanKeys();
            ReadGunKeys();
        }

        if (Keyboard.WentDown(Key.C))
            SetCrouching(!_isCrouching);
        if (Keyboard.WentDown(Key.H))
            ToggleReady();
    }

    private void ReadLeanKeys()
    {
        // Letting go nudges the gun as well as pressing, since both change the lean.
        if (Keyboard.WentDown(Key.Q) || Keyboard.WentUp(Key.Q) || Keyboard.WentDown(Key.E) || Keyboard.WentUp(Key.E))
            Rig.Nudge(leanMotion);

        // Q wins when both keys are held, and with neither held the lean goes back to 0.
        Rig.Lean = Keyboard.IsHeld(Key.Q) ? 1 : Keyboard.IsHeld(Key.E) ? -1 : 0;
    }

    private void ToggleReady()
    {
        // The gun and lean keys go unread in the ready stance, so the trigger is let go and the
        // lean zeroed on the way in. Any state but Ready, aiming included, turns to Ready.
        OnFireReleased();
        (_actionState, Rig.Lean) = (_actionState == ActionState.Ready ? ActionState.None : ActionState.Ready, 0);
    }

    private void SetCrouching(bool isCrouching)
    {
        // Without this, a repeated call would scale the height a second time.
        if (_isCrouching == isCrouching)
            return;

        // The soles are measured before the height changes, and stay put. With height 2, centre 1
        // and crouchHeight 0.5 they lie at 0, so crouching gives height 1 and centre 0.5, and
        // standing up divides by 0.5 to get 2 and 1 back. This needs a crouchHeight above 0.
        float soles = controller.Center.Y - controller.Height / 2f;
        controller.Height *= isCrouching ? crouchHeight : 1f / crouchHeight;
        controller.Center = controller.Center with { Y = soles + controller.Height / 2f };
        _isCrouching = isCrouching;
    }

    private void Move()
    {
        Vector2 input = KeyboardStride.Keys;
        // A sprint ends when forward is not held or drops below the last frame's value, so the
        // test must run before _lastMoveInput is overwritten. Speed then gives the walking pace
        // within this same frame.
        if (input.Y <= 0f || input.Y < _lastMoveInput.Y)
            SprintReleased();

        Rig.Stride = _lastMoveInput = input;
        // Sideways input is dropped in a sprint. Follow has to come before Walk, which moves by
        // the smoothed stride.
        _stride.Follow(_isSprinting ? input with { X = 0f } : input, new Vector2(smoothInput), Animator);
        controller.Walk((Transform.Right * _stride.Smoothed.X + Transform.Forward * _stride.Smoothed.Y) * Speed);
    }

    private void Pose()
    {
        bool isReady = _actionState == ActionState.Ready;
        Rig.LookWeight = _isSprinting ? SprintLook : isReady ? ReadyLook : 1f;
        Rig.HipsWeight = _isCrouching ? 0f : 1f;
        Rig.IsLowered = _isSprinting || isReady;
        (Rig.UsesSights, Rig.PointsGun, Rig.Sways) = (IsAiming, _actionState == ActionState.PointAiming, !IsAiming);
        Animator.Set(SprintFlag, _isSprinting);
        Animator.Set(CrouchFlag, _isCrouching);
    }
}
