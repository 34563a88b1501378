namespace Kestrow;

/// <summary>The tuning of a racing driver.</summary>
public sealed class RaceAIConfigAsset : BaseAIConfigAsset
{
    public RaceAIConfig RaceAIConfig { get; init; } = new();
}

/// <summary>How a racing driver feels for other cars: with three main rays ahead, and an additional one along each side.</summary>
public sealed record RaceAIConfig
{
    /// <summary>From 0, matching the speed of a car ahead, to 1, ignoring it.</summary>
    public float Aggressiveness { get; init; } = 0.5f;

    public float ObstacleHitDistance { get; init; } = 15f;

    public float HitPointHeight { get; init; } = 0.5f;

    public float ChangeHorizontalOffsetSpeed { get; init; } = 3f;

    public float OffsetForMainHitPoints { get; init; } = 0.7f;

    /// <summary>How far the rays from the front corners lean inwards.</summary>
    public float OffsetForMainHitDirections { get; init; } = 0.8f;

    public float OffsetForAdditionalHitPoints { get; init; } = 1.2f;

    public float MainHitDellayTime { get; init; } = 0.4f;

    public float AdditionalHitDellayTime { get; init; } = 0.6f;
}
