using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Holds a tank's graph for as long as the tank is knocked out.</summary>
public sealed class TankDead : GraphAction
{
    internal Variable<Tank> _tank = new();

    protected override void EachUpdate()
    {
        if (_tank.Value.IsFunctional)
            End();
    }
}
