using Tarnwick.Toolkit.Tweens;

/// <summary>A police light bar: two red flashes, then two blue, over and over. It starts dark each time it is enabled.</summary>
public abstract class FlashingLightbar : Component
{
    private const float Beat = 0.1f;

    private Tween? _sequence;

    public bool IsOn => _sequence is { IsRunning: true, IsPaused: false };

    protected abstract IEnumerable<SceneObject> RedSignals { get; }

    protected abstract IEnumerable<SceneObject> BlueSignals { get; }

    public void Switch()
    {
        if (IsOn)
            TurnOff();
        else if (_sequence is { IsRunning: true })
            TurnOn();
    }

    /// <summary>Carries on from where the pattern stopped.</summary>
    public virtual void TurnOn() => _sequence?.IsPaused = false;

    public virtual void TurnOff()
    {
        _sequence?.IsPaused = true;
        Show(BlueSignals, false);
        Show(RedSignals, false);
    }

    protected override void WhenEnabled() => MakeReady();

    protected override void WhenDisabled() => BreakDown();

    /// <summary>Leaves it dark, and able to be switched on.</summary>
    protected void MakeReady()
    {
        _sequence?.Kill();
        var sequence = new TweenSequence();
        foreach (IEnumerable<SceneObject> signals in new[] { RedSignals, RedSignals, BlueSignals, BlueSignals })
            sequence.AppendCall(() => Show(signals, true)).AppendPause(Beat).AppendCall(() => Show(signals, false)).AppendPause(Beat);

        _sequence = sequence.Looped().Of(this);
        TurnOff();
    }

    /// <summary>Goes dark, and cannot be switched on again.</summary>
    protected void BreakDown()
    {
        TurnOff();
        _sequence?.Kill();
    }

    private static void Show(IEnumerable<SceneObject> signals, bool isLit)
    {
        foreach (SceneObject signal in signals)
            signal.IfAlive()?.SetActive(isLit);
    }
}
