namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;
using Jitter2.Dynamics;

/// <summary>
/// Solves one joint as a list of rows: first the locks, then the drives and limits. Each row is made independent of the locks
/// before it, so one pass satisfies all locks exactly, and a drive or limit turns a limb about its pivot instead of fighting it.
/// </summary>
internal sealed unsafe partial class JointSolver
{
    /// <summary>Six axes, each locked or driven, and the four limits.</summary>
    public const int MaxRows = 10;

    /// <summary>About how many bytes one takes.</summary>
    public const int Footprint = 704;

    /// <summary>The share of a joint's error that one sub-step takes back.</summary>
    private const float CorrectionShare = 0.35f;

    /// <summary>Per second. Keeps the tiny steps of slow motion from turning a hair's gap into a great speed.</summary>
    private const float MaxCorrectionRate = 60f;

    private const float MaxCorrectionSpeed = 5f;
    private const float MaxStiffness = 1e9f;
    private const float MinBounceSpeed = 0.2f;

    /// <summary>As of a body of a thousand million kilograms.</summary>
    private const float LeastMobility = 1e-9f;

    /// <summary>A row left with less than this share of its mobility only repeats the locks, and is dropped.</summary>
    private const float RedundantShare = 1e-6f;

    /// <summary>The joints of a loop can strain against each other to no effect; carrying less over lets that fade.</summary>
    private const float LoopCarry = 0.9f;

    public JointSettings Settings = new();

    /// <summary>The joint's frame on each body, relative to that body's centre of mass and orientation.</summary>
    public Pose OwnFrame;
    public Pose ConnectedFrame;

    // On the group's worksheet.
    private JointRow* _rows;
    private NodeMotion* _own;
    private NodeMotion* _connected;

    private SlotImpulses _previousImpulses;
    private int _lockCount;
    private int _exactCount;
    private int _rowCount;
    private float _step;
    private float _correctionRate;
    private (int Rank, MotionType Own, MotionType Connected) _shape;
    private Vector3 _ownArm;
    private Vector3 _connectedArm;
    private PairVector _velocity;
    private PairVector _applied;
    private PairVector _inwardImpulse;
    private Vector3 _stepImpulse;
    private Vector3 _stepAngularImpulse;
    private bool _isCounted;

    public JointConstraint? Constraint { get; set; }

    public JointNode OwnNode { get; set; } = null!;

    public JointNode ConnectedNode { get; set; } = null!;

    /// <summary>Whichever node is nearer the root of the group's tree; none for a joint that is not in the tree.</summary>
    public JointNode? ParentNode { get; set; }

    /// <summary>The number of locks, or zero if the joint cannot be part of a tree.</summary>
    public int TreeRank => _shape.Rank;

    /// <summary>The group closes the gap between the anchors by moving the bodies, so the rows need not.</summary>
    public bool IsClosedByMoving { get; set; }

    /// <summary>From the connected anchor to the own one.</summary>
    public Vector3 Gap => AnchorOn(OwnNode.Body.Data, OwnFrame) - AnchorOn(ConnectedNode.Body.Data, ConnectedFrame);

    public float ArmLength => _ownArm.Length();

    private Span<JointRow> Locks => new(_rows, _lockCount);

    /// <summary>
    /// What one pass through the tree satisfies for good: the locks, and a drive of unlimited force if nothing else moves its joint.
    /// Left to repetition, a stiff drive that carries a load would never settle.
    /// </summary>
    private Span<JointRow> ExactRows => new(_rows, _exactCount);

    private Span<JointRow> DrivesAndLimits => new(_rows + _lockCount, _rowCount - _lockCount);

    private Vector3 AppliedImpulse => _applied.Own.Linear;

    private Vector3 AppliedAngularImpulse => _applied.Own.Angular - Vector3.Cross(_ownArm, _applied.Own.Linear);

