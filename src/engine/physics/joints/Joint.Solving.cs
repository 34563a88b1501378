namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

// Keeps the solver in step with the settings, measures the load, and breaks.
public abstract partial class Joint : IHasParts
{
    /// <summary>About how many bytes the largest kind takes.</summary>
    internal const int Footprint = 512;

    /// <summary>Loads are averaged over at least this long, so that a knock breaks the same joints in slow motion.</summary>
    private const float LoadWindow = 0.02f;

    /// <summary>Frames that differ by less are the same but for rounding, and wake nobody.</summary>
    private const float FrameTolerance = 1e-4f;

    private readonly JointSolver _solver = new();
    private RigidBody? _boundOwn;
    private RigidBody? _boundConnected;
    private Vector3 _boundConnectedAnchor;
    private (Body Own, Body Connected)? _ignoredPair;
    private (Vector3 X, Vector3 Y) _axesSource;
    private Quaternion _axes = Quaternion.Identity;
    private bool _hasReportedBadValue;

    /// <summary>What the joint did to its own body in the last step, in world space.</summary>
    public Vector3 Force { get; private set; }

    public Vector3 Torque { get; private set; }

    internal int ListIndex { get; set; } = -1;

    /// <summary>The joint's axes in the space of its object.</summary>
    private protected virtual Quaternion Axes => AxesFrom(Axis, Vector3.Zero);

    private bool IgnoresConnected => !BodiesCollide && _connectedBody is not null;

    /// <summary>The solids that the joint is to hold together, if it has two.</summary>
    private (RigidBody Own, RigidBody Connected)? Solids =>
        Body?.Solid is { } own && (_connectedBody is null ? Simulation.Anchor : Other?.Solid) is { } connected && own != connected
            ? (own, connected)
            : null;

    /// <summary>
    /// Hands the settings to the solver, on any thread. Answers false if that takes more: binding, waking a sleeper, or a complaint.
    /// </summary>
    internal bool TryKeepUp() => Solids is var (own, connected)
        ? IsBoundTo(own, connected) && IgnoresConnected == _ignoredPair.HasValue && TryUpdateSolver(isOnMainThread: false)
        : _boundOwn is null;

    void IHasParts.PrefetchParts()
    {
        Prefetch.Object(_solver, JointSolver.Footprint);
        Prefetch.Object(_boundOwn);
    }

    /// <summary>Does what <see cref="TryKeepUp"/> could not.</summary>
    internal void CatchUpWithSettings()
    {
        if (Solids is not var (own, connected))
        {
            Unbind();
            return;
        }

        if (!IsBoundTo(own, connected))
            Bind(own, connected);

        IgnoreCollisions(IgnoresConnected);
        if (TryUpdateSolver(isOnMainThread: true))
            return;

        if (!_hasReportedBadValue)
            Log.Error($"[Physics] Refused a joint setting that is not a number on \"{SceneObject.Path}\".");

        _hasReportedBadValue = true;
        JointSystem.Graph.Review(_solver);
    }

    /// <summary>Answers whether the joint has broken.</summary>
    internal bool MeasureLoad(float step)
    {
        if (_boundOwn is null)
            return false;

        (Vector3 impulse, Vector3 angularImpulse) = _solver.TakeImpulse();
        float window = MathF.Max(step, LoadWindow);
        float kept = 1f - step / window;
        Force = Force * kept + impulse / window;
        Torque = Torque * kept + angularImpulse / window;
        return Force.Length() >= BreakForce || Torque.Length() >= BreakTorque;
    }

    internal void Break()
    {
        IsEnabled = false;
        foreach (IJointBreakListener listener in GetAll<IJointBreakListener>())
            Log.Guard(() => listener.WhenJointBroke(this));

        DestroyComponentNow();
    }

    /// <summary>Fills in what this kind of joint allows; all six motions start out locked.</summary>
    private protected abstract void Describe(ref JointSettings settings);

