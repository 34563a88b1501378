/// <summary>One dent to be made.</summary>
public sealed record DeformingData(
    float DeformForce, float DeformRadius, float DeformNoiseScale, Vector3 DeformPosition, Vector3 DeformDirection)
{
    public float DeformDistanceLimit { get; set; }
}
