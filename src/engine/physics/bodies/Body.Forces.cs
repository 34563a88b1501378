namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;
using Jitter2.LinearMath;

/// <content>Velocity, and what changes it. Forces wait for the next step, so writing the velocity in between does not undo them.</content>
public sealed partial class Body
{
    /// <summary>Far beyond any shell, and far below where the solver's numbers overflow.</summary>
    private const float MaxSpeed = 10_000f;

    private Vector3 _velocityToStartWith;
    private Vector3 _spinToStartWith;
    private Push _atOnce;
    private Push _overTheStep;
    private bool _hasOrders;

    /// <summary>Of the centre of mass, in metres a second. A kinematic body reports its moves, and cannot be given one.</summary>
    public Vector3 Velocity
    {
        get => Solid is null ? _velocityToStartWith : Solid.Data.Velocity;
        set
        {
            if (!Accepts(value.AllFinite, "velocity") || _isKinematic)
                return;

            if (Solid is null)
                _velocityToStartWith = value;
            else
                Solid.Velocity = value;
        }
    }

    /// <summary>About the world's axes, in radians a second.</summary>
    public Vector3 AngularVelocity
    {
        get => Solid is null ? _spinToStartWith : Solid.Data.AngularVelocity;
        set
        {
            if (!Accepts(value.AllFinite, "spin") || _isKinematic)
                return;

            if (Solid is null)
                _spinToStartWith = value;
            else
                Solid.AngularVelocity = value;
        }
    }

    /// <summary>Each step divides the velocity by 1 + damping * step. May be infinite.</summary>
    public float LinearDamping { get; set; }

    /// <summary>Each step divides the spin by 1 + damping * step. May be infinite.</summary>
    public float AngularDamping { get; set; } = 0.05f;

    /// <summary>Whether a sleeping body has been given a push or a velocity that the coming step will wake it for.</summary>
    internal bool IsAboutToMove => _hasOrders || Velocity != Vector3.Zero || AngularVelocity != Vector3.Zero;

    /// <summary>The velocity of a point in the world that is fixed to the body.</summary>
    public Vector3 VelocityAt(Vector3 point) => Velocity + Vector3.Cross(AngularVelocity, point - WorldCenterOfMass);

    public void AddForce(Vector3 force, ForceKind kind = ForceKind.Force)
    {
        if (TakesOrder(force, "force"))
            PushOf(kind).Linear += IgnoresMass(kind) ? force : force / _mass;
    }

    /// <summary>Adds a force given along the body's own axes.</summary>
    public void AddLocalForce(Vector3 force, ForceKind kind = ForceKind.Force) => AddForce(Rotation * force, kind);

    /// <summary>Adds a force at a point in the world, which also turns the body.</summary>
    public void AddForceAt(Vector3 force, Vector3 point, ForceKind kind = ForceKind.Force)
    {
        var torque = Vector3.Cross(point - WorldCenterOfMass, IgnoresMass(kind) ? force * _mass : force);
        if (!Accepts(torque.AllFinite, "force"))
            return;

        AddForce(force, kind);
        if (TakesOrder(torque, "force"))
            PushOf(kind).Torque += torque;
    }

    public void AddTorque(Vector3 torque, ForceKind kind = ForceKind.Force)
    {
        if (!TakesOrder(torque, "torque"))
            return;

        if (IgnoresMass(kind))
            PushOf(kind).Angular += torque;
        else
            PushOf(kind).Torque += torque;
    }

    /// <summary>Adds a torque given about the body's own axes.</summary>
    public void AddLocalTorque(Vector3 torque, ForceKind kind = ForceKind.Force) => AddTorque(Rotation * torque, kind);

    /// <summary>
    /// Pushes the body's nearest point away from a blast. The force falls evenly to nothing at <paramref name="radius"/>; a radius
    /// of zero reaches everywhere. The push seems to come from <paramref name="lift"/> metres lower, which throws things up.
    /// </summary>
    public void AddExplosionForce(float force, Vector3 center, float radius, float lift = 0f, ForceKind kind = ForceKind.Force)
    {
        Vector3 point = ClosestPoint(center);
        float share = radius > 0f ? 1f - Vector3.Distance(point, center) / radius : 1f;
        if (share <= 0f)
            return;

        if (point == center)
            point = WorldCenterOfMass;

        Vector3 away = (point - (center - Vector3.Up * lift)).Normalized;
        AddForceAt((away == Vector3.Zero ? Vector3.Up : away) * (force * share), point, kind);
    }

