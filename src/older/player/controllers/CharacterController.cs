namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Graphs;

/// <summary>Walks and fights as a puppet character, and chooses the stance and the view that go with that.</summary>
public sealed partial class CharacterController(
    IInputService inputService, IGameplayTasksService? gameplayTasksService, IPlayer player, ICharacter character)
    : CapabilityController(inputService, player)
{
    /// <summary>How many degrees beside the way that a body faces its blows still land.</summary>
    private const float BlowSpread = 15f;

    /// <summary>Where shots cross the plane that everybody stands in, as a gun is held beside it.</summary>
    private const float GazeDistance = 8f;

    /// <summary>From the eyes to a chest. A level shot would pass between the head and the shoulder.</summary>
    private const float GazeDrop = 0.5f;

    private Vector3 _side = Vector3.Right;

    private RagdollCharacterController Body => character.RagdollCharacterController;

    /// <summary>Seen from the side, a body looks, strikes and shoots the way it points.</summary>
    private bool AimsByView => !character.TPPSetup.RotationFreeze;

    private bool IsInCombat => character.CurentCharacterStandMode == CharacterStandMode.Combat;

    private Vector3 AimPoint => Body.Require<Game.Character.CharacterCombat>().FindAimPoint(Camera.Camera.Transform);

    public override void Init()
    {
        character.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
        SetPlayerControlled(true);
        Camera.SetObserveSetup(character.IsBalanced ? character.TPPSetup : character.TPPLoseBalanceCameraSetup);
        Player.PlayerDetector.Activate();
        Subscribe();
    }

    public override void Update()
    {
        Vector3 direction = AsSeenFromCamera(Input.Humanoid.Move.Vector);
        character.Move(new Vector2(direction.X, direction.Z));
        if (!AimsByView)
            LookSideways(direction.X);

        // Seen from behind, a body faces the view only while it strikes or throws.
        bool isConcentrated = character.CurentCharacterStandMode == CharacterStandMode.Concentrated;
        if (IsThirdPerson && isConcentrated && !character.CharacterAnimator.IsActing)
            Relax();
    }

    /// <summary>Even a tap turns the body all the way, or its shots would leave the plane.</summary>
    private void LookSideways(float move)
    {
        if (move != 0f)
            _side = Vector3.Right * MathF.Sign(move);

        character.LookAt(character.FPPSetup.Root.Position + _side * GazeDistance + Vector3.Down * GazeDrop);
        Body.Motor.FacesLook = true;
    }

    protected override void HandBack()
    {
        character.StopShooting();
        SetPlayerControlled(false);
    }

    private void Subscribe()
    {
        OnPerformed(Input.Humanoid.Crouch, Unless(() => character.CrouchBlocked, character.SwitchCrouch));
        OnPerformed(Input.Humanoid.Jump, Unless(() => Body.IsGiant, character.Jump));
        OnPerformed(Input.Humanoid.SwitchViewMode, SwitchView);
        OnPerformed(Input.Humanoid.CombatMode, ToggleCombat);
        OnPerformed(Input.Humanoid.Kick, Unless(() => character.KickBlocked, () => Strike(character.Kick)));
        OnPerformed(Input.Humanoid.Punch, () => Strike(character.Punch));
        OnPerformed(Input.Humanoid.Grab, Grab);
        OnPerformed(Input.Humanoid.Throw, Throw);
        OnPerformed(Input.Humanoid.Drive, Drive);
        OnPerformed(Input.Humanoid.Shot, Shoot);
        OnCanceled(Input.Humanoid.Shot, character.StopShooting);
        OnPerformed(Input.Humanoid.Hit, () => Strike(character.Hit));
        OnPerformed(Input.Humanoid.Aim, ToggleAim);
        OnPerformed(Input.Humanoid.Controll, TakeControl);
        OnPerformed(Input.Humanoid.BreakControll, GiveMindBack);
        OnPerformed(Input.Humanoid.Ragdoll, Unless(() => Body.IsGiant, Body.LoseBalanceByRagdoll));

        character.LoseBalance += WatchFall;
        character.RegainBalance += WatchFromBehind;
        OnRelease(() =>
        {
            character.LoseBalance -= WatchFall;
            character.RegainBalance -= WatchFromBehind;
        });
    }

    private static Action Unless(Func<bool> isBlocked, Action act) => () =>
    {
        if (!isBlocked())
            act();
    };

    private void SetPlayerControlled(bool isControlled)
    {
        ShowHead(true);
        bool isAimed = isControlled && AimsByView;
        Body.LookTarget = isAimed ? Camera.Target : null;
        Body.Get<GraphOwner>()?.IsEnabled = !isControlled;
        Body.Motor.InstantSmoothRotation = !isControlled;
        Body.Get<Game.Character.CharacterCombat>()?.PlayerView = isAimed ? Camera.Camera.Transform : null;
        character.ShotFromPlayer = isControlled;
    }

    /// <summary>A blow goes where the body points, so one that points elsewhere turns to what is seen. That slows a runner.</summary>
    private void Strike(Action blow)
    {
        if (AimsByView && character.CurentCharacterMoveMode == CharacterMoveMode.Directional && character.CurentShootable is null)
            FaceAim();

        blow();
    }

    /// <summary>The camera looks past the body's shoulder, and whoever stands close is well to the side of that line.</summary>
    private void FaceAim()
    {
        Vector3 aim = AimPoint;
        if (MathF.Abs(Maths.DeltaAngle(character.TargetRoot.Angles.Y, (aim - character.TargetRoot.Position).Yaw)) <= BlowSpread)
            return;

        character.ApplyCharacterSetup(CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
        Camera.Target.Position = aim;
    }

    private void ShowHead(bool isShown) =>
        character.CharacterAnimator.Animator.Bone(HumanBone.Head)!.LocalScale = Vector3.One * (isShown ? Body.BaseHeadScale : 0f);

    private void WatchFall()
    {
        ShowHead(true);
        Camera.SetObserveSetup(character.TPPLoseBalanceCameraSetup);
    }

    private void WatchFromBehind() => Camera.SetObserveSetup(character.TPPSetup);

    private void LookThroughEyes()
    {
        if (character.FPPSetup.Blocked)
            return;

        ShowHead(false);
        Camera.SetObserveSetup(character.FPPSetup);
    }

    private void Relax()
    {
        if (!IsThirdPerson)
        {
            character.ApplyCharacterSetup(CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
            return;
        }

        // A throw may end after its thrower has fallen, and the camera must stay with the body then.
        if (character.IsBalanced)
            WatchFromBehind();
        character.ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
    }

    private void RaiseWeapon()
    {
        if (character.CurentShootable is not null)
            TakeCombatStance();
    }

    private void TakeCombatStance()
    {
        CharacterMoveMode moveMode = AimsByView ? CharacterMoveMode.Strafe : CharacterMoveMode.Directional;
        character.ApplyCharacterSetup(CharacterStandMode.Combat, moveMode);
        if (IsThirdPerson)
            Camera.SetObserveSetup(character.TPPCombatCameraSetup);
    }

    private void ToggleCombat()
    {
        if (IsInCombat)
            Relax();
        else
            RaiseWeapon();
    }

    private void Shoot()
    {
        if (IsInCombat)
            character.Shot();
        else
            RaiseWeapon();
    }

    private void ToggleAim()
    {
        if (!character.IsBalanced)
            return;

        if (!character.IsAiming)
        {
            RaiseWeapon();
            LookThroughEyes();
        }

        character.Aim(!character.IsAiming);
    }

    private void SwitchView()
    {
        if (!character.IsBalanced)
            return;

        if (IsThirdPerson)
        {
            LookThroughEyes();
        }
        else
        {
            character.Aim(false);
            ShowHead(true);
            WatchFromBehind();
        }

        if (IsInCombat)
            TakeCombatStance();
        else
            Relax();
    }
}
