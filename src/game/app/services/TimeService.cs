namespace CodeBase.Infrastructure.Services;

using Tarnwick.Toolkit.Tweens;

/// <summary>Pauses and slows the game. The physics step shrinks with time, so that a slowed world stays smooth.</summary>
public sealed class TimeService : ServiceComponent
{
    public const float DefaultScale = 1f;
    public const float PauseScale = 0.001f;
    public const float SlowScale = 0.5f;
    public const float TweenDuration = 0.3f;

    private Tween? _tween;

    /// <summary>Raised when the scale is set outright; not by a glide.</summary>
    public event Action<float>? TargetScaleChanged;

    public float Scale => Clock.Scale;

    public float TargetScale { get; set; } = DefaultScale;

    public bool TargetScaleIsDefault => TargetScale == DefaultScale;

    /// <summary>The physics step at normal speed.</summary>
    public float InitialFixedDeltaTime { get; set; } = Clock.DefaultStep;

    public override void Initialize()
    {
        InitialFixedDeltaTime = Clock.Step;
        SetScale(DefaultScale);
        ReportInitialized();
    }

    public void Pause() => SetScale(PauseScale);

    public void Unpause() => SetScale(DefaultScale);

    public void Slow() => TweenScale(SlowScale);

    public void Unslow() => TweenScale(DefaultScale);

    public void SetScale(float scale)
    {
        TargetScale = scale;
        TryKillTween();
        ApplyScale(scale);
        TargetScaleChanged?.Invoke(scale);
    }

    public void TweenScale(float targetScale, float duration = TweenDuration)
    {
        TargetScale = targetScale;
        TryKillTween();
        _tween = Tween.To(() => Clock.Scale, ApplyScale, targetScale, duration).Eased(Ease.OutQuad).InRealTime();
    }

    /// <summary>Changes the step at normal speed, whatever the speed is now.</summary>
    public void SetBaseStep(float step)
    {
        InitialFixedDeltaTime = step;
        ApplyScale(Clock.Scale);
    }

    protected override void WhenEnabled() => SceneDirector.Unloaded += Unpause;

    protected override void WhenDisabled() => SceneDirector.Unloaded -= Unpause;

    private void ApplyScale(float scale)
    {
        Clock.Scale = scale;
        Clock.Step = InitialFixedDeltaTime * Clock.Scale;
    }

    private void TryKillTween()
    {
        _tween?.Kill();
        _tween = null;
    }
}