    /// <summary>Carries out the impulses and the move asked for since the last step.</summary>
    internal void BeginStep(float step)
    {
        if (Solid is null)
            return;

        if (_isKinematic)
        {
            SteerToTarget(Solid, step);
            return;
        }

        ref RigidBodyData state = ref Solid.Data;
        state.Velocity += (JVector)_atOnce.Linear;
        state.AngularVelocity += (JVector)_atOnce.SpinOf(state);
        _atOnce = default;
    }

    internal void ForgetOrders()
    {
        _atOnce = default;
        _overTheStep = default;
        _target = null;
    }

    internal void EndOrders()
    {
        ForgetOrders();
        _hasOrders = false;
    }

    /// <summary>Adds the effect of the body's wheels or of wheels rolling on it, without waking it.</summary>
    internal void Accelerate(Vector3 linear, Vector3 angular)
    {
        _overTheStep.Linear += linear;
        _overTheStep.Angular += angular;
        ListOrders();
    }

    /// <summary>The velocity and spin that the body would end the step with if it touched nothing.</summary>
    internal (Vector3 Velocity, Vector3 Spin) Coast(in RigidBodyData state, float step)
    {
        Vector3 acceleration = _usesGravity ? _overTheStep.Linear + PhysicsWorld.Gravity : _overTheStep.Linear;
        Vector3 spin = _hasOrders ? state.AngularVelocity + _overTheStep.SpinOf(state) * step : (Vector3)state.AngularVelocity;
        return (
            AllowedVelocity(((Vector3)state.Velocity + acceleration * step) * Kept(LinearDamping, step)),
            AllowedSpin(spin * Kept(AngularDamping, step), state.Orientation));
    }

    /// <summary>Tells the solver how the body's velocity changes in each substep, before contacts and joints have their say.</summary>
    internal void PrepareSubsteps(ref RigidBodyData state, float step, int substeps)
    {
        if (_isKinematic)
        {
            if (_target is null)
                state.Velocity = state.AngularVelocity = default;

            return;
        }

        (Vector3 velocity, Vector3 spin) = Coast(state, step);
        Vector3 firstVelocity = AllowedVelocity((Vector3)state.Velocity * Kept(LinearDamping, step));
        Vector3 firstSpin = AllowedSpin((Vector3)state.AngularVelocity * Kept(AngularDamping, step), state.Orientation);
        state.Velocity = firstVelocity;
        state.AngularVelocity = firstSpin;
        state.DeltaVelocity = (velocity - firstVelocity) / substeps;
        state.DeltaAngularVelocity = (spin - firstSpin) / substeps;
    }

    private static bool IgnoresMass(ForceKind kind) => kind is ForceKind.VelocityChange or ForceKind.Acceleration;

    private static float Kept(float damping, float step) => damping > 0f ? 1f / (1f + damping * step) : 1f;

    /// <summary>A vector so long that its length overflows comes back as zero.</summary>
    private static Vector3 Capped(Vector3 vector, float cap)
    {
        float length = vector.Length();
        if (length <= cap)
            return vector;

        return float.IsFinite(length) ? vector * (cap / length) : Vector3.Zero;
    }

    private Vector3 AllowedVelocity(Vector3 velocity) =>
        Capped(_frozenPosition == Axes.None ? velocity : velocity * OnesExcept(_frozenPosition), MaxSpeed);

    private Vector3 AllowedSpin(Vector3 spin, Quaternion rotation)
    {
        if (_freeTurns != Vector3.One)
            spin = rotation * (Quaternion.Conjugate(rotation) * spin * _freeTurns);

        return Capped(spin, MathF.Min(_maxSpin, MaxSpeed));
    }

    private ref Push PushOf(ForceKind kind) => ref kind is ForceKind.Impulse or ForceKind.VelocityChange ? ref _atOnce : ref _overTheStep;

    private bool TakesOrder(Vector3 push, string what)
    {
        if (!Accepts(push.AllFinite, what) || push == Vector3.Zero || !CanCarryOut(Solid is not null, "AddForce"))
            return false;

        WakeUp();
        ListOrders();
        return true;
    }

    private void ListOrders()
    {
        if (!_hasOrders)
            Simulation.Ordered.Add(this);

        _hasOrders = true;
    }

    private void Halt()
    {
        _velocityToStartWith = _spinToStartWith = Vector3.Zero;
        if (Solid is not null)
            Solid.Data.Velocity = Solid.Data.AngularVelocity = default;
    }

    /// <summary>Changes of velocity, or rates of them. Torque is kept apart until the step, when the inertia is known.</summary>
    private struct Push
    {
        public Vector3 Linear;
        public Vector3 Angular;
        public Vector3 Torque;

        public readonly Vector3 SpinOf(in RigidBodyData state) => Angular + Tensors.Apply(state.InverseInertiaWorld, Torque);
    }
}
