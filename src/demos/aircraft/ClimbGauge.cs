namespace Corvane.AircraftPhysics;

using Tarnwick.Engine.Physics;

/// <summary>Shows on the needle beside it how fast a body climbs, in metres a second.</summary>
public sealed class ClimbGauge : Component
{
    public Body flown = null!;

    private AircraftHudArrowIndicator _needle = null!;

    protected override void WhenCreated() => _needle = Require<AircraftHudArrowIndicator>();

    protected override void EachPhysicsStep() => _needle.setValue(flown.Velocity.Y);
}
