using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds the graph of a helicopter for as long as it is a wreck.</summary>
public sealed class HelicopterDead : GraphAction
{
    internal Variable<Helicopter> _helicopter = new();

    protected override void EachUpdate()
    {
        if (!_helicopter.Value.IsExploded)
            End();
    }
}
