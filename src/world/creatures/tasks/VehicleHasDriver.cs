using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Whether someone sits at a vehicle's controls.</summary>
public sealed class VehicleHasDriver : GraphCondition
{
    internal Variable<Vehicle> _vehicle = new();

    protected override bool Check() => _vehicle.Value.HasDriver;
}
