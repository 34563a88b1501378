namespace Kestrow;

/// <summary>The tuning that all computer drivers have, shared between cars.</summary>
public class BaseAIConfigAsset : Asset
{
    public BaseAIConfig AIConfig { get; init; } = new();
}

/// <summary>Speeds are in metres a second, times in seconds and angles in degrees.</summary>
public sealed record BaseAIConfig
{
    public float MaxSpeed { get; init; } = 80f;

    public float MinSpeed { get; init; } = 6f;

    public float SetSteerAngleMultiplayer { get; init; } = 2f;

    /// <summary>How far ahead the driver steers for, at a standstill.</summary>
    public float OffsetToTargetPoint { get; init; } = 5f;

    public float SpeedFactorToTargetPoint { get; init; } = 0.5f;

    /// <summary>How far ahead the driver looks for bends, at a standstill.</summary>
    public float OffsetTurnPrediction { get; init; } = 11f;

    public float SpeedFactorToTurnPrediction { get; init; } = 0.6f;

    /// <summary>The bend for which the driver slows down most.</summary>
    public float LookAngleSppedFactor { get; init; } = 30f;

    public float ReverseWaitTime { get; init; } = 2f;

    public float ReverseTime { get; init; } = 2f;

    /// <summary>Getting stuck again this soon after reversing resets the car.</summary>
    public float BetweenReverseTimeForReset { get; init; } = 6f;
}
