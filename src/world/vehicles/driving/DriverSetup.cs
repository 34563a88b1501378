/// <summary>Where a vehicle's driver sits, holds on and gets out.</summary>
public sealed class DriverSetup
{
    public Transform Root { get; set; } = null!;

    public Transform? RightHandIKRoot { get; set; }

    public Transform? LeftHandIKRoot { get; set; }

    public Transform? RightLegIKRoot { get; set; }

    public Transform? LeftLegIKRoot { get; set; }

    /// <summary>The driver's hips end up 0.13 m below this and 0.15 m behind it.</summary>
    public Transform PelvisRoot { get; set; } = null!;

    public Transform ExitPoint { get; set; } = null!;

    /// <summary>Metres between a bare head and the top of the roof, which only a closed vehicle has. Someone in a taller hat sits lower.</summary>
    public float? Headroom { get; set; }

    public bool DeactivateRagdoll { get; set; }
}
