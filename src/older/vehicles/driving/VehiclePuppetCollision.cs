using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Lets a vehicle plough through a puppet without slowing, and wakes the puppet to take the blow.</summary>
public sealed class VehiclePuppetCollision : Component
{
    [Authored] internal Body _rigidbody = null!;

    private Vector3 _velocity;

    protected override void EachPhysicsStep() => _velocity = _rigidbody.Velocity;

    protected override void WhenContactBegins(Contact contact)
    {
        if (contact.Body is not { } body || Havoc.FrailMuscleOf(body) is not { } muscle)
            return;

        _rigidbody.Velocity = _velocity;
        muscle.Puppet.Mode = PuppetMode.Active;
    }
}
