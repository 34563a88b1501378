namespace Game.ExplosionSystem;

/// <summary>Whether there was ground under an explosion.</summary>
public enum ExplodePositionType { Land, Air }

/// <summary>
/// One explosion. Its radius is unscaled; its contacts, one a collider, are shared by all reactors and must not be changed.
/// </summary>
public readonly record struct ExplosionData(
    Vector3 ExplosionPosition, float ExplosionRadius, ExplosionContact[] ExplosionContacts, ExplodePositionType ExplodePositionType);
