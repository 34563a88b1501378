/*
 * Puts a body in a vehicle's seat and gets it out again. Drive halts movement, ties hands and feet
 * to the vehicle's targets and parents the body to the seat, with its root no longer solid.
 * StopDrive leaves the seat at once but ends the driving two physics steps later in StepOut, while
 * BreakDrive does both immediately. Both ways use LeaveSeat, which undoes the seating, and
 * EndDriving, which makes the root solid, gives walking back and raises DriveBreaked. IsDriving
 * can therefore still be true after _isSeated has turned false.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

// Sitting in a vehicle. The vehicle decides when; this is what happens to the driver.
public partial class Humanoid
{
    /// <summary>A bare head's height, less the thickness of a roof.</summary>
    private const float SeatedUprightUpTo = 1.76f;

    private static readonly Vector3 SeatOffset = new(0f, -1.1f, -0.15f);
    private static readonly MotionId SeatedState = "Grounded Directional";

    private DriverSetup? _driverSetup;
    private Transform? _parentOnFoot;
    private bool _isSeated;
    private Routine? _stopDriving;

    /// <summary>Driving has ended, in whichever way.</summary>
    public event Action? DriveBreaked;

    [field: NotCopied]
    public bool IsDriving { get; set; }

    [field: NotCopied]
    public Vehicle? DrivingVehicle { get; set; }

    /// <summary>Inside a sound tank, where no blast, blow or bite reaches.</summary>
    public bool IsUnderArmour => DrivingVehicle is Tank { IsFunctional: true };

    /// <summary>Where a driver would stand after getting out.</summary>
    public Transform? ExitPoint => IsDriving ? _driverSetup?.ExitPoint.IfAlive() : null;

    /// <summary>Makes the next exit throw the driver out, at <see cref="StopDriveRagdollVelocity"/>.</summary>
    public bool StopDriveRagdollIsEnabled { get; set; }

    public Vector3 StopDriveRagdollVelocity { get; set; }

    /// <summary>
    /// Drive does not check this. A seated body's root is kinematic, so it is false for someone who
    /// is in a seat already.
    /// </summary>
    public bool CanDrive => !RagdollAnimator.IsDown && !_rigidbody.IsKinematic && Size == HumanoidSize.Normal;

    public void Drive(DriverSetup driverSetup, Vehicle vehicle)
    {
        if (!IsInitialized)
        {
            StartRoutine(WhenInitialized(() => Drive(driverSetup, vehicle)));
            return;
        }

        // An exit from the last vehicle may still be under way, and its EndDriving would end this
        // new drive.
        _stopDriving?.Stop();
        (_driverSetup, DrivingVehicle) = (driverSetup, vehicle);
        PutCurrentGrabbedObjectToSlot();
        UngrabCharacter();
        // ActivateHardOptimisation below passes over a body that is not standing.
        if (RagdollAnimator.IsDown)
            RagdollAnimator.Stand();

        HaltMovement();
        HumanoidIK.ApplyLeftHandIKTarget(driverSetup.LeftHandIKRoot);
        HumanoidIK.ApplyRightHandIKTarget(driverSetup.RightHandIKRoot);
        HumanoidIK.ApplyLeftLegIKTarget(driverSetup.LeftLegIKRoot);
        HumanoidIK.ApplyRightLegIKTarget(driverSetup.RightLegIKRoot);
        SitOn(driverSetup.PelvisRoot, SlouchUnder(driverSetup.Headroom));
        ActivateHardOptimisation();
        IsDriving = true;
    }

    /// <summary>Gets out, which takes two physics steps.</summary>
    public void StopDrive(bool activateAI)
    {
        if (!IsInitialized)
        {
            StartRoutine(WhenInitialized(() => StopDrive(activateAI)));
            return;
        }

        if (!IsDriving)
            return;

        DeactivateAI();
        LeaveSeat(isLimp: StopDriveRagdollIsEnabled);
        // The flag is handed over before the next line clears it, so it holds for a single exit.
        _stopDriving = StartRoutine(StepOut(activateAI, isThrownOut: StopDriveRagdollIsEnabled));
        StopDriveRagdollIsEnabled = false;
    }

    /// <summary>Leaves the seat at once, and limp.</summary>
    public void BreakDrive()
    {
        if (!IsDriving)
            return;

        LeaveSeat(isLimp: true);
        EndDriving();
    }

    private void HaltMovement()
    {
        // A landing that is still settling would make the root non-kinematic again under the
        // seated driver.
        StopSettling();
        StopAttackActions();
        _flyingMovement.Stop(immediate: true);
        _rootMotionMovement.Stop(immediate: true);
        SetFlying(false);
        _flyingMovement.Deactivate(saveVelocity: false);
        // After SetFlying, which switches this component on.
        _rootMotionMovement.IsEnabled = false;
        AnimationPlayer.ReturnToController(fadeSeconds: 0f);
        _animator.Restart();
        _animator.Set(MotionParameters.OnGround, true);
        _animator.Play(SeatedState);
    }

    /// <summary>
    /// How far the body must sink for its tallest mesh to fit. A top at 1.90 with 0.10 of room
    /// gives 1.90 - 1.76 - 0.10 = 0.04. Shorter bodies, visuals without a mesh and seats with no
    /// headroom value give 0, never less.
    /// </summary>
    private float SlouchUnder(float? headroom) => headroom is { } room
        ? _meshesRoot.GetAllInChildren<SkinnedVisual>().Select(skin => skin.Mesh?.Bounds.Max.Y - SeatedUprightUpTo - room ?? 0f)
            .Append(0f).Max()
        : 0f;

    private void SitOn(Transform seat, float slouch)
    {
        // A change from seat to seat keeps the first parent, or the body would later be put back
        // on the old seat.
        if (!_isSeated)
            (_parentOnFoot, _isSeated) = (Transform.Parent, true);

        CloseHands();
        SetRootSolid(false);
        Transform.SetParent(seat);
        Transform.SetLocalPose(SeatOffset + Vector3.Down * slouch, Quaternion.Identity);
    }

    /// <summary>Someone limp falls off an open seat. From a closed vehicle everyone comes out at the door.</summary>
    private void LeaveSeat(bool isLimp)
    {
        // Someone who has left the seat and is still stepping out is not put at the door a second
        // time.
        bool usesDoor = _isSeated && (!isLimp || _driverSetup!.Headroom is not null);
        Vector3? exit = usesDoor && ExitPoint is { } usual ? WayOut.Of(DrivingVehicle!.Transform, usual.Position) : null;
        _stopDriving?.Stop();
        HumanoidIK.ResetLeftHandIK();
        HumanoidIK.ResetRightHandIK();
        HumanoidIK.ResetLeftLegIK();
        HumanoidIK.ResetRightLegIK();
        Transform.SetParent(_parentOnFoot.IfAlive());
        _isSeated = false;
        CloseHands();
        if (exit is { } place)
            RagdollAnimator.Teleport(place, Quaternion.Identity);
        else if (isLimp && DrivingVehicle.IfAlive() is { } vehicle)
            SceneObject.Add<PassesThroughVehicle>().Begin(_rigidbody, RagdollAnimator, vehicle);
    }

    private void EndDriving()
    {
        SetRootSolid(true);
        _rootMotionMovement.IsEnabled = true;
        _rootMotionMovement.Activate();
        (IsDriving, DrivingVehicle, _stopDriving) = (false, null, null);
        // The driving state is cleared by now, so a listener that calls BreakDrive finds nothing
        // left to do.
        DriveBreaked?.Invoke();
    }

    private IEnumerator<Wait> StepOut(bool activateAI, bool isThrownOut)
    {
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        ActivateHardOptimisation();
        EndDriving();
        if (activateAI)
            ActivateAI();

        if (!isThrownOut)
            yield break;

        // EndDriving has run, so the BreakDrive that a fall sets off returns at once and does not
        // stop this routine.
        RagdollAnimator.Fall();
        yield return Wait.PhysicsStep;
        yield return Wait.PhysicsStep;
        // Read only now, four physics steps after StopDrive, so the velocity must keep its value
        // until then.
        RagdollAnimator.PushAll(StopDriveRagdollVelocity);
    }
}
