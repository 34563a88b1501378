using Core.Player.Controllers;
using Tarnwick.Engine.UI;

/// <summary>Makes a slider the throttle of the aeroplane that the player flies. It is dragged, or pushed with the keys.</summary>
public sealed class UIAircraftThrottleSlider : Component, IDisposable
{
    private const float TravelPerSecond = 0.7f;

    [Authored] internal Slider _slider = null!;

    private AirplaneController? _controller;

    public void Init(AirplaneController? controller) => _controller = controller;

    public void Dispose()
    {
        SetThrottle(0f);
        _controller = null;
    }

    protected override void EachFrame() =>
        SetThrottle(_slider.Value + (_controller?.ThrottlePush ?? 0f) * TravelPerSecond * Clock.DeltaTime);

    protected override void WhenDisabled() => SetThrottle(0f);

    private void SetThrottle(float value)
    {
        if (_controller is null)
            return;

        _slider.Value = value;
        _controller.Aircraft.Lift(_slider.Value);
    }
}
