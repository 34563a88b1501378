/// <summary>One blow for a <see cref="VehicleDeformer"/>, in world space.</summary>
/// <param name="DamagePoint">Where it lands.</param>
/// <param name="DamageForce">Its direction and strength: for a collision, the relative velocity.</param>
/// <param name="SurfaceNormal">Points into the vehicle. A force across it does nothing.</param>
/// <param name="MassFactor">1, or less for a blow from something light.</param>
/// <param name="DamageMultiplier">Scales what it takes from the health of parts.</param>
/// <param name="FromStayCollision">It is a squeeze, and not a new collision.</param>
public record struct DamageData(
    Vector3 DamagePoint, Vector3 DamageForce, Vector3 SurfaceNormal, float MassFactor, float DamageMultiplier, bool FromStayCollision =
        false);
