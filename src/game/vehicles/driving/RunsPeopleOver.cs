using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Bowls over whoever the vehicle beside it drives into, if they are lighter than it is, and is not moved by them.</summary>
public sealed class RunsPeopleOver : Component
{
    private const float MinSpeed = 3f;

    /// <summary>The share of the speed that lifts the victim, over the bonnet rather than under the wheels.</summary>
    private const float Lift = 0.3f;

    private Body _body = null!;
    private Vector3 _velocity;
    private Vector3 _spin;

    protected override void WhenCreated() => _body = Require<Body>();

    protected override void EachPhysicsStep() => (_velocity, _spin) = (_body.Velocity, _body.AngularVelocity);

    protected override void WhenContactBegins(Contact contact)
    {
        ShrugOffLimb(contact);
        float speed = -Vector3.Dot(_velocity, contact.Normal);
        if (speed < MinSpeed || VictimOf(contact) is not { IsDown: false } victim || victim.TotalMass > _body.Mass)
            return;

        // The bones of someone standing are immovable, and would stop the vehicle like a post.
        _body.Velocity = _velocity * (_body.Mass / (_body.Mass + victim.TotalMass));
        _body.AngularVelocity = _spin;
        victim.Fall();
        victim.SetVelocity(_velocity + Vector3.Up * (speed * Lift));
    }

    protected override void WhileInContact(Contact contact) => ShrugOffLimb(contact);

    /// <summary>An animated limb is unstoppable, so the knee of someone who runs into a parked car would send it rolling.</summary>
    private void ShrugOffLimb(Contact contact)
    {
        if (contact.Body is { IsKinematic: true } && RagdollBone.Of(contact.Collider)?.Rig.TotalMass < _body.Mass
            && _body.Velocity.LengthSquared() > _velocity.LengthSquared())
            (_body.Velocity, _body.AngularVelocity) = (_velocity, _spin);
    }

    private static RagdollRig? VictimOf(Contact contact) => contact.Collider.SceneObject.Layer is Layers.Character or Layers.Player
        ? contact.Body?.GetInChildren<RagdollRig>()
        : RagdollBone.Of(contact.Collider)?.Rig;
}
