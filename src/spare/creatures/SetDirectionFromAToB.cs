using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the direction from one point to another: forward, where they coincide.</summary>
public sealed class SetDirectionFromAToB : GraphAction
{
    internal Variable<Vector3> _a = new();
    internal Variable<Vector3> _b = new();
    internal Variable<bool> _zeroYIsEnabled = new();
    internal Variable<Vector3> _direction = new();

    protected override void WhenStarted()
    {
        _direction.Value = VectorUtility.MakeDirection(_a.Value, _zeroYIsEnabled.Value ? _b.Value with { Y = _a.Value.Y } : _b.Value);
        End();
    }
}
