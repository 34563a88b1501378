using Tarnwick.Engine.Physics;

/// <summary>One piercing: where it went in, which way, and what stuck in what.</summary>
public readonly record struct PierceData(
    Vector3 PiercePoint, Vector3 PierceDirection, Collider PiercedCollider, IPiercer Piercer, IPirceable Pierceable);
