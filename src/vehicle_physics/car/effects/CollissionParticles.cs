namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>
/// What flies when a vehicle meets something on certain layers, at a strength from the least up to but not including the most.
/// </summary>
public sealed record CollissionParticles(
    ParticleEmitter Particles, LayerMask CollisionLayer, float MinMagnitudeCollision, float MaxMagnitudeCollision);
