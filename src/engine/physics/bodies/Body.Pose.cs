namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

/// <content>Where the body is, and how that and its transform keep each other up to date.</content>
public sealed partial class Body : ITransformWatcher, IHasParts
{
    /// <summary>About how many bytes one takes.</summary>
    internal const int Footprint = 576;

    private Pose _pose;
    private Pose _poseBeforeStep;
    private Pose _shownPose;
    private Pose? _target;
    private long _lastMovedStep = -1;
    private bool _isPoseStale;
    private bool _mayHaveNewParent;

    /// <summary>The object's origin in the simulation. Setting it, like moving the transform, puts the body there at once.</summary>
    public Vector3 Position
    {
        get => CurrentPose.Position;
        set => PlaceAt(new Pose(value, Rotation));
    }

    public Quaternion Rotation
    {
        get => CurrentPose.Rotation;
        set => PlaceAt(new Pose(Position, value));
    }

    internal Pose SolidPose => new(Solid!.Data.Position, Solid.Data.Orientation);

    /// <summary>Where the centre of mass was when the step began. Only meaningful until the step's result is taken.</summary>
    internal Vector3 CenterBeforeStep => _pose.Position + _pose.Rotation * CenterOffset;

    /// <summary>The object's scale in the world when the solver last caught up. Unlike the transform's, any thread may read it.</summary>
    internal Vector3 Scale { get; private set; }

    internal bool IsWaitingToBeShown { get; set; }

    internal bool IsListedForInterpolation { get; set; }

    private Pose CurrentPose
    {
        get
        {
            FollowTransform();
            return Solid is null ? Transform.Pose : _pose;
        }
    }

    private bool MovedInLastStep => _lastMovedStep == Simulation.StepCount;

    /// <summary>
    /// A kinematic body travels there during the next step, pushing and carrying what it touches. Any other is put there at once.
    /// </summary>
    public void MoveTo(Vector3 position, Quaternion rotation)
    {
        if (!_isKinematic || Solid is null)
        {
            PlaceAt(new Pose(position, rotation));
        }
        else if (Accepts(position.AllFinite && rotation.AllFinite, "pose"))
        {
            _target = new Pose(position, rotation.Normalized);
            ListOrders();
        }
    }

    /// <inheritdoc cref="MoveTo"/>
    public void MovePosition(Vector3 position) => MoveTo(position, _target?.Rotation ?? Rotation);

    /// <inheritdoc cref="MoveTo"/>
    public void MoveRotation(Quaternion rotation) => MoveTo(_target?.Position ?? Position, rotation);

    void ITransformWatcher.Moved(Transform transform)
    {
        if (!Posing.IsUnderWay)
            MarkPoseStale();
        else if (!_isKinematic || (MovedInLastStep && (_interpolates || !Posing.IsBetweenSteps)))
            Posing.Show(this);
        else if (!Posing.IsBetweenSteps)
            MarkPoseStale();
    }

    void IHasParts.PrefetchParts() => Prefetch.Object(Transform, Transform.Footprint);

    protected override void WhenReparented() => LookForParent();

    /// <summary>Follows the transform, if something other than the simulation has moved it.</summary>
    internal void FollowTransform()
    {
        if (!_isPoseStale)
            return;

        _isPoseStale = false;
        if (Solid is null)
            return;

        if (_mayHaveNewParent)
            Parent = Nearest(Transform.Parent);

        _mayHaveNewParent = false;
        Scale = Transform.WorldScale;
        Pose now = Transform.Pose;

        // The transform may be showing a moment between two steps. Whatever was left alone keeps its simulated value.
        bool isMoved = !Tolerance.IsSame(now.Position, _shownPose.Position);
        bool isTurned = !Tolerance.IsSame(now.Rotation, _shownPose.Rotation);
        if (!isMoved && !isTurned)
            return;

        _shownPose = new Pose(isMoved ? now.Position : _shownPose.Position, isTurned ? now.Rotation : _shownPose.Rotation);
        Teleport(new Pose(isMoved ? now.Position : _pose.Position, isTurned ? now.Rotation.Normalized : _pose.Rotation));
    }

