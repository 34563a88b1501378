/// <summary>How hard a train must run into something for each harm that it does.</summary>
public sealed class TrainDamageConfig : Asset
{
    public CollisionForceThreshold UnpinForceThreshold { get; init; }

    public CollisionForceThreshold DetachableHitForceThreshold { get; init; }

    /// <summary>Above this, a person comes apart altogether.</summary>
    public CollisionForceThreshold DetachableCriticalHitForceThreshold { get; init; }

    public CollisionForceThreshold CarCriticalHitForceThreshold { get; init; }

    public CollisionForceThreshold ExploadeableHitForceThreshold { get; init; }
}
