/*
 * Takes the yaw from the centre to the position, adds one corner's angle and writes the point at
 * that yaw on the circle.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the next corner of a regular polygon around a centre.</summary>
public sealed class PickCircleTravelPosition : GraphAction
{
    internal Variable<Vector3> _position = new();
    internal Variable<Vector3> _circleCenterPosition = new();
    internal Variable<float> _circleRadius = new();
    internal Variable<int> _circleVertexCount = new();
    internal Variable<bool> _circleIsClockwise = new();
    internal Variable<Vector3> _travelPosition = new();

    protected override void WhenStarted()
    {
        // At least one corner is assumed, as a count of 0 would give an infinite step. 8 corners
        // give 45 degrees, or -45 when clockwise.
        float step = (_circleIsClockwise.Value ? -360f : 360f) / Math.Max(1, _circleVertexCount.Value);
        float bearing = (_position.Value - _circleCenterPosition.Value).Yaw + step;
        _travelPosition.Value = _circleCenterPosition.Value + VectorUtility.MakeDirectionFromYaw(bearing) * _circleRadius.Value;
        End();
    }
}
