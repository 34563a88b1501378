namespace Kestrow;

/// <summary>One blow to a vehicle, in world space.</summary>
/// <param name="DamagePoint">Where it lands.</param>
/// <param name="DamageForce">Its direction and strength: for a collision, the relative velocity.</param>
/// <param name="SurfaceNormal">Points into the vehicle.</param>
/// <param name="MassFactor">1, or less for a blow from something light.</param>
/// <param name="DamageMultiplier">This blow's share of a collision that has several points.</param>
public record struct DamageData(Vector3 DamagePoint, Vector3 DamageForce, Vector3 SurfaceNormal, float MassFactor, float DamageMultiplier);
