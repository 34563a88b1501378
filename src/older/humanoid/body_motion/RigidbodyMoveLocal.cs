using Tarnwick.Engine.Physics;

/// <summary>Carries a kinematic body exactly along with a target.</summary>
public sealed class RigidbodyMoveLocal : Component
{
    /// <summary>Takes the target's pose first, so that it can be read in another parent's space.</summary>
    [Authored] internal Transform helper = null!;

    public Body Rigidbody { get; set; } = null!;

    public Transform Target { get; set; } = null!;

    protected override void EachPhysicsStep()
    {
        helper.Pose = Target.Pose;
        Rigidbody.MoveTo(helper.Position, helper.Rotation);
    }
}
