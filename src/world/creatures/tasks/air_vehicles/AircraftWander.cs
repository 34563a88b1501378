using Tarnwick.Toolkit.Graphs;

/// <summary>Cruises between random points, and may give up on one that the aeroplane keeps missing.</summary>
public sealed class AircraftWander : AirWander<AircraftPathFollower>
{
    internal Variable<bool> _travelTimeoutIsEnabled = new();
    internal Variable<float> _travelTimeout = new();

    protected override bool NeedsNewPoint =>
        base.NeedsNewPoint || (_travelTimeoutIsEnabled.Value && Clock.Time - _pathFollower.Value.PathSetTime >= _travelTimeout.Value);

    protected override Vector2 DrawOffset() => Chance.OnUnitCircle;
}
