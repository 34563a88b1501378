namespace Kestrow;

/// <summary>The tuning of a pursuer.</summary>
public sealed class PursuitAIConfigAsset : BaseAIConfigAsset
{
    public PursuitAIConfig PursuitAIConfig { get; init; } = new();
}

/// <summary>How a pursuer comes to notice its target.</summary>
public sealed record PursuitAIConfig
{
    /// <summary>What blocks the view. The target has to be on one of these layers too.</summary>
    public LayerMask ObstacleHitMask { get; init; } = LayerMask.Of(0, 8, 10, 11, 12, 13, 15, 17);

    public float HitPointHeight { get; init; } = 0.5f;

    public float VisibilityArea { get; init; } = 150f;

    /// <summary>Within this distance the target is noticed even behind a wall.</summary>
    public float VisibilityAreaIgnoreObstacle { get; init; } = 30f;

    public float HitDellayTime { get; init; } = 5f;
}
