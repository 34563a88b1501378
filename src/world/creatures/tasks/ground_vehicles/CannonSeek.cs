/*
 * Levels the cannon once, then looks for visible living targets on each update. The first in the
 * set is stored and ends the action, while an empty set keeps it waiting.
 */
using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

/// <summary>Levels a cannon and waits until it sees a target.</summary>
public sealed class CannonSeek : GraphAction
{
    internal Variable<Cannon> _cannon = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void WhenStarted() => _cannon.Value.AimAtHorizon();

    protected override void EachUpdate()
    {
        if (_cannon.Value.MakeVisibleAndAliveTargetSet() is not [var nearest, ..])
            return;

        _target.Value = nearest;
        End();
    }
}
