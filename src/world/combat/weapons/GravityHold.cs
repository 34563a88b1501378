/// <summary>The rule by which a gravity gun keeps a body in the air.</summary>
internal static class GravityHold
{
    private const float NearShare = 0.5f;
    private const float MiddleShare = 1f / 1.5f;

    /// <summary>Bends the beam to the caught point, and gives the way from there to where that point belongs.</summary>
    public static Vector3 Steer(
        Transform muzzle, Vector3 caught, float distance, (Transform Start, Transform Near, Transform Middle, Transform End) beam)
    {
        (Vector3 origin, Vector3 forward) = (muzzle.Position, muzzle.Forward);
        float length = Vector3.Distance(origin, caught);
        beam.Start.Position = origin;
        beam.Near.Position = origin + forward * (length * NearShare);
        beam.Middle.Position = origin + forward * (length * MiddleShare);
        beam.End.Position = caught;
        return origin + forward * distance - caught;
    }
}
