using Tarnwick.Engine.Physics;

/// <summary>The joint that turns one physical bone after its animated twin.</summary>
public sealed class PhysicalMuscle
{
    [Authored] internal Quaternion startLocalRotation = Quaternion.Identity;
    [Authored] internal BonesPair physicalBone = null!;
    [Authored] internal Body rigidbody = null!;
    [Authored] internal AxisJoint configurableJoint = null!;
    [Authored] internal float pinPower = 1f;
}
