using Tarnwick.Toolkit.Graphs;

/// <summary>Strolls to a random spot nearby. The character goes on at a walk afterwards, until it is told otherwise.</summary>
public sealed class Wander : GraphAction
{
    private const float ArrivalDistance = 0.1f;

    internal Variable<RagdollCharacterController> _character = new();

    /// <summary>The least and the greatest radius of the disc in which the spot is chosen.</summary>
    internal Variable<Vector2> _wanderRadiusRange = new();

    private Vector3 _targetPoint;

    protected override void WhenStarted()
    {
        Vector2 offset = Chance.InUnitCircle * Chance.Range(_wanderRadiusRange.Value.X, _wanderRadiusRange.Value.Y);
        _targetPoint = _character.Value.TargetRoot.Position + new Vector3(offset.X, 0f, offset.Y);
        _character.Value.Walking = true;
    }

    protected override void EachUpdate()
    {
        Vector3 way = (_targetPoint - _character.Value.TargetRoot.Position).Horizontal;
        _character.Value.Move(way.Normalized, local: false);
        if (way.Length() <= ArrivalDistance)
            End();
    }

    protected override void WhenStopped() => _character.Value.StopMoving();
}
