using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds the graph of an aeroplane for as long as it is a wreck.</summary>
public sealed class AircraftDead : GraphAction
{
    internal Variable<Aircraft> _aircraft = new();

    protected override void EachUpdate()
    {
        if (!_aircraft.Value.IsExploded)
            End();
    }
}