    /// <summary>What the joint has done to its own body, at the anchor, since this was last asked.</summary>
    public (Vector3 Linear, Vector3 Angular) TakeImpulse()
    {
        (Vector3, Vector3) total = _isCounted ? default : (_stepImpulse + AppliedImpulse, _stepAngularImpulse + AppliedAngularImpulse);
        _stepImpulse = _stepAngularImpulse = Vector3.Zero;
        _isCounted = true;
        return total;
    }

    /// <summary>Drops the impulses that would start the next solve, for when they no longer fit the bodies.</summary>
    public void Forget()
    {
        _applied = default;
        _previousImpulses = default;
        _rowCount = _lockCount = 0;
    }

    /// <summary>Answers whether anything has changed that decides the joint's place in its group.</summary>
    public bool RefreshShape()
    {
        if (Constraint is not { IsValid: true })
            return true;

        int rank = Settings is { OwnMassScale: 1f, ConnectedMassScale: 1f } ? Settings.LockCount : 0;
        (int rank, MotionType, MotionType) shape = (rank, Constraint.Body1.Data.MotionType, Constraint.Body2.Data.MotionType);
        if (shape == _shape)
            return false;

        _shape = shape;
        Forget();
        return true;
    }

    public void AddTension()
    {
        if (!Settings.CanTurn)
            return;

        float impulse = AppliedImpulse.Length();
        OwnNode.Tension += impulse * _ownArm.Length();
        ConnectedNode.Tension += impulse * _connectedArm.Length();
    }

    /// <summary>Writes the joint's rows, and answers how many there are.</summary>
    public int Prepare(float step, JointRow* rows)
    {
        _rows = rows;
        _own = OwnNode.Motion;
        _connected = ConnectedNode.Motion;
        Vector3 impulse = AppliedImpulse;
        Vector3 angularImpulse = AppliedAngularImpulse;
        CountImpulse(impulse, angularImpulse);

        // Never scaled up: a knock taken in one tiny step of slow motion is not a lasting force.
        float carry = step < _step ? step / _step : 1f;
        if (ParentNode is null && _lockCount > 0)
            carry *= LoopCarry;

        _step = step;
        _correctionRate = MathF.Min(CorrectionShare / step, MaxCorrectionRate);
        _velocity = new PairVector(_own->ReadVelocity, _connected->ReadVelocity);
        _rowCount = 0;

        AddRows(OwnNode.Body.Data, ConnectedNode.Body.Data);
        Invariant.Holds(_lockCount == Settings.LockCount);
        WarmStart(impulse * carry, angularImpulse * carry, carry);
        SeparateFromLocks();
        bool isServo = _rowCount == _lockCount + 1 && _rows[_lockCount].MinImpulse == float.NegativeInfinity;
        _exactCount = isServo ? _rowCount : _lockCount;
        FoldIntoParent();
        return _rowCount;
    }

    public void SolveAlone()
    {
        SolveInwards();
        _applied.Add(_inwardImpulse, 1f);
        _own->StartVelocity = _own->Velocity;
        _connected->StartVelocity = _connected->Velocity;
    }

    /// <summary>Satisfies the rows as if the parent hung on nothing further in.</summary>
    public void SolveInwards()
    {
        var before = new PairVector(_own->Velocity, _connected->Velocity);
        PairVector velocity = before;
        PairVector impulse = default;

        // The locks do not affect each other, so all can be measured against the same velocity, which is quicker.
        foreach (ref JointRow row in Locks)
        {
            float change = (row.TargetSpeed - row.Direction.Dot(before)) * row.Mass;
            velocity.Add(row.Response, change);
            impulse.Add(row.Direction, change);
        }

        foreach (ref JointRow row in DrivesAndLimits)
        {
            float wanted = row.Impulse + (row.TargetSpeed - row.Softness * row.Impulse - row.Direction.Dot(velocity)) * row.Mass;
            float allowed = float.MinNative(float.MaxNative(wanted, row.MinImpulse), row.MaxImpulse);
            float change = allowed - row.Impulse;

            // Most limits are not reached, and then the next row need not wait for this one.
            if (change == 0f)
                continue;

            row.Impulse = allowed;
            velocity.Add(row.Response, change);
            impulse.Add(row.Direction, change);
        }

        _inwardImpulse = impulse;
        _own->Velocity = velocity.Own;
        _connected->Velocity = velocity.Connected;
    }

