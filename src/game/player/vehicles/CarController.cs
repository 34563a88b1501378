/*
 * Passes the player's input to the car through public setters, which other callers can use as
 * well. TakeOver ties the input actions to them, and they write straight to the car, except for
 * steering: SetSteer only stores a target, which Steer approaches over several frames.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player at the wheel of a car.</summary>
public sealed class CarController : DrivingController<Car>
{
    /// <summary>From straight to full lock in a tenth of a second, so that a key does not jerk the wheel.</summary>
    private const float SteeringSpeed = 10f;

    private float _targetHorizontal;

    public Car Car => Entity;

    public bool HasNitro => Kit.Engine.EnableBoost;

    public bool HasLightbar => Kit.Lightbar is not null;

    private Kestrow.CarController Kit => Car.Require<Kestrow.CarController>();

    public void SetAcceleration(float value) => Car.Acceleration = value;

    public void SetBrakeReverse(float value) => Car.BrakeReverse = value;

    public void SetSteer(float value) => _targetHorizontal = value;

    public void SetPitch(float value) => Car.Pitch = value;

    public void SetHandBrake(bool value) => Car.HandBrake = value;

    public void SetBoost(bool value) => Car.Boost = value;

    protected override void TakeOver()
    {
        InputData.CarActions actions = Input.Car;
        TakeWheel(Car.TPPViewCamera, Car.FPPViewCamera, actions.Out, actions.ChangeView);
        Kit.IsPlayerVehicle = true;
        OnValue(actions.Acceleration, SetAcceleration);
        OnValue(actions.BrakeReverse, SetBrakeReverse);
        OnValue(actions.Steer, SetSteer);
        OnValue(actions.Pitch, SetPitch);
        OnHeld(actions.HandBrake, SetHandBrake);
        OnHeld(actions.Boost, SetBoost);
        OnStarted(actions.TurnOver, Car.TurnOver);
        // A car without a lightbar gives null, and the key then does nothing.
        OnStarted(actions.Lighbar, () => Kit.Lightbar.IfAlive()?.Switch());
        OnStarted(actions.Honk, Car.Honk);
    }

    /// <summary>
    /// In a frame of 0.02 s the step is 10 × 0.02 = 0.2, so going from 0 to 1 takes five frames.
    /// MoveTowards stops at the target and does not overshoot.
    /// </summary>
    protected override void Steer() =>
        Car.Horizontal = Maths.MoveTowards(Car.Horizontal, _targetHorizontal, SteeringSpeed * Clock.DeltaTime);

    protected override void HandBack()
    {
        // The car keeps the last values written to it, so a pedal held at the moment of handing
        // back would otherwise stay pressed.
        Car.Acceleration = Car.BrakeReverse = Car.Horizontal = Car.Pitch = 0f;
        Car.HandBrake = Car.Boost = Kit.IsPlayerVehicle = false;
    }
}
