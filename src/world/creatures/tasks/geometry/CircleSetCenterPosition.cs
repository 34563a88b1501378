/*
 * Copies a position into the centre variable and ends at once, keeping X and Z and changing Y only
 * if the override is enabled.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Makes a position the centre of a circle, at another height if asked.</summary>
public sealed class CircleSetCenterPosition : GraphAction
{
    internal Variable<Vector3> _position = new();
    internal Variable<bool> _centerPositionOverrideYIsEnabled = new();
    internal Variable<bool> _centerPositionOverrideYIsAdditive = new();
    internal Variable<float> _centerPositionOverrideYValue = new();
    internal Variable<Vector3> _centerPosition = new();

    protected override void WhenStarted()
    {
        Vector3 centre = _position.Value;
        // For a height of 5 and a value of 3, the additive override gives 8 and the plain one
        // gives 3.
        if (_centerPositionOverrideYIsEnabled.Value)
            centre.Y = (_centerPositionOverrideYIsAdditive.Value ? centre.Y : 0f) + _centerPositionOverrideYValue.Value;
        _centerPosition.Value = centre;
        End();
    }
}