    /// <summary>Makes the branch follow what the joints further in have done to its parent since.</summary>
    public void SolveOutwards()
    {
        var later = new PairVector(_own->Impulse, _connected->Impulse);
        PairVector impulse = _inwardImpulse.Copy();
        foreach (ref JointRow row in ExactRows)
        {
            float change = -row.Response.Dot(later) * row.Mass;
            row.Impulse += change;
            impulse.Add(row.Direction, change);
        }

        _applied.Add(impulse, 1f);
        _own->Impulse = later.Own + impulse.Own;
        _connected->Impulse = later.Connected + impulse.Connected;
    }

    /// <summary>Takes off the worksheet what the next sub-step starts from.</summary>
    public void RememberRowImpulses()
    {
        _previousImpulses = default;
        foreach (ref JointRow row in DrivesAndLimits)
        {
            Invariant.Holds(row.MinImpulse <= row.Impulse && row.Impulse <= row.MaxImpulse);
            _previousImpulses[(int)row.Slot] = row.Impulse;
        }
    }

    private static Vector3 AnchorOn(in RigidBodyData body, in Pose frame) =>
        (Vector3)body.Position + Vector3.Transform(frame.Position, body.Orientation);

    private void FoldIntoParent()
    {
        if (ParentNode is not { IsDynamic: true } parent)
            return;

        foreach (ref JointRow row in ExactRows)
            parent.Motion->Loaded.Restrict(parent == OwnNode ? row.Response.Own : row.Response.Connected, row.Mass);
    }

    private void CountImpulse(Vector3 impulse, Vector3 angularImpulse)
    {
        if (!_isCounted)
        {
            _stepImpulse += impulse;
            _stepAngularImpulse += angularImpulse;
        }

        _isCounted = false;
    }

    /// <summary>The locks start from the last total in world space, since their own axes may spin with a wheel.</summary>
    private void WarmStart(Vector3 impulse, Vector3 angularImpulse, float carry)
    {
        PairVector applied = default;
        foreach (ref JointRow row in DrivesAndLimits)
        {
            row.Impulse = Math.Clamp(_previousImpulses[(int)row.Slot] * carry, row.MinImpulse, row.MaxImpulse);
            applied.Add(row.Direction, row.Impulse);
        }

        _applied = applied.Copy();
        impulse -= AppliedImpulse;
        angularImpulse -= AppliedAngularImpulse;
        foreach (ref JointRow row in Locks)
        {
            ref PairVector direction = ref row.Direction;
            Vector3 push = direction.Own.Linear;
            applied.Add(direction, push != Vector3.Zero ? Vector3.Dot(impulse, push) : Vector3.Dot(angularImpulse, direction.Own.Angular));
        }

        _applied = applied.Copy();
        _own->Velocity += _own->Alone.Respond(applied.Own) * Settings.OwnMassScale;
        _connected->Velocity += _connected->Alone.Respond(applied.Connected) * Settings.ConnectedMassScale;
    }

    private void SeparateFromLocks()
    {
        for (int i = 0; i < _rowCount; i++)
        {
            ref JointRow row = ref _rows[i];
            float fullMobility = HasSideThatCannotTurn(row.Response) ? MobilityAlone(row.Direction) : row.Direction.Dot(row.Response);
            PairVector direction = row.Direction.Copy();
            PairVector response = row.Response.Copy();
            float targetSpeed = row.TargetSpeed;
            foreach (ref JointRow held in new Span<JointRow>(_rows, Math.Min(i, _lockCount)))
            {
                float overlap = row.Direction.Dot(held.Response) * held.Mass;
                direction.Add(held.Direction, -overlap);
                response.Add(held.Response, -overlap);
                targetSpeed -= held.TargetSpeed * overlap;
            }

            float mobility = direction.Dot(response);
            row.Direction = direction.Copy();
            row.Response = response.Copy();
            row.TargetSpeed = targetSpeed;
            row.Mass = mobility > fullMobility * RedundantShare ? 1f / (mobility + row.Softness) : 0f;
            Invariant.Holds(row.IsSound);
        }
    }

