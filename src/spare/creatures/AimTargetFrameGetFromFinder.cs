using Tarnwick.Toolkit.Graphs;

/// <summary>Writes a finder's closest target, or none. It is in no graph.</summary>
public sealed class AimTargetFrameGetFromFinder : GraphAction
{
    internal Variable<AimTargetFinder> _finder = new();
    internal Variable<AimTargetFrame?> _target = new();

    protected override void WhenStarted()
    {
        _target.Value = _finder.Value.TryGetClosestTarget(out AimTargetFrame? frame) ? frame : null;
        End();
    }
}
