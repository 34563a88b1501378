using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps a helicopter's target up to date while other tasks fly it. Ends, and halts it, when there is none left.</summary>
public class HelicopterForwardAttack : GraphAction
{
    internal Variable<Helicopter> _helicopter = new();
    internal Variable<HelicopterPathFollower> _pathFollower = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void EachUpdate()
    {
        _target.Value = _helicopter.Value.MakeVisibleAndAliveTargetSet().Retarget(_target.Value);
        if (_target.Value is null)
            End();
    }

    protected override void WhenStopped() => _pathFollower.Value.StopFollowing();
}
