namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Physics;

// Finding the floor, staying on it, and stepping up. The lengths are those of a body at scale 1, and grow with it.
public sealed partial class RootMotionMovement
{
    /// <summary>The upward part of the normal of the steepest slope that counts as ground: about 45 degrees.</summary>
    private const float SteepestSlope = 0.7f;

    /// <summary>A jump needs this long to get out of the floor probe's reach.</summary>
    private const float LiftOffSeconds = 0.15f;

    /// <summary>Whoever is felled on the way up keeps this speed.</summary>
    private const float FastestLift = 3f;

    [Authored] internal LayerMask _floorMask;
    [Authored] internal float _pressureForce;
    [Authored] internal float _raycastFloorDistance;
    [Authored] internal float _raycastFloorRadius;
    [Authored] internal bool _needRelaxAfterFall;
    [Authored] internal float _relaxAfterFallByTime = 2f;
    [Authored] internal bool _stepUpEnabled = true;
    [Authored] internal float _maxStepHeight = 0.8f;
    [Authored] internal float _minStepHeight = 0.15f;
    [Authored] internal float _stepCheckForward = 0.5f;
    [Authored] internal float _stepCheckLowOffset = 0.05f;
    [Authored] internal float _stepCheckUpperBuffer = 0.05f;
    [Authored] internal float _stepCheckRadius = 0.3f;
    [Authored] internal float _stepUpLerp = 22f;
    [Authored] internal float _stepMinSpeedSqr = 0.04f;
    [Authored] internal float _stepGroundedGrace = 0.3f;

    private RayHit _hit;
    private Routine? _falling;
    private float _stepGroundedUntil;
    private float _airborneUntil;
    private float _landedAt = float.NegativeInfinity;
    private float _landingSpeed;

    public AirState AirState { get; private set; }

    private float BodyScale => _rigidbody.Transform.WorldScale.Y;

    private void FeelForFloor()
    {
        Vector3 origin = _rigidbody.Position + Vector3.Up * (_raycastFloorRadius / 2f * BodyScale);
        bool hasFloor = Cast.Ray(origin, Vector3.Down, out _hit, _raycastFloorDistance * BodyScale, _floorMask, Triggers.Ignore);
        bool isSupported = (hasFloor || Clock.Time < _stepGroundedUntil) && Clock.Time >= _airborneUntil;
        SetAirState(isSupported ? AirState.OnGround : AirState.InAir);
    }

    private void SetAirState(AirState state)
    {
        if (state == AirState)
            return;

        AirState = state;
        Deactivate();
        if (state == AirState.OnGround)
            (_landedAt, _landingSpeed) = (Clock.Time, (_rigidbody.Velocity.Horizontal - Carried).Length());
        else if (_needRelaxAfterFall)
            _falling = StartRoutine(RelaxAfterFalling());
    }

    private IEnumerator<Wait> RelaxAfterFalling()
    {
        // A jump is a fall only from its top, or nobody could jump off a car.
        yield return Wait.Seconds(_relaxAfterFallByTime + (_rise ?? 0f) / PhysicsWorld.Gravity.Length());
        _ragdoll.IfAlive()?.Fall();
    }

    private void PressToFloor()
    {
        _rigidbody.AddForce(Vector3.Down * _pressureForce);
        if (!_hit.IsHit || _hit.Normal.Y < SteepestSlope || !_rigidbody.UsesGravity)
            return;

        // The body has no friction, so that it slides along walls; this keeps it from sliding down ramps as well.
        Vector3 weight = PhysicsWorld.Gravity * _rigidbody.Mass + Vector3.Down * _pressureForce;
        _rigidbody.AddForce(-weight.ProjectedOnPlane(_hit.Normal));
    }

    /// <summary>The speed for this one step, of a body that is lifted onto a ledge. A jump in position would not look smooth.</summary>
    private float? TryStepUp(Vector3 velocity)
    {
        if (velocity.LengthSquared() < _stepMinSpeedSqr)
            return null;

        Vector3 feet = _rigidbody.Position;
        if (FindLedge(_hit.IsHit ? feet with { Y = _hit.Point.Y } : feet, velocity.Normalized) is not { } ledge || ledge <= feet.Y)
            return null;

        _stepGroundedUntil = Clock.Time + _stepGroundedGrace;
        return MathF.Min((ledge - feet.Y) * Maths.Clamp01(_stepUpLerp * Clock.Step) / Clock.Step, FastestLift * BodyScale);
    }

    /// <summary>The height in the world of a ledge ahead that can be stepped on.</summary>
    private float? FindLedge(Vector3 floor, Vector3 direction)
    {
        float scale = BodyScale;
        (float ahead, float radius) = (_stepCheckForward * scale, _stepCheckRadius * scale);
        Vector3 toes = floor + Vector3.Up * (_stepCheckLowOffset * scale);
        if (!Cast.Sphere(toes, radius, direction, out RayHit riser, ahead, _floorMask, Triggers.Ignore) || riser.Normal.Y > SteepestSlope)
            return null;

        // Straight at the riser, or whoever comes at an angle would only slide along it.
        direction = -riser.Normal.Horizontal.Normalized;

        // No further ahead, or the riser of the next step would be in the way.
        float reach = ahead / 2f + radius;
        Vector3 above = floor + Vector3.Up * ((_maxStepHeight + _stepCheckUpperBuffer) * scale);
        if (Cast.Ray(above, direction, out _, reach, _floorMask, Triggers.Ignore))
            return null;

        float depth = (_maxStepHeight + 2f * _stepCheckUpperBuffer) * scale;
        if (!Cast.Ray(above + direction * reach, Vector3.Down, out RayHit top, depth, _floorMask, Triggers.Ignore))
            return null;

        float height = (top.Point.Y - floor.Y) / scale;
        return height >= _minStepHeight && height <= _maxStepHeight ? top.Point.Y : null;
    }
}