    /// <summary>Without a solve to travel in, a kinematic body jumps to where it was sent.</summary>
    internal void JumpToTarget()
    {
        if (_target is { } target && Solid is not null)
            PlaceAt(target);
    }

    /// <summary>Takes the solid back to where it was that share of the way through the step just solved.</summary>
    internal void RewindStep(float share)
    {
        Pose end = SolidPose;
        Solid!.Data.Position = Maths.Lerp(CenterBeforeStep, end.Position, share);
        Solid.Data.Orientation = Maths.Lerp(_pose.Rotation, end.Rotation, share);
    }

    /// <summary>Takes the pose that the step ended with, and has it shown.</summary>
    internal void EndStep()
    {
        if (Solid is null || MovedInLastStep || (_isKinematic && _target is null))
            return;

        ref RigidBodyData state = ref Solid.Data;
        _poseBeforeStep = _pose;
        _lastMovedStep = Simulation.StepCount;
        if (_target is { } target)
        {
            _pose = target;
            state.Position = CenterBeforeStep;
            state.Orientation = target.Rotation;
        }
        else
        {
            Quaternion rotation = state.Orientation;
            _pose = new Pose((Vector3)state.Position - rotation * CenterOffset, rotation);
            state.AngularVelocity = Capped(state.AngularVelocity, _maxSpin);
        }

        Posing.Show(this);
    }

    /// <summary>Writes the transform, <paramref name="blend"/> of the way through the last step if the body interpolates.</summary>
    internal void Show(float blend)
    {
        bool isBlended = _interpolates && blend < 1f && MovedInLastStep;
        _shownPose = isBlended
            ? new Pose(
                Maths.Lerp(_poseBeforeStep.Position, _pose.Position, blend),
                Maths.Lerp(_poseBeforeStep.Rotation, _pose.Rotation, blend))
            : _pose;
        Transform.ShowSimulated(_shownPose);
    }

    /// <summary>Whether the transform differs from the simulated pose, or is about to.</summary>
    internal bool NeedsInterpolating() => MovedInLastStep || (!_isKinematic && _shownPose != _pose);

    private void StartMotion()
    {
        _pose = _poseBeforeStep = _shownPose = Transform.Pose;
        Solid!.Position = CenterBeforeStep;
        Solid.Orientation = _pose.Rotation;
        Solid.Velocity = _velocityToStartWith;
        Solid.AngularVelocity = _spinToStartWith;
        LookForParent();
    }

    private void LookForParent()
    {
        _mayHaveNewParent = true;
        MarkPoseStale();
    }

    private void MarkPoseStale()
    {
        if (!_isPoseStale)
            Simulation.StalePoses.Add(this);

        _isPoseStale = true;
    }

    private void PlaceAt(Pose pose)
    {
        if (!Accepts(pose.Position.AllFinite && pose.Rotation.AllFinite, "pose"))
            return;

        pose = new Pose(pose.Position, pose.Rotation.Normalized);
        _target = null;
        if (Solid is not null)
            Teleport(pose);

        Transform.Pose = _shownPose = pose;
    }

    private void Teleport(Pose pose)
    {
        _poseBeforeStep = new Pose(
            pose.Position == _pose.Position ? _poseBeforeStep.Position : pose.Position,
            Tolerance.IsSame(pose.Rotation, _pose.Rotation) ? _poseBeforeStep.Rotation : pose.Rotation);
        _pose = pose;
        Simulation.Teleport(Solid!, CenterBeforeStep, pose.Rotation);
    }

    private void SteerToTarget(RigidBody solid, float step)
    {
        if (_target is not { } target)
            return;

        Quaternion turn = target.Rotation * Quaternion.Conjugate(_pose.Rotation);
        Vector3 axis = new Vector3(turn.X, turn.Y, turn.Z) * MathF.CopySign(1f, turn.W);
        float sine = axis.Length();
        solid.Velocity = (target.Position + target.Rotation * CenterOffset - CenterBeforeStep) / step;
        solid.AngularVelocity = sine > 1e-6f ? axis * (2f * MathF.Atan2(sine, MathF.Abs(turn.W)) / (sine * step)) : Vector3.Zero;
    }
}
