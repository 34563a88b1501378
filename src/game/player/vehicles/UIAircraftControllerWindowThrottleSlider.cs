namespace CodeBase.UI.Windows;

using CodeBase.Infrastructure.Systems.Player.Controllers;
using Tarnwick.Engine.UI;

/// <summary>An aeroplane's throttle lever. It is dragged, or pushed with the keys, and closes when its HUD goes.</summary>
public sealed class UIAircraftControllerWindowThrottleSlider : Component
{
    private const float TravelPerSecond = 0.7f;

    [Authored] internal Slider _slider = null!;

    private AircraftController _aircraftController = null!;

    public void Construct(AircraftController aircraftController) => _aircraftController = aircraftController;

    protected override void EachFrame() =>
        SetThrottle(_slider.Value + _aircraftController.ThrottlePush * TravelPerSecond * Clock.DeltaTime);

    protected override void WhenDisabled() => SetThrottle(0f);

    private void SetThrottle(float value)
    {
        _slider.Value = value;
        _aircraftController.Aircraft.Lift(_slider.Value);
    }
}
