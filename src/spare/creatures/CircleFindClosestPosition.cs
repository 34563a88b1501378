using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the point of a level circle that is nearest to a position.</summary>
public sealed class CircleFindClosestPosition : GraphAction
{
    internal Variable<Vector3> _position = new();
    internal Variable<Vector3> _centerPosition = new();
    internal Variable<float> _radius = new();
    internal Variable<Vector3> _closestPosition = new();

    protected override void WhenStarted()
    {
        Vector3 centre = _centerPosition.Value;
        _closestPosition.Value = centre + VectorUtility.MakeDirection(centre, _position.Value with { Y = centre.Y }) * _radius.Value;
        End();
    }
}
