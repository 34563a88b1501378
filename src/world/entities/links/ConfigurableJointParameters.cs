/*
 * Stores a complete joint setup as an asset and writes it onto a joint in one call.
 * ApplyParametersToJoint hands the joint to three helpers for frame, limits and drives, then sets
 * the break thresholds, collision and mass scales itself. Nothing is read from the joint and the
 * preset is not changed by applying it, so one preset can serve many joints.
 */
using Tarnwick.Engine.Physics;

/// <summary>One hand-made tuning of a configurable joint. A new one locks all six motions and never breaks.</summary>
public sealed class ConfigurableJointParameters : Asset
{
    /// <summary>Whether the preset's anchor replaces the one that the joint's maker placed.</summary>
    [Authored] internal bool _keepSelfAnchor;
    [Authored] internal Vector3 _anchor;
    [Authored] internal Vector3 _axis;
    [Authored] internal bool _autoconfigureConnectedAnchor = true;
    [Authored] internal Vector3 _connectedAnchor;
    [Authored] internal Vector3 _secondaryAxis;

    /// <summary>
    /// The motions have no initialiser, so the locked start rests on the zero value of AxisFreedom.
    /// </summary>
    [Authored] internal AxisFreedom _xMotion;
    [Authored] internal AxisFreedom _yMotion;
    [Authored] internal AxisFreedom _zMotion;
    [Authored] internal AxisFreedom _angularXMotion;
    [Authored] internal AxisFreedom _angularYMotion;
    [Authored] internal AxisFreedom _angularZMotion;

    [Authored] internal LimitSpring _linearLimitSpring;
    [Authored] internal AxisLimit _linearLimit;
    [Authored] internal LimitSpring _angularXLimitSpring;
    [Authored] internal AxisLimit _lowAngularXLimit;
    [Authored] internal AxisLimit _highAngularXLimit;
    [Authored] internal LimitSpring _angularYZLimitSpring;
    [Authored] internal AxisLimit _angularYLimit;
    [Authored] internal AxisLimit _angularZLimit;

    [Authored] internal Vector3 _targetPosition;
    [Authored] internal Vector3 _targetVelocity;
    [Authored] internal AxisDrive _xDrive = Slack;
    [Authored] internal AxisDrive _yDrive = Slack;
    [Authored] internal AxisDrive _zDrive = Slack;
    [Authored] internal Quaternion _targetRotation;
    [Authored] internal Vector3 _targetAngularVelocity;
    [Authored] internal RotationDriveKind _rotationDriveMode;
    [Authored] internal AxisDrive _angularXDrive = Slack;
    [Authored] internal AxisDrive _angularYZDrive = Slack;
    [Authored] internal AxisDrive _slerpDrive = Slack;

    [Authored] internal bool _configuredInWorldSpace;
    [Authored] internal bool _swapBodies;
    /// <summary>
    /// No finite force reaches infinity, so the joint holds until a preset sets a threshold. The
    /// plain float default of zero would be the lowest threshold instead.
    /// </summary>
    [Authored] internal float _breakForce = float.PositiveInfinity;
    [Authored] internal float _breakTorque = float.PositiveInfinity;
    [Authored] internal bool _enableCollision;
    /// <summary>
    /// One is the neutral factor; the plain default of zero would scale the mass away.
    /// </summary>
    [Authored] internal float _massScale = 1f;
    [Authored] internal float _connectedMassScale = 1f;

    /// <summary>
    /// With neither spring nor damper a drive exerts no pull, so an axis is driven only once a
    /// preset authors it.
    /// </summary>
    private static AxisDrive Slack => new(Spring: 0f, Damper: 0f);

    /// <summary>The joint's maker sets its connected body first.</summary>
    public void ApplyParametersToJoint(AxisJoint joint)
    {
        ApplyFrame(joint);
        ApplyLimits(joint);
        ApplyDrives(joint);
        joint.BreakForce = _breakForce;
        joint.BreakTorque = _breakTorque;
        joint.BodiesCollide = _enableCollision;
        joint.MassScale = _massScale;
        joint.ConnectedMassScale = _connectedMassScale;
    }

    private void ApplyFrame(AxisJoint joint)
    {
        // The only conditional write: with the flag off, the joint keeps its maker's anchor and
        // the authored one is ignored.
        if (_keepSelfAnchor)
            joint.Anchor = _anchor;
        joint.Axis = _axis;
        // The switch and the authored connected anchor are both passed on, whatever the switch
        // says; which of them counts is left to the joint.
        joint.FindsConnectedAnchor = _autoconfigureConnectedAnchor;
        joint.ConnectedAnchor = _connectedAnchor;
        joint.SecondAxis = _secondaryAxis;
        joint.AxesAreInWorld = _configuredInWorldSpace;
        joint.SwapsBodies = _swapBodies;
    }

    /// <summary>
    /// Limits and springs are written whatever the motions are. Twist has separate low and high
    /// limits, while each swing axis has a single limit and both share one spring.
    /// </summary>
    private void ApplyLimits(AxisJoint joint)
    {
        (joint.MoveX, joint.MoveY, joint.MoveZ) = (_xMotion, _yMotion, _zMotion);
        (joint.TurnX, joint.TurnY, joint.TurnZ) = (_angularXMotion, _angularYMotion, _angularZMotion);
        (joint.Reach, joint.ReachSpring) = (_linearLimit, _linearLimitSpring);
        (joint.MinTwist, joint.MaxTwist, joint.TwistSpring) = (_lowAngularXLimit, _highAngularXLimit, _angularXLimitSpring);
        (joint.MaxSwingY, joint.MaxSwingZ, joint.SwingSpring) = (_angularYLimit, _angularZLimit, _angularYZLimitSpring);
    }

    /// <summary>
    /// Targets work only through their drives: a position needs a spring and a velocity a damper,
    /// so a preset that authors a target alone moves nothing.
    /// </summary>
    private void ApplyDrives(AxisJoint joint)
    {
        (joint.TargetPosition, joint.TargetVelocity) = (_targetPosition, _targetVelocity);
        (joint.DriveX, joint.DriveY, joint.DriveZ) = (_xDrive, _yDrive, _zDrive);
        (joint.TargetRotation, joint.TargetSpin) = (_targetRotation, _targetAngularVelocity);
        // The twist, swing and slerp drives are all written, whichever kind is chosen here.
        joint.RotationDrive = _rotationDriveMode;
        (joint.TwistDrive, joint.SwingDrive, joint.SlerpDrive) = (_angularXDrive, _angularYZDrive, _slerpDrive);
    }
}
