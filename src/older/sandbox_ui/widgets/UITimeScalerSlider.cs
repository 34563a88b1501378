/*
 * Takes its position from the time service whenever it is enabled, and from then until it is
 * disabled passes each change of the slider back to that service.
 */
using Tarnwick.Engine.UI;

/// <summary>A slider that sets the speed of time. Showing it changes nothing.</summary>
public sealed class UITimeScalerSlider : Component
{
    [Authored] internal Slider _slider = null!;

    private TimeService _timeService = null!;

    public void Construct(TimeService timeService) => _timeService = timeService;

    protected override void WhenEnabled()
    {
        // Set before the handler is added, so that this assignment is not sent back to the service
        // as a change of speed.
        _slider.Value = _timeService.CurentTimeValue;
        _slider.ValueChanged += ChangeTimeScale;
    }

    protected override void WhenDisabled() => _slider.ValueChanged -= ChangeTimeScale;

    private void ChangeTimeScale(float value) => _timeService.SetTimeValue(value);
}
