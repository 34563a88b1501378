/*
 * Adds a throttle slider and three lamps to the controls shared by seated vehicles. WhenApplied
 * lets the base set up the controller, subscribes UpdateState to the flight model's three
 * delegates and gives the slider the controller. UpdateState then repaints all the lamps whenever
 * brakes, gear or flaps report a change.
 */
using Core.Player.Controllers;
using Tarnwick.Engine.UI;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>The controls of an aeroplane, with its throttle and the lamps of gear, brakes and flaps.</summary>
public sealed class UIPlayerAircraftControllerView : UISeatedControllerView<Game.Older.Aircraft>
{
    private static readonly Color Lit = new(0f, 1f, 0f);

    [Authored] internal UIAircraftThrottleSlider _throttleSlider = null!;
    [Authored] internal Image _brakesImage = null!;
    [Authored] internal Image _gearImage = null!;
    [Authored] internal Image _flapsImage = null!;
    [Authored] internal Color _blackToggle = new(0f, 0f, 0f, 0.5f);

    /// <summary>
    /// The base reads this in WhenApplied, so here a bomb launcher, not a static gun, brings up the
    /// shot buttons.
    /// </summary>
    protected override bool CanShoot => Controlled.Interactable.HasInteractive<BombLauncher>();

    protected override void WhenApplied()
    {
        // Goes first because it assigns Controller, which the slider is given below.
        base.WhenApplied();
        FlightModel flight = Controlled.AircraftController;
        flight.brakeDelegate += UpdateState;
        flight.gearDelegate += UpdateState;
        flight.flapsDelegate += UpdateState;
        // The local holds the model that the handlers were added to, so they come off that same
        // one.
        UndoWhenDisposed(() =>
        {
            flight.brakeDelegate -= UpdateState;
            flight.gearDelegate -= UpdateState;
            flight.flapsDelegate -= UpdateState;
            _throttleSlider.Dispose();
        });

        _throttleSlider.Init(Controller as AirplaneController);
        UpdateState();
    }

    private void UpdateState()
    {
        FlightModel flight = Controlled.AircraftController;
        _gearImage.Color = flight.isGearDown ? Lit : _blackToggle;
        _brakesImage.Color = flight.isBraking ? Lit : _blackToggle;
        _flapsImage.Color = flight.getFlaps() > 0f ? Lit : _blackToggle;
    }
}
