/*
 * Refreshes the target through the base class, then sends the helicopter to a point further round
 * a ring above the aim position, on each update, so that the ring moves with the target.
 */
using Tarnwick.Toolkit.Graphs;

/// <summary>Keeps the target up to date, and flies rings above it.</summary>
public sealed class HelicopterCircleAttack : HelicopterForwardAttack
{
    private const float DegreesAhead = 36f;

    internal Variable<float> _attackCircleHeight = new();
    internal Variable<float> _attackCircleRadius = new();
    internal Variable<bool> _attackCircleIsClockwise = new();

    protected override void EachUpdate()
    {
        base.EachUpdate();
        // The base update may just have cleared the target and called End, and then there is
        // nothing to circle.
        if (_target.Value?.Target is not { } target)
            return;

        Vector3 centre = target.PositionToAimAt(predicts: true) + Vector3.Up * _attackCircleHeight.Value;
        // A step of 36 degrees is a tenth of the ring, counted from where the helicopter is now.
        float step = CircleUtility.SetClockwise(DegreesAhead, _attackCircleIsClockwise.Value);
        _pathFollower.Value.SetPathWithPoint(
            CircleUtility.MakeNextCirclePointWithAngleOffset(
                centre, _attackCircleRadius.Value, step, _helicopter.Value.Transform.Position));
    }
}
