/*
 * Every physics step aims _joint at the target, then writes the spring settings to the muscles and
 * the pelvis again. That rewriting is what lets a changed field take effect while the scene runs.
 * The pelvis has settings of its own, apart from those the muscles share.
 */
using Tarnwick.Engine.Physics;

/// <summary>Turns a jointed body to face a target, with springs whose strength can be tuned while it runs.</summary>
public sealed class RagdollBodyTest : Component
{
    [Authored] internal Transform _target = null!;
    [Authored] internal AxisJoint _joint = null!;
    [Authored] internal Transform _pelvisTransform = null!;
    [Authored] internal AxisJoint _pelvis = null!;
    [Authored] internal AxisJoint[] _muscles = [];
    [Authored] internal float spring, damper, maxForce;
    [Authored] internal float pelvisSpring, pelvisDamper, pelvisMaxForce;

    protected override void EachPhysicsStep()
    {
        // Flattened, so a target above or below does not tip the body; the joint is given the
        // inverse of the facing.
        _joint.TargetRotation = Quaternion.Looking((_target.Position - _pelvisTransform.Position).Horizontal).Inverted;
        _joint.TargetPosition = _target.Position;
        foreach (AxisJoint muscle in _muscles)
            Drive(muscle, new AxisDrive(spring, damper, maxForce));

        Drive(_pelvis, new AxisDrive(pelvisSpring, pelvisDamper, pelvisMaxForce));
    }

    private static void Drive(AxisJoint joint, AxisDrive drive)
    {
        joint.SetTurns(AxisFreedom.Free);
        (joint.RotationDrive, joint.SlerpDrive) = (RotationDriveKind.Slerp, drive);
    }
}
