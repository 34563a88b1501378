using Tarnwick.Engine.Physics;

/// <summary>Drives its joint to the local rotation of a model.</summary>
public sealed class MuscleTest : Component
{
    [Authored] internal Transform _target = null!;

    private Quaternion _startRotation;

    private AxisJoint Joint => field ??= Require<AxisJoint>();

    protected override void WhenStarted() => _startRotation = Transform.LocalRotation;

    protected override void EachPhysicsStep() => Joint.TargetRotation = _target.LocalRotation.Inverted * _startRotation;
}
