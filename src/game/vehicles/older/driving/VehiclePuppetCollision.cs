using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Lets a vehicle plough through a ragdoll without slowing, and wakes the ragdoll to take the blow.</summary>
public sealed class VehiclePuppetCollision : Component
{
    private const float GiantScale = 2f;

    [Authored] internal Body _rigidbody = null!;

    private Vector3 _velocity;

    protected override void EachPhysicsStep() => _velocity = _rigidbody.Velocity;

    protected override void WhenContactBegins(Contact contact)
    {
        if (contact.Collider.Transform.WorldScale.X > GiantScale || RagdollBone.Of(contact.Collider) is not { } bone)
            return;

        _rigidbody.Velocity = _velocity;
        bone.Rig.IsEnabled = true;
    }
}
