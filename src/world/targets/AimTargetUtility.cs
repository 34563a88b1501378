using System.Diagnostics.CodeAnalysis;

/// <summary>Whether there is still something to aim at.</summary>
public static class AimTargetUtility
{
    public static bool IsValid([NotNullWhen(true)] AimTargetFrame? frame) => frame is { IsValid: true };

    public static bool IsValid([NotNullWhen(true)] this IAimTarget? target) => target.IsAlive();

    /// <summary>False also for a target that is missing or destroyed.</summary>
    public static bool IsFunctional([NotNullWhen(true)] this IAimTarget? target) =>
        target.IsValid() && target.MakeStatus(AimTargetMakeStatusArgs.MakeDefault()).IsFunctional;

    public static Vector3 PositionToAimAt(this IAimTarget target, bool predicts = false) =>
        target.MakePosition(AimTargetMakePositionArgs.MakeDefault().WithPredictionIsEnabled(predicts)).Position;
}
