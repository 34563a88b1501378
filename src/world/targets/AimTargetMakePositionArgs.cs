/// <summary>How far ahead in time to aim.</summary>
public sealed class AimTargetMakePositionArgs
{
    private const float UsualPredictionSeconds = 0.2f;

    public float PredictionDuration { get; set; }

    /// <summary>
    /// A duration of zero or below counts as no prediction.
    /// </summary>
    public bool PredictionIsEnabled => PredictionDuration > float.Epsilon;

    public static AimTargetMakePositionArgs MakeDefault() => new();

    /// <summary>
    /// Changes this instance and returns it for chaining, so arguments that are shared change for
    /// each holder. MakeDefault gives a fresh one.
    /// </summary>
    public AimTargetMakePositionArgs WithPrediction(float duration)
    {
        PredictionDuration = duration;
        return this;
    }

    public AimTargetMakePositionArgs WithPredictionIsEnabled(bool isEnabled) => WithPrediction(isEnabled ? UsualPredictionSeconds : 0f);
}
