namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Cameras;
using FlightModel = Corvane.AircraftPhysics.Aircraft;

/// <summary>An aeroplane. Its pilot has only a stick and a throttle: flaps and brakes follow the throttle.</summary>
public sealed class Aircraft : Vehicle
{
    public VirtualCamera TPPViewCamera = null!;
    public VirtualCamera FPPViewCamera = null!;

    [Authored] internal FlightModel _aircraftActor = null!;

    public FlightModel AircraftActor => _aircraftActor;

    public FlareDispenser? FlareDispenser { get; set; }

    /// <summary>As a stick: forwards dives, and right rolls right.</summary>
    public void Move(Vector2 input) => _aircraftActor.SetStick(input);

    /// <summary>Towards a direction in its own space: up climbs.</summary>
    public void Move(Vector3 localDirection) => Move(new Vector2(localDirection.X, -localDirection.Y));

    /// <summary>Sets the throttle.</summary>
    public void Lift(float value) => _aircraftActor.SetThrottle(value);

    public override void RunEngine(bool isRunning) => _aircraftActor.isSwitchedOn = isRunning;

    public override void Explode()
    {
        base.Explode();
        _aircraftActor.isDamaged = true;
    }

    public override AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args)
    {
        AimTargetStatus status = base.MakeStatus(args);
        status.Tags |= AimTargetTag.Flying;
        return FlareDispenser?.ActiveFlares is { Count: > 0 } flares ? status.WithRedirectionTargets([.. flares]) : status;
    }

    protected override void WhenCreated()
    {
        base.WhenCreated();
        _aircraftActor.Exploded += Explode;
        Move(Vector2.Zero);
        Lift(0f);
    }

    protected override void EachPhysicsStep() => _aircraftActor.MatchFlapsAndBrakesToThrottle();
}
