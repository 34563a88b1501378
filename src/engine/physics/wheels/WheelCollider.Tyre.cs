namespace Tarnwick.Engine.Physics;

/// <content>
/// The wheel's part in a step. Spring, brake and tyre are solved for the velocities at the step's end, which keeps stiff settings
/// stable and lets a tyre at rest hold without creeping.
/// </content>
public sealed partial class WheelCollider
{
    /// <summary>Slip is a ratio to the speed; below this speed it is taken against this instead, so that it is zero at rest.</summary>
    private const float MinSlipSpeed = 4f;

    /// <summary>A rolling tyre gives way in proportion to its speed; below this one it does not give at all.</summary>
    private const float StickingSpeed = 0.2f;

    /// <summary>The sine of the angle up to which the ground goes on straight.</summary>
    private const float MaxBend = 0.2f;

    private const float MaxBumpSpeed = 2f;
    private const float BumpMendRate = 10f;
    private const float MinInertia = 0.001f;
    private const float GroundShiftThatWakes = 0.002f;

    /// <summary>A heavy car would shoot a light thing out from under its wheel. It is pushed no harder than this, in m/s².</summary>
    private const float MaxGroundAcceleration = 30f;

    /// <summary>The share of the last step's forces that this one starts from. Not all, or wheels could keep fighting.</summary>
    private const float Memory = 0.95f;

    private Row _support;
    private Row _rolling;
    private Row _sliding;
    private float _bumpImpulse;
    private float _step;
    private float _radius;
    private float _inertia;
    private float _freeSpin;
    private float _groundSpeed;
    private float _lastBrakeTorque;

    private float Load => _support.Impulse + _bumpImpulse;

    /// <summary>Looks for the ground. Answers whether anything has happened that a sleeping body should wake up for.</summary>
    internal bool Feel(Body body)
    {
        if (!float.IsFinite(MotorTorque + SteerAngle + _spin) || float.IsNaN(BrakeTorque))
        {
            Log.Error($"[Physics] Refused a torque or an angle that is not finite for the wheel \"{SceneObject.Path}\".");
            (MotorTorque, SteerAngle, BrakeTorque, _spin) = (0f, 0f, 0f, 0f);
        }

        _radius = MathF.Max(Radius * Scale, ConvexGeometry.MinHalfSize);
        float travel = MathF.Max(SuspensionDistance * Scale, 0f);
        var filter = new QueryFilter(PairRules.MetBy(SceneObject.Layer).Without(Layers.Ragdoll), Triggers.Ignore, Rider: body);
        bool isGrounded = Cast.First(
            Search.Ray(Transform.PointToWorld(Center), -Transform.Up, travel + _radius, filter, Search.Wanted.Nearest), out RayHit hit);
        float extension = isGrounded ? hit.Distance - _radius : travel;
        bool isDisturbed = MotorTorque != 0f || BrakeTorque < _lastBrakeTorque || hit.Body is { IsSleeping: false }
            || (body.IsSleeping && !(MathF.Abs(extension - (_extension ?? float.NaN)) < GroundShiftThatWakes));

        Vector3 normal = isGrounded ? NormalOf(hit, body.Velocity, filter) : default;
        Vector3 forward = Vector3.Cross(SteeredRotation * Vector3.UnitX, normal).Normalized;
        var sideways = Vector3.Cross(normal, forward);
        _ground = isGrounded
            ? _ground with { Collider = hit.Collider, Point = hit.Point, Normal = normal, Forward = forward, Sideways = sideways }
            : default;
        (_extension, _lastBrakeTorque) = (extension, BrakeTorque);
        return isDisturbed;
    }

    internal void Rest()
    {
        _spin = 0f;
        _ground = _ground with { ForwardSlip = 0f, SidewaysSlip = 0f };
    }

    internal void BeginSolving(ref Chassis chassis, Vector3 velocity, float step)
    {
        float kept = IsGrounded && _step > 0f ? Memory * step / _step : 0f;
        _step = step;
        _inertia = MathF.Max(Mass * _radius * _radius / 2f, MinInertia);
        _freeSpin = (_spin + MotorTorque * step / _inertia) / (1f + SpinDamping * step / _inertia);
        _spin = Maths.MoveTowards(_freeSpin, 0f, MathF.Abs(BrakeTorque) * step / _inertia);
        _bumpImpulse = 0f;

        Vector3 point = _ground.Point + Transform.Up * ForceHeight;
        Vector3 groundVelocity = _ground.Collider?.Carrier?.VelocityAt(_ground.Point) ?? Vector3.Zero;
        _support = chassis.RowAt(point, _ground.Normal, groundVelocity, _support.Impulse * kept);
        _rolling = chassis.RowAt(point, _ground.Forward, groundVelocity, _rolling.Impulse * kept);
        _sliding = chassis.RowAt(point, _ground.Sideways, groundVelocity, _sliding.Impulse * kept);
        _groundSpeed = MathF.Max(0f, MathF.Abs(Vector3.Dot(velocity - groundVelocity, _ground.Forward)) - StickingSpeed);
        chassis.Push(_support, _support.Impulse);
        chassis.Push(_rolling, _rolling.Impulse);
        chassis.Push(_sliding, _sliding.Impulse);
    }

