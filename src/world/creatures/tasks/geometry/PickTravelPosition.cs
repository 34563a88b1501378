/*
 * Adds a random sideways offset and a random height to an origin, writes the sum and ends, all
 * within the start.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Writes a random point around an anchor, or else around the spot at height 0 under a position.</summary>
public sealed class PickTravelPosition : GraphAction
{
    internal Variable<Vector3> _position = new();
    internal Variable<bool> _anchorIsEnabled = new();
    internal Variable<Vector3> _anchorPosition = new();
    internal Variable<float> _minRadius = new();
    internal Variable<float> _maxRadius = new();
    internal Variable<float> _heightOffset = new();
    internal Variable<float> _heightOffsetMinDelta = new();
    internal Variable<float> _heightOffsetMaxDelta = new();
    internal Variable<Vector3> _travelPosition = new();

    protected override void WhenStarted()
    {
        // The height offset counts from the anchor's own height, but from 0 without an anchor. An
        // offset of 2 with no spread gives 7 over an anchor at height 5, and 2 otherwise.
        Vector3 origin = _anchorIsEnabled.Value ? _anchorPosition.Value : _position.Value.Horizontal;
        Vector2 across = Chance.InUnitCircle * Chance.Range(_minRadius.Value, _maxRadius.Value);
        float height = _heightOffset.Value + Chance.Range(_heightOffsetMinDelta.Value, _heightOffsetMaxDelta.Value);
        _travelPosition.Value = origin + VectorUtility.MapXYToXZ3(across, height);
        End();
    }
}
