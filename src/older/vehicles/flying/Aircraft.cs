namespace Game.Older;

using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>An aeroplane as a capability. Flaps and brakes follow the throttle, and a crash kills the pilot.</summary>
public sealed class Aircraft : FlyingCapability, IAircraft
{
    /// <summary>Locks the wheels of a parked one, so that nobody can shove it along. In newton metres.</summary>
    private const float ParkingTorque = 1000f;

    public override string Name => "AIRCRAFT";
    public FlightModel AircraftController { get; set; } = null!;

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        AircraftController.Exploded += KillDriver;
    }

    public override void Dispose()
    {
        AircraftController.Exploded -= KillDriver;
        base.Dispose();
    }

    public void Lift(float value) => AircraftController.SetThrottle(value);

    public override void Move(Vector2 input) => AircraftController.SetStick(input);

    public override void StopMoving()
    {
        Move(Vector2.Zero);
        Lift(0f);
    }

    public override void UpdatePhysics()
    {
        AircraftController.MatchFlapsAndBrakesToThrottle();
        foreach (WheelCollider wheel in AircraftController.wheels)
            wheel.BrakeTorque = CurrentDriver is null ? ParkingTorque : 0f;
    }
}
