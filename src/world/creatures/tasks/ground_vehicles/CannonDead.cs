using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps a cannon still and silent for as long as it has no health.</summary>
public sealed class CannonDead : GraphAction
{
    internal Variable<Cannon> _cannon = new();

    protected override void WhenStarted()
    {
        _cannon.Value.ControlShotAll(false);
        _cannon.Value.AimStay();
    }

    protected override void EachUpdate()
    {
        if (_cannon.Value.HealthContainer is { IsHealthEnded: false })
            End();
    }
}
