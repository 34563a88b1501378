using Tarnwick.Engine.Physics;

/// <summary>Shuttles its body between two points of its parent's space.</summary>
public sealed class MoveRB : Component
{
    private const float ArrivalDistance = 1e-4f;

    private Vector3 _from, _to;

    public Vector3 StartPosition { get; set; }

    public Vector3 EndPosition { get; set; }

    public float Speed { get; set; } = 10f;

    /// <summary>Sweeps the body along, carrying what rests on it, in place of making it jump.</summary>
    public bool UseRBMovePosition { get; set; }

    private Body RB => field ??= Require<Body>();

    protected override void WhenStarted()
    {
        _from = Transform.Parent?.PointToWorld(StartPosition) ?? StartPosition;
        _to = Transform.Parent?.PointToWorld(EndPosition) ?? EndPosition;
        RB.Position = _from;
    }

    protected override void EachPhysicsStep()
    {
        if (Vector3.Distance(RB.Position, _to) < ArrivalDistance)
            (_from, _to) = (_to, _from);

        Vector3 next = Maths.MoveTowards(RB.Position, _to, Speed * Clock.Step);
        if (UseRBMovePosition)
            RB.MovePosition(next);
        else
            RB.Position = next;
    }
}
