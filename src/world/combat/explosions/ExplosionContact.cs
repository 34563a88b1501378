namespace Game.ExplosionSystem;

using Tarnwick.Engine.Physics;

/// <summary>A collider that a blast reached. The normal runs from its closest point all the way to the centre.</summary>
public readonly record struct ExplosionContact(
    Body? Rigidbody,
    Collider Collider,
    Vector3 ContactPosition,
    Vector3 ContactNormal,
    Vector3 ExplosionCenter,
    float DistanceToExplosionCenter);
