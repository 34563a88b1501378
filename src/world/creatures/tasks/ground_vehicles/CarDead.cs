using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds the graph of a wrecked car for good. Ends at once on a sound one.</summary>
public sealed class CarDead : GraphAction
{
    internal Variable<Car> _car = new();

    protected override void WhenStarted()
    {
        if (!_car.Value.IsExploded)
            End();
    }
}
