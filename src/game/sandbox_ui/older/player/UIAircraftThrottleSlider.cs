using Tarnwick.Engine.UI;

/// <summary>Makes a slider the throttle of the aeroplane that the player flies.</summary>
public sealed class UIAircraftThrottleSlider : Component, IDisposable
{
    [Authored] internal Slider _slider = null!;

    private IAircraft? _aircraft;

    public void Init(IAircraft aircraft) => _aircraft = aircraft;

    public void Dispose() => _aircraft = null;

    protected override void EachFrame() => _aircraft?.Lift(_slider.Value);

    protected override void WhenDisabled()
    {
        if (_aircraft is null)
            return;

        _slider.Value = 0f;
        _aircraft.Lift(0f);
    }
}
