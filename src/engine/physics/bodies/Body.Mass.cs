namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

/// <content>Mass, how it is laid out, and the directions in which the body may move.</content>
public sealed partial class Body
{
    private const float MinMass = 1e-6f;
    private const float MaxMass = 1e9f;

    [Authored] private float _mass = 1f;
    [Authored] private Vector3? _chosenCenter;
    [Authored] private Vector3? _chosenMoments;
    [Authored] private Quaternion? _chosenInertiaAxes;
    [Authored] private Axes _frozenPosition;
    [Authored] private Axes _frozenRotation;
    [Authored] private float _maxSpin = 7f;

    private Matrix4x4 _ownInertia = MassShare.Diagonal(Vector3.One);
    private Vector3 _freeTurns = Vector3.One;
    private bool _isMassStale;

    /// <summary>In kilograms.</summary>
    public float Mass
    {
        get => _mass;
        set
        {
            if (Accepts(!float.IsNaN(value), "mass"))
                ChangeMass(ref _mass, Math.Clamp(value, MinMass, MaxMass));
        }
    }

    /// <summary>This body, and all moving ones with which it hangs together by joints.</summary>
    public IEnumerable<Body> Joined => JointSystem.GroupOf(this)?.MovingBodies ?? [this];

    /// <summary>From the object's origin, along its axes, in metres whatever its scale. It follows the colliders until it is set.</summary>
    public Vector3 CenterOfMass
    {
        get
        {
            Simulation.Flush();
            return _chosenCenter ?? CenterOffset;
        }
        set
        {
            if (Accepts(value.AllFinite, "centre of mass"))
                ChangeMass(ref _chosenCenter, value);
        }
    }

    public Vector3 WorldCenterOfMass => Position + Rotation * CenterOfMass;

    /// <summary>
    /// The moments of inertia about the <see cref="InertiaAxes"/>, in kg m². They follow the mass and the colliders until they are
    /// set. A moment of zero keeps the body from turning about that axis.
    /// </summary>
    public Vector3 Inertia
    {
        get => _chosenMoments ?? PrincipalInertia().Moments;
        set
        {
            if (Accepts(value.AllFinite, "moment of inertia"))
                ChangeMass(ref _chosenMoments, Vector3.Max(value, Vector3.Zero));
        }
    }

    /// <summary>How the axes of <see cref="Inertia"/> are turned from the object's.</summary>
    public Quaternion InertiaAxes
    {
        get => _chosenInertiaAxes ?? PrincipalInertia().Axes;
        set
        {
            if (Accepts(value.AllFinite, "rotation"))
                ChangeMass(ref _chosenInertiaAxes, value.Normalized);
        }
    }

    /// <summary>The world axes along which the body does not move.</summary>
    public Axes FrozenPosition
    {
        get => _frozenPosition;
        set => ChangeMass(ref _frozenPosition, value);
    }

    /// <summary>The body's own axes about which it does not turn.</summary>
    public Axes FrozenRotation
    {
        get => _frozenRotation;
        set => ChangeMass(ref _frozenRotation, value);
    }

    /// <summary>The fastest the body spins, in radians a second. At zero it does not turn at all.</summary>
    public float MaxSpin
    {
        get => _maxSpin;
        set
        {
            if (!Accepts(!float.IsNaN(value), "spin cap"))
                return;

            // Only going to or from zero changes the inertia, and a driven wheel gets a new cap every step.
            if (value > 0f && _maxSpin > 0f)
                _maxSpin = value;
            else
                ChangeMass(ref _maxSpin, MathF.Max(value, 0f));
        }
    }

    /// <summary>Where the solid's origin is: from the object's origin, along its axes, in metres.</summary>
    internal Vector3 CenterOffset { get; private set; }

    /// <summary>Lets the centre of mass follow the colliders again.</summary>
    public void ResetCenterOfMass() => ChangeMass(ref _chosenCenter, null);

    /// <summary>Lets the inertia follow the mass and the colliders again.</summary>
    public void ResetInertia()
    {
        ChangeMass(ref _chosenMoments, null);
        ChangeMass(ref _chosenInertiaAxes, null);
    }

    internal void MarkMassStale()
    {
        if (_isMassStale || Solid is null)
            return;

        _isMassStale = true;
        Simulation.StaleMasses.Add(this);
    }

    internal void RefreshMass()
    {
        _isMassStale = false;
        if (Solid is null)
            return;

        var layout = default(MassShare);
        foreach (Collider collider in _colliders)
            layout += collider.Mass;

        _ownInertia = layout.Volume > 0f ? layout.Inertia * _mass : MassShare.Diagonal(new Vector3(_mass));
        ApplyInertia(Solid);
        MoveCenter(Solid, _chosenCenter ?? layout.Center);
        foreach (Collider collider in _colliders)
        {
            if (_detectsCollisions)
                collider.MountOn(Solid, CenterOffset);
            else
                collider.Unmount();
        }

        WakeUp();
        Simulation.RaiseMassChanged(this);
    }

    private static Vector3 OnesExcept(Axes axes) =>
        new((axes & Axes.X) == 0 ? 1f : 0f, (axes & Axes.Y) == 0 ? 1f : 0f, (axes & Axes.Z) == 0 ? 1f : 0f);

    private void ApplyInertia(RigidBody solid)
    {
        _freeTurns = _maxSpin > 0f ? OnesExcept(_frozenRotation) : Vector3.Zero;
        Matrix4x4 inertia = _ownInertia;
        if (_chosenMoments is not null || _chosenInertiaAxes is not null)
        {
            (Vector3 moments, Quaternion axes) = Tensors.Principal(_ownInertia);
            moments = _chosenMoments ?? moments;
            _freeTurns *= new Vector3(MathF.Sign(moments.X), MathF.Sign(moments.Y), MathF.Sign(moments.Z));
            inertia = MassShare.Turn(MassShare.Diagonal(moments), _chosenInertiaAxes ?? axes);
        }

        solid.SetMassInertia(Tensors.Invert(inertia, _freeTurns), 1f / _mass, setAsInverse: true);
        Axes frozen = _isKinematic ? Axes.None : _frozenPosition;
        MotionAxes allowed = MotionAxes.Angular
            | ((frozen & Axes.X) == 0 ? MotionAxes.LinearX : 0)
            | ((frozen & Axes.Y) == 0 ? MotionAxes.LinearY : 0)
            | ((frozen & Axes.Z) == 0 ? MotionAxes.LinearZ : 0);
        if (solid.AllowedMotion != allowed)
            solid.AllowedMotion = allowed;
    }

    private void MoveCenter(RigidBody solid, Vector3 center)
    {
        if (center == CenterOffset)
            return;

        CenterOffset = center;
        solid.Position = _pose.Position + _pose.Rotation * center;
    }

    private (Vector3 Moments, Quaternion Axes) PrincipalInertia()
    {
        Simulation.Flush();
        return Tensors.Principal(_ownInertia);
    }

    private void ChangeMass<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        MarkMassStale();
    }
}
