using System.Diagnostics.CodeAnalysis;

/// <summary>How much a found target is worth.</summary>
public readonly record struct AimTargetFrameScore(float Total)
{
    public static AimTargetFrameScore Make(float total) => new(total);
}

/// <summary>
/// A found target, with when it was found. Frames are held for long, so ask <see cref="IsValid"/> before using the target.
/// </summary>
public sealed class AimTargetFrame
{
    public IAimTarget? Target { get; set; }

    public float CreatedFixedTime { get; set; }

    public AimTargetFrameScore Score { get; set; }

    /// <summary>False once the target is destroyed.</summary>
    [MemberNotNullWhen(true, nameof(Target))]
    public bool IsValid => Target.IsAlive();

    public static AimTargetFrame From(IAimTarget? target) => new() { Target = target, CreatedFixedTime = Clock.Time };

    public static bool TryFromFirstComponentInParent(
        SceneObject sceneObject, [NotNullWhen(true)] out AimTargetFrame? frame, float baseScore)
    {
        frame = sceneObject.IfAlive()?.GetInParents<IAimTarget>() is { } target ? From(target) : null;
        frame?.Score = AimTargetFrameScore.Make(baseScore);
        return frame is not null;
    }

    public float GetScore(bool checkIsFunctionIsEnabled) =>
        IsValid && (!checkIsFunctionIsEnabled || Target.MakeStatus().IsFunctional) ? Score.Total : 0f;
}
