using Tarnwick.Engine.UI;

/// <summary>A picture that is empty at the usual speed of time, and full at the slowest.</summary>
public sealed class UITimeButtonView : Component
{
    [Authored] internal Image _image = null!;

    private TimeService _timeService = null!;

    public void Construct(TimeService timeService) => _timeService = timeService;

    protected override void WhenEnabled()
    {
        _timeService.TimeValueChanged += TimeValueChanged;
        TimeValueChanged(_timeService.CurentTimeValue);
    }

    protected override void WhenDisabled() => _timeService.TimeValueChanged -= TimeValueChanged;

    private void TimeValueChanged(float value) => _image.FillAmount = 1f - value;
}
