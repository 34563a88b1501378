using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether a vehicle has blown up.</summary>
public sealed class VehicleIsExploded : GraphCondition
{
    internal Variable<Vehicle> _vehicle = new();

    protected override bool Check() => _vehicle.Value.IsExploded;
}
