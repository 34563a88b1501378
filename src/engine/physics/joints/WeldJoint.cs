namespace Tarnwick.Engine.Physics;

/// <summary>Welds two bodies together as they stand.</summary>
public sealed class WeldJoint : Joint
{
    private protected override void Describe(ref JointSettings settings)
    {
    }
}