    private protected Quaternion AxesFrom(Vector3 axis, Vector3 secondAxis)
    {
        if ((axis, secondAxis) == _axesSource)
            return _axes;

        Vector3 x = axis.HasDirection ? axis.Normalized : Vector3.Right;
        var z = Vector3.Cross(x, secondAxis.HasDirection ? secondAxis.Normalized : Vector3.Up);
        z = z.HasDirection ? z.Normalized : x.Perpendicular;
        _axesSource = (axis, secondAxis);
        return _axes = Quaternion.Looking(z, Vector3.Cross(z, x));
    }

    private static bool AreSame(in Pose a, in Pose b) =>
        (a.Position - b.Position).LengthSquared() + (a.Rotation - b.Rotation).LengthSquared() < FrameTolerance * FrameTolerance;

    private static Vector3 FromCenterOfMass(Body? body, Vector3 point) =>
        body is null ? point : point * body.Scale - body.CenterOffset;

    private static bool IsAsleep(RigidBody solid) => solid is { MotionType: MotionType.Dynamic, IsActive: false };

    private bool IsBoundTo(RigidBody own, RigidBody connected) =>
        own == _boundOwn && connected == _boundConnected && _solver.Constraint is { IsValid: true };

    private void Bind(RigidBody own, RigidBody connected)
    {
        Unbind();
        if (!_hasRestPose)
            TakeRestPose();

        (_boundOwn, _boundConnected) = (own, connected);
        JointSystem.Graph.Add(_solver, own, connected);
        Wake();
    }

    private void Unbind()
    {
        if (_boundOwn is null)
            return;

        Wake();
        IgnoreCollisions(false);
        JointSystem.Graph.Remove(_solver);
        _boundOwn = _boundConnected = null;
        Force = Torque = Vector3.Zero;
    }

    private bool TryUpdateSolver(bool isOnMainThread)
    {
        bool canMove = _boundOwn!.MotionType == MotionType.Dynamic || _boundConnected!.MotionType == MotionType.Dynamic;
        if (canMove && !TryUpdateSettings(mayWake: isOnMainThread))
            return false;

        JointSystem.Graph.Review(_solver);
        return true;
    }

    private bool TryUpdateSettings(bool mayWake)
    {
        var settings = new JointSettings { OwnMassScale = MathF.Max(MassScale, 0f) };
        settings.ConnectedMassScale = MathF.Max(ConnectedMassScale, 0f);
        Describe(ref settings);
        settings.LockClosedLimits();

        Quaternion axes = Axes;
        _boundConnectedAnchor = ConnectedAnchor;
        var own = new Pose(FromCenterOfMass(_body, _anchor), axes);
        var connected = new Pose(FromCenterOfMass(_connectedBody, _boundConnectedAnchor), (RestRotation ?? _takenRestRotation) * axes);
        if (settings == _solver.Settings && AreSame(own, _solver.OwnFrame) && AreSame(connected, _solver.ConnectedFrame))
            return true;

        bool isSound = settings.IsSound && (own.Position + connected.Position).AllFinite && connected.Rotation.AllFinite;
        if (!isSound || (!mayWake && (IsAsleep(_boundOwn!) || IsAsleep(_boundConnected!))))
            return false;

        _solver.Settings = settings;
        _solver.OwnFrame = own;
        _solver.ConnectedFrame = connected;

        // For bodies that are awake this only restarts their count towards sleep, which any thread may do.
        Wake();
        return true;
    }

    private void IgnoreCollisions(bool ignore)
    {
        if (ignore == _ignoredPair.HasValue)
            return;

        (Body own, Body connected) = _ignoredPair ?? (_body!, _connectedBody!);
        Simulation.IgnoreBodies(own, connected, ignore);
        _ignoredPair = ignore ? (own, connected) : null;
    }

    private void Wake()
    {
        if (_boundOwn is { IsValid: true, MotionType: MotionType.Dynamic })
            _boundOwn.SetActivationState(true);

        if (_boundConnected is { IsValid: true, MotionType: MotionType.Dynamic })
            _boundConnected.SetActivationState(true);
    }
}
