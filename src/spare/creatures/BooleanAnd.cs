using Tarnwick.Toolkit.Graphs;

/// <summary>Writes whether two flags are both set. It is in no graph.</summary>
public sealed class BooleanAnd : GraphAction
{
    internal Variable<bool> _a = new();
    internal Variable<bool> _b = new();
    internal Variable<bool> _result = new();

    protected override void WhenStarted()
    {
        _result.Value = _a.Value && _b.Value;
        End();
    }
}
