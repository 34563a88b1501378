using Tarnwick.Toolkit.Graphs;

/// <summary>Writes where something will be if it keeps its velocity. It is in no graph.</summary>
public sealed class VelocityMakePredictedPosition : GraphAction
{
    internal Variable<Vector3> _position = new();
    internal Variable<Vector3> _velocity = new();
    internal Variable<float> _deltaTime = new();
    internal Variable<Vector3> _result = new();

    protected override void WhenStarted()
    {
        _result.Value = _position.Value + _velocity.Value * _deltaTime.Value;
        End();
    }
}
