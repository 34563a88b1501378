using Tarnwick.Toolkit.Graphs;

/// <summary>Opens the jaws, if there are any.</summary>
public sealed class CreatureBiterRelease : GraphAction
{
    internal Variable<CreatureBiter?> _biter = new();

    protected override void WhenStarted()
    {
        _biter.Value?.ReleaseGrab();
        End();
    }
}
