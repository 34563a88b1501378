using Tarnwick.Toolkit.Graphs;

/// <summary>Notes whether the jaws hold a victim. It is in no graph.</summary>
public sealed class CreatureBiterGetGrabIsActive : GraphAction
{
    internal Variable<CreatureBiter> _biter = new();
    internal Variable<bool> _isActive = new();

    protected override void WhenStarted()
    {
        _isActive.Value = _biter.Value.GrabIsActive;
        End();
    }
}
