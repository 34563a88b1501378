using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds the graph of a wrecked bike for good. Ends at once on a sound one.</summary>
public sealed class BikeDead : GraphAction
{
    internal Variable<Bike> _bike = new();

    protected override void WhenStarted()
    {
        if (!_bike.Value.IsExploded)
            End();
    }
}
