using Tarnwick.Engine.Physics;

/// <summary>Feeds a joint's drive with the world position of an object.</summary>
public sealed class SetJointTarget : Component
{
    [Authored] internal Transform _target = null!;
    [Authored] internal AxisJoint _configurableJoint = null!;

    protected override void EachFrame() => _configurableJoint.TargetPosition = _target.Position;
}
