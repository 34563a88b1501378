namespace Game.ExplodeableSystem;

using Tarnwick.Engine.Physics;

public enum ExplodePositionType { Land, Air }

/// <summary>One collider that a blast has reached. Scenery has no body.</summary>
public readonly record struct ExplosionContact(
    Body? Rigidbody, Collider Collider, Vector3 ContactPosition, Vector3 ContactNormal, Vector3 ExplosionCenter, float DistanceToExplosionCenter);

/// <summary>One blast, as the reactor components hear of it.</summary>
public readonly record struct ExplosionData(
    Vector3 ExplosionPosition, float ExplosionRadius, ExplosionContact[] ExplosionContacts, ExplodePositionType ExplodePositionType)
{
    internal IEnumerable<ExplosionContact> Within(float distance) =>
        ExplosionContacts.Where(contact => contact.DistanceToExplosionCenter < distance && contact.Collider.IsAlive());
}
