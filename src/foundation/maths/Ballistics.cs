/// <summary>The flat and the steep arc to a target. Out of reach, the farthest throw towards it stands in for both.</summary>
public readonly record struct Ballistics(bool IsReachable, float Yaw, float LowPitch, float HighPitch)
{
    private const float FarthestThrowPitch = 45f;

    public Vector3 LowDirection => VectorUtility.MakeDirectionFromPitchYaw(LowPitch, Yaw);

    public Vector3 HighDirection => VectorUtility.MakeDirectionFromPitchYaw(HighPitch, Yaw);

    public Vector3 FallbackDirection => VectorUtility.MakeDirectionFromPitchYaw(FarthestThrowPitch, Yaw);

    public Vector3 LowOrFallbackDirection => IsReachable ? LowDirection : FallbackDirection;

    public Vector3 HighOrFallbackDirection => IsReachable ? HighDirection : FallbackDirection;
}