    /// <summary>
    /// Such a side may have pinned the other through another joint already, which leaves only rounding errors to compare.
    /// </summary>
    private static bool HasSideThatCannotTurn(in PairVector response) =>
        response.Own.Angular == Vector3.Zero || response.Connected.Angular == Vector3.Zero;

    private float MobilityAlone(in PairVector direction) => direction.Dot(new PairVector(
        _own->Alone.Respond(direction.Own) * Settings.OwnMassScale,
        _connected->Alone.Respond(direction.Connected) * Settings.ConnectedMassScale));

    private ref JointRow AddRow(in PairVector direction)
    {
        Invariant.Holds(_rowCount < MaxRows);
        ref JointRow row = ref _rows[_rowCount++];
        row.Softness = row.Impulse = 0f;
        row.Direction = direction.Copy();
        row.Response = new PairVector(
            _own->Loaded.Respond(direction.Own) * Settings.OwnMassScale,
            _connected->Loaded.Respond(direction.Connected) * Settings.ConnectedMassScale);
        return ref row;
    }

    private void AddLock(in PairVector direction, float error) => AddRow(direction).TargetSpeed = -CorrectionSpeed(error);

    /// <summary>Keeps <paramref name="room"/> from falling below zero; <paramref name="direction"/> is the way that gains room.</summary>
    private void AddLimit(RowSlot slot, in PairVector direction, float room, float bounciness, LimitSpring spring)
    {
        if (spring.IsSoft && room >= 0f)
            return;

        ref JointRow row = ref AddRow(direction);
        row.Slot = slot;
        row.MinImpulse = 0f;
        row.MaxImpulse = float.PositiveInfinity;
        if (spring.IsSoft)
        {
            MakeSpring(ref row, spring.Spring, spring.Damper, room, 0f);
            return;
        }

        row.TargetSpeed = room > 0f ? -room / _step : -CorrectionSpeed(room);
        float approach = -direction.Dot(_velocity);
        if (bounciness > 0f && approach > MinBounceSpeed && approach * _step > room)
            row.TargetSpeed = MathF.Max(row.TargetSpeed, approach * bounciness);
    }

    private void AddDrive(RowSlot slot, in PairVector direction, float error, float targetSpeed, in AxisDrive drive)
    {
        ref JointRow row = ref AddRow(direction);
        row.Slot = slot;
        row.MaxImpulse = drive.MaxForce * _step;
        row.MinImpulse = -row.MaxImpulse;
        float load = drive.UsesAcceleration ? 1f / MathF.Max(direction.Dot(row.Response), LeastMobility) : 1f;
        float stretch = Math.Clamp(error, -drive.MaxStretch, drive.MaxStretch);
        MakeSpring(ref row, drive.Spring * load, drive.Damper * load, stretch, targetSpeed);
    }

    /// <summary>The spring is evaluated at the end of the sub-step, which is what makes any stiffness stable.</summary>
    private void MakeSpring(ref JointRow row, float spring, float damper, float error, float targetSpeed)
    {
        spring = Math.Clamp(spring, 0f, MaxStiffness);
        damper = Math.Clamp(damper, 0f, MaxStiffness);
        float resistance = MathF.Max(damper + spring * _step, 1e-12f);
        row.Softness = 1f / (resistance * _step);
        row.TargetSpeed = (damper * targetSpeed - spring * error) / resistance;
    }

    private float CorrectionSpeed(float error) => Math.Clamp(error * _correctionRate, -MaxCorrectionSpeed, MaxCorrectionSpeed);

    [InlineArray((int)RowSlot.Count)]
    private struct SlotImpulses
    {
        private float _first;
    }
}
