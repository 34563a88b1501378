using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Creatures;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// Bowls over whoever the vehicle drives into, if they are lighter than it is, and is not moved by them. It passes through those who
/// come to lie beneath it, or it would ride up on them. It stands beside the vehicle, and on each part of one that is built of parts.
/// </summary>
public sealed class RunsPeopleOver : Component
{
    private const float MinSpeed = 3f;

    /// <summary>The share of the speed that lifts the victim, over the bonnet rather than under the wheels.</summary>
    private const float Lift = 0.3f;

    /// <summary>How far up a touch must push the vehicle for the one touched to be beneath it, as the normal's height.</summary>
    private const float MinRise = 0.3f;

    private Body _body = null!;
    private Vector3 _velocity;
    private Vector3 _spin;

    private Vehicle? Vehicle => Get<Vehicle>() ?? Transform.Root.GetInChildren<Vehicle>();

    private IEnumerable<RunsPeopleOver> Parts => Vehicle?.Bodies.Select(body => body.Get<RunsPeopleOver>()).OfType<RunsPeopleOver>() ?? [];

    protected override void WhenCreated() => _body = Require<Body>();

    protected override void EachPhysicsStep() => (_velocity, _spin) = (_body.Velocity, _body.AngularVelocity);

    protected override void WhenContactBegins(Contact contact)
    {
        PassOver(contact);
        float speed = SpeedInto(contact);
        if (speed < MinSpeed || VictimOf(contact) is not { IsDown: false } victim || !Outweighs(victim, out float mass))
            return;

        // Someone who stands is held upright, and would stop the vehicle like a post.
        KeepMoving(mass / (mass + victim.TotalMass));
        victim.Fall();
        victim.SetVelocity(_velocity + Vector3.Up * (speed * Lift));
    }

    protected override void WhileInContact(Contact contact) => PassOver(contact);

    private void PassOver(Contact contact)
    {
        if (RagdollBone.Of(contact.Collider) is not { Rig: var victim } limb || !IsBeneath(limb, contact)
            || victim.Root.Get<PassesThroughVehicle>() is not null || !Outweighs(victim, out _))
            return;

        KeepMoving();
        victim.Root.SceneObject.Add<PassesThroughVehicle>().Begin(victim.Root.Require<Body>(), victim, Vehicle!);
    }

    /// <summary>
    /// Someone who lies with the feet against an upright front does not push it up, and would be shoved along. Those who lie on top do,
    /// where a limb catches on it. What drives into people throws their hips up while it rides onto a leg, so there the limb decides.
    /// </summary>
    private bool IsBeneath(RagdollBone limb, Contact contact) =>
        (contact.Normal.Y >= MinRise && IsLow(_velocity.Length() >= MinSpeed ? limb : limb.Rig.Anchor))
        || (SpeedInto(contact) >= MinSpeed && limb.Rig.Core.Bones.TrueForAll(IsLow));

    private bool IsLow(RagdollBone bone) => bone.Body.Position.Y < _body.WorldCenterOfMass.Y;

    /// <summary>Measured over what the other stands on, so that whoever rides on the vehicle can lean against it.</summary>
    private float SpeedInto(Contact contact) =>
        Vector3.Dot((contact.Body?.Get<RootMotionMovement>()?.Carried ?? Vector3.Zero) - _velocity, contact.Normal);

    private bool Outweighs(RagdollRig victim, out float mass) => (mass = Parts.Sum(part => part._body.Mass)) >= victim.TotalMass;

    private void KeepMoving(float share = 1f)
    {
        foreach (RunsPeopleOver part in Parts)
            (part._body.Velocity, part._body.AngularVelocity) = (part._velocity * share, part._spin);
    }

    private static RagdollRig? VictimOf(Contact contact) =>
        contact.Collider.SceneObject.Layer is Layers.Character or Layers.Player ? contact.Body?.GetInChildren<RagdollRig>() : null;
}
