namespace Kestrow;

/// <summary>The tuning of a drifting driver.</summary>
public sealed class DriftAIConfigAsset : BaseAIConfigAsset
{
    public DriftAIConfig DriftAIConfig { get; init; } = new();
}

/// <summary>The one ray with which a drifting driver feels for other cars.</summary>
public sealed record DriftAIConfig
{
    public float ObstacleHitDistance { get; init; } = 15f;

    public float HitPointHeight { get; init; } = 0.5f;

    public float HitDellayTime { get; init; } = 0.5f;
}
