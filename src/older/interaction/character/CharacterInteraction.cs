/*
 * Moves a character between walking and sitting. Drive shuts down the motor, puppet and animator,
 * makes the body kinematic, and hangs the animated body on the seat with its hips, hands and feet
 * pinned; without a vehicle it hides that body instead. StopDrive undoes this through StandAt, and
 * then applies what its arguments ask for: a velocity, the seated pose, or both. StopInteract and
 * Dispose take the same way out, but just for someone who is seated.
 */
using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Puppets;

/// <summary>Seats a puppet character and lets it out again. Only its animated body rides along, pinned to the seat.</summary>
public sealed class CharacterInteraction : CapabilityComponent, IDriver
{
    [Authored] internal Body _characterBody = null!;
    [Authored] internal HealthContainer _health = null!;
    [Authored] internal RagdollCharacterController _character = null!;

    /// <summary>
    /// Kept apart from CurrentVehicle because Drive accepts a null vehicle, and such a driver still
    /// has to be let out.
    /// </summary>
    private bool _isSeated;

    public override string Name => "CHARACTER INTERACTION";

    public bool DrivingBlocked { get; set; }

    public bool DrivingDisabled { get; set; }

    public IVehicle? CurrentVehicle { get; private set; }

    public Body Driver => _characterBody;

    private Transform AnimatedBody => _character.CharacterAnimator.Transform;

    private Puppet Puppet => _character.Puppet;

    public override void Dispose() => StopInteract();

    /// <summary>Takes the animated body back from the seat. Someone on foot stays where they are.</summary>
    public override void StopInteract()
    {
        // StopDrive itself does not ask whether anyone is seated, so without this check it would
        // reset and teleport a character on foot. The position passed is where the seat has
        // carried the body.
        if (_isSeated && AnimatedBody.IsAlive())
            StopDrive(DriverStopDriveArgs.Make(CurrentVehicle).WithPosition(AnimatedBody.Position));
    }

    public void Drive(DriverDriveArgs args)
    {
        (CurrentVehicle, _isSeated) = (args.Vehicle, true);
        _character.Motor.IsEnabled = false;
        Puppet.DisableNow();
        Puppet.IsEnabled = false;
        // Clears waiting callbacks and triggers as well, so that a throw begun on foot does not go
        // off after the ride.
        _character.CharacterAnimator.BreakOffActions();
        _character.CharacterAnimator.Animator.IsEnabled = false;
        SetBodyFree(false);

        if (CurrentVehicle is null)
            AnimatedBody.SceneObject.SetActive(false);
        else
            SitIn(CurrentVehicle);

        // Comes after the change of parent, so that the body sits exactly at the seat's origin.
        AnimatedBody.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    public void StopDrive(DriverStopDriveArgs args)
    {
        // A vehicle may put out a driver who was deleted in the seat.
        if (!AnimatedBody.IsAlive())
            return;

        // Must be read before StandAt, which resets the body and animates it into its standing
        // pose.
        var seatedPose = PoseStorage.FromRecursive(AnimatedBody);
        _character.FullBodyIK.ReleaseAll();
        StandAt(args.Position, args.Rotation);
        // Whoever died in the seat falls at once instead of standing up.
        if (_health.IsHealthEnded)
            _character.LoseBalanceImmediatly(agony: false);

        (CurrentVehicle, _isSeated) = (null, false);
        // Follows StandAt, which has by then made the body free and the puppet active.
        if (args.ApplyUnpinAndVelocity)
            _character.UnpinAndSetVelocity(args.Velocity);

        if (args.ApplyPoseStorage)
            StartRoutine(TakePose(seatedPose));
    }

    /// <summary>The puppet character answers this itself.</summary>
    public void KnockOut(IVehicle vehicle, Vector3 direction)
    {
    }

    /// <summary>The puppet character answers this itself.</summary>
    public void UnpinAndSetVelocity(Vector3 velocity)
    {
    }

    private void SitIn(IVehicle vehicle)
    {
        DriverData seat = vehicle.DriverData;
        LimbPins pins = _character.FullBodyIK;
        AnimatedBody.SetParent(seat.Parent);
        pins.Hips.Hold(seat.BodyIK);
        pins.LeftHand.Hold(seat.LeftHandIK, turns: true, seat.LeftHandBendIK);
        pins.RightHand.Hold(seat.RightHandIK, turns: true, seat.RightHandBendIK);
        // Feet take on the turn of their holds on a bike; in other vehicles the hold leaves their
        // turning out.
        pins.LeftFoot.Hold(seat.LeftFootIK, turns: vehicle is IBike);
        pins.RightFoot.Hold(seat.RightFootIK, turns: vehicle is IBike);
    }

    private void StandAt(Vector3 position, Quaternion rotation)
    {
        _characterBody.Transform.SetPose(position, rotation);
        AnimatedBody.SceneObject.SetActive(true);
        AnimatedBody.SetParent(_character.Motor.Transform);
        AnimatedBody.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        Puppet.Teleport(position, rotation, toTargets: false);

        // A physics step may come before the next frame's animation, and would put the seated legs into the ground.
        _character.CharacterAnimator.Animator.IsEnabled = true;
        _character.CharacterAnimator.Animator.Advance(0f);
        _character.Motor.IsEnabled = true;
        // The puppet is enabled while kinematic and becomes active last, when the motor runs, the
        // body is free and the animator has given it a standing pose to follow.
        Puppet.Mode = PuppetMode.Kinematic;
        SetBodyFree(true);
        Puppet.IsEnabled = true;
        Puppet.Mode = PuppetMode.Active;
    }

    private void SetBodyFree(bool isFree)
    {
        _characterBody.IsKinematic = !isFree;
        _characterBody.DetectsCollisions = isFree;
        _characterBody.Interpolates = isFree;
    }

    private IEnumerator<Wait> TakePose(PoseStorage pose)
    {
        yield return Wait.PhysicsStep;
        foreach (Muscle muscle in Puppet.Muscles)
        {
            // Poses are matched by the name of the muscle's target. Severed muscles, and those
            // whose name was not stored, keep the pose they have.
            if (!muscle.IsSevered && pose.TransformNameToPoseMap.TryGetValue(muscle.Target.Name, out Pose seated))
                muscle.Transform.Pose = seated;
        }
    }
}
