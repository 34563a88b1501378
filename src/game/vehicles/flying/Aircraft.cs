/*
 * Passes a pilot's stick and throttle to a flight model, and sets the flaps and brakes from the
 * throttle at each physics step. An explosion in the flight model calls Explode here, which marks
 * the model as damaged. From then on the physics step leaves flaps and brakes as they are.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Cameras;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>An aeroplane. Its pilot has only a stick and a throttle: flaps and brakes follow the throttle.</summary>
public sealed class Aircraft : Vehicle
{
    private const float FlapsUpAbove = 0.5f;
    private const float BrakesOffAbove = 0.2f;

    public VirtualCamera TPPViewCamera = null!;
    public VirtualCamera FPPViewCamera = null!;

    [Authored] internal FlightModel _aircraftActor = null!;

    public FlightModel AircraftActor => _aircraftActor;

    public FlareDispenser? FlareDispenser { get; set; }

    /// <summary>As a stick: forwards dives, and right rolls right.</summary>
    public void Move(Vector2 input) => _aircraftActor.setInputTorque(new Vector3(input.Y, 0f, -input.X));

    /// <summary>Towards a direction in its own space: up climbs.</summary>
    public void Move(Vector3 localDirection) => Move(new Vector2(localDirection.X, -localDirection.Y));

    /// <summary>Sets the throttle.</summary>
    public void Lift(float value) => _aircraftActor.setInputForce(Vector3.Forward * value);

    public override void Explode()
    {
        base.Explode();
        _aircraftActor.isDamaged = true;
    }

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args)
    {
        AimTargetStatus status = base.MakeStatus(args);
        status.Tags |= AimTargetTag.Flying;
        // Flares are offered as targets only while some are active, and are copied into a new
        // collection.
        return FlareDispenser?.ActiveFlares is { Count: > 0 } flares ? status.WithRedirectionTargets([.. flares]) : status;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _aircraftActor.Exploded += Explode;
        Move(Vector2.Zero);
        Lift(0f);
    }

    protected override void EachPhysicsStep()
    {
        if (_aircraftActor.isDamaged)
            return;

        // A throttle of 0.1 gives flaps down and brakes on, 0.3 flaps down and brakes off, and 0.8
        // flaps up and brakes off. At exactly 0.5 the flaps are down, and at exactly 0.2 the
        // brakes are on.
        if (_aircraftActor.getThrottle() > FlapsUpAbove)
            _aircraftActor.flapsUp();
        else
            _aircraftActor.flapsDown();

        _aircraftActor.setBrake(_aircraftActor.getThrottle() <= BrakesOffAbove);
    }
}
