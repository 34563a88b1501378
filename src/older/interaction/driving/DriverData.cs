/// <summary>A vehicle's seat: where its driver sits, puts hands and feet, and flies when knocked out. Drivers only read it.</summary>
public sealed class DriverData
{
    /// <summary>A skeleton on the vehicle, to which a rider's bones are bound by name.</summary>
    public SkeletonData? SkeletonData { get; set; }

    /// <summary>The seated driver's animated body becomes its child.</summary>
    public Transform Parent { get; set; } = null!;

    public Transform BodyIK { get; set; } = null!;

    public Transform RightHandIK { get; set; } = null!;

    public Transform LeftHandIK { get; set; } = null!;

    public Transform RightFootIK { get; set; } = null!;

    public Transform LeftFootIK { get; set; } = null!;

    /// <summary>Where the left elbow points.</summary>
    public Transform LeftHandBendIK { get; set; } = null!;

    public Transform RightHandBendIK { get; set; } = null!;

    /// <summary>A knocked-out driver flies along its forward axis.</summary>
    public Transform KnockOutDirection { get; set; } = null!;
}