    internal void Solve(ref Chassis chassis)
    {
        if (!IsGrounded)
            return;

        SolveSuspension(ref chassis);
        SolveRolling(ref chassis);
        float slide = chassis.SpeedAlong(_sliding) - _sliding.Impulse * _sliding.Response;
        chassis.SetImpulse(ref _sliding, Grip(-slide, _sliding.Response, SidewaysFriction, _ground.SidewaysSlip));
    }

    internal void EndSolving(in Chassis chassis)
    {
        _rollAngle = (_rollAngle + _spin * _step) % MathF.Tau;
        if (!IsGrounded)
            return;

        float speed = chassis.SpeedAlong(_rolling);
        float scale = MathF.Max(MathF.Abs(speed), MinSlipSpeed);
        _ground = _ground with
        {
            Load = Load / _step,
            ForwardSlip = (_spin * _radius - speed) / scale,
            SidewaysSlip = chassis.SpeedAlong(_sliding) / scale,
        };
        _extension = MathF.Max(_extension!.Value + chassis.SpeedAlong(_support) * _step, 0f);

        if (_ground.Collider.Carrier is { IsKinematic: false } ground)
        {
            Vector3 force = (_ground.Normal * Load + _ground.Forward * _rolling.Impulse + _ground.Sideways * _sliding.Impulse) / _step;
            ground.AddForceAt(-force.ClampedTo(ground.Mass * MaxGroundAcceleration), _ground.Point);
        }
    }

    /// <summary>A slope that ends before the tyre has passed it is an edge. It lifts the wheel, but is no ramp.</summary>
    private Vector3 NormalOf(in RayHit ground, Vector3 velocity, QueryFilter filter)
    {
        Vector3 up = Transform.Up;
        Vector3 travel = velocity.ProjectedOnPlane(up);
        if (Vector3.Cross(ground.Normal, up).Length() < MaxBend || travel.Length() < StickingSpeed)
            return ground.Normal;

        Vector3 ahead = travel.Normalized * MathF.Max(2f * _radius, travel.Length() * Clock.Step);
        Vector3 above = up * (3f * ahead.Length());
        ReadOnlySpan<RayHit> hits = Search.Ray(ground.Point + ahead + above, -up, 2f * above.Length(), filter, Search.Wanted.Nearest);
        bool goesOn = Cast.First(hits, out RayHit next)
            && MathF.Abs(Vector3.Dot((next.Point - ground.Point).Normalized, ground.Normal)) < MaxBend;
        return goesOn ? ground.Normal : up;
    }

    private void SolveSuspension(ref Chassis chassis)
    {
        float extension = _extension!.Value;
        float preload = SprungMass * PhysicsWorld.Gravity.Length() + Spring * (RestExtension - MathF.Max(extension, 0f));
        float resistance = (Damper + Spring * _step) * _step;
        float speed = chassis.SpeedAlong(_support) - _support.Impulse * _support.Response;
        chassis.SetImpulse(ref _support, MathF.Max(0f, (preload * _step - resistance * speed) / (1f + resistance * _support.Response)));

        // At the end of its travel the suspension is rigid.
        if (_support.Response <= 0f)
            return;

        float slowest = extension > 0f ? -extension / _step : MathF.Min(-extension * BumpMendRate, MaxBumpSpeed);
        float bump = MathF.Max(0f, _bumpImpulse + (slowest - chassis.SpeedAlong(_support)) / _support.Response);
        chassis.Push(_support, bump - _bumpImpulse);
        _bumpImpulse = bump;
    }

    /// <summary>Brake and tyre are solved as one: the wheel is so much lighter than the car that taking turns would never settle.</summary>
    private void SolveRolling(ref Chassis chassis)
    {
        float speed = chassis.SpeedAlong(_rolling) - _rolling.Impulse * _rolling.Response;
        float traction = Grip(-speed, _rolling.Response, ForwardFriction, _ground.ForwardSlip);
        float brakeToLock = traction * _radius - _freeSpin * _inertia;
        float brakeLimit = MathF.Abs(BrakeTorque) * _step + RollingResistance * Load * _radius;
        _spin = 0f;
        if (MathF.Abs(brakeToLock) > brakeLimit)
        {
            float braked = _freeSpin + MathF.CopySign(brakeLimit, brakeToLock) / _inertia;
            float response = _rolling.Response + _radius * _radius / _inertia;
            traction = Grip(braked * _radius - speed, response, ForwardFriction, _ground.ForwardSlip);
            _spin = braked - traction * _radius / _inertia;
        }

        chassis.SetImpulse(ref _rolling, traction);
    }

    /// <summary>The tyre's impulse against a slip speed that each newton second lowers by <paramref name="response"/>.</summary>
    private float Grip(float slipSpeed, float response, FrictionCurve curve, float lastSlip)
    {
        float peak = curve.Limit(0f) * Load;
        float give = response + curve.PeakSlip * _groundSpeed / peak;
        if (!(peak > 0f && give > 0f))
            return 0f;

        float limit = curve.Limit(lastSlip) * Load;
        return Math.Clamp(slipSpeed / give, -limit, limit);
    }
}
