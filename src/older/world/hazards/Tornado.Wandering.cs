/*
 * Moves the tornado in the horizontal plane by a velocity that friction slows and the current
 * run's direction feeds, while its height eases towards the last ground point found. EachFrame
 * does the moving and draws a new run once the old one's time is up. CheckGround casts the ray;
 * WhenEnabled calls it, and afterwards EachPhysicsStep does whenever the check interval has
 * passed.
 */
using Tarnwick.Engine.Physics;

// Straight runs in random directions, with the base kept on the ground.
public sealed partial class Tornado
{
    private const float GroundCheckRange = 1024f;

    [Authored] internal float _movementDurationMin;
    [Authored] internal float _movementDurationMax;
    [Authored] internal float _movementSpeedMaxMin;
    [Authored] internal float _movementSpeedMaxMax;
    [Authored] internal float _movementSpeedAcceleration;
    [Authored] internal float _movementSpeedFriction;
    [Authored] internal float _movementGroundLerpSpeed;
    [Authored] internal LayerMask _movementGroundCheckLayerMask;
    [Authored] internal float _movementGroundCheckHeight;
    [Authored] internal float _movementGroundCheckInterval;

    private Vector3 _movementVelocity;
    private Vector3 _movementDirection;
    private float _movementSpeedMax;
    private float _movementDuration;
    private float _movementBeganTime;
    private float _movementGroundCheckedTime;
    private Vector3 _movementGroundCheckedPosition;

    protected override void WhenEnabled()
    {
        // The present position stands in as the ground, so that a ray that misses leaves the
        // tornado where it is.
        _movementGroundCheckedPosition = Transform.Position;
        CheckGround();
        Transform.Position = _movementGroundCheckedPosition;
        _movementVelocity = Vector3.Zero;
        BeginRun();
    }

    protected override void EachFrame()
    {
        float seconds = Clock.DeltaTime;
        if (Clock.Time - _movementBeganTime > _movementDuration)
            BeginRun();

        // Friction also brakes what is left of the previous run, so a change of direction bends
        // the path gradually.
        _movementVelocity = Maths.MoveTowards(_movementVelocity, Vector3.Zero, _movementSpeedFriction * seconds);
        Vector3 next = Transform.Position + _movementVelocity * seconds;
        Transform.Position = next with { Y = Maths.Lerp(next.Y, _movementGroundCheckedPosition.Y, _movementGroundLerpSpeed * seconds) };

        // Only the room left below the top speed may be added. At a top speed of 10, a speed of
        // 9.9 gains at most 0.1, and a speed above 10 gains nothing until friction has lowered it.
        float room = MathF.Max(_movementSpeedMax - _movementVelocity.Length(), 0f);
        _movementVelocity += _movementDirection * MathF.Min(_movementSpeedAcceleration * seconds, room);
    }

    private void BeginRun()
    {
        _movementSpeedMax = Chance.Range(_movementSpeedMaxMin, _movementSpeedMaxMax);
        _movementDirection = new Vector3(Chance.Range(-1f, 1f), 0f, Chance.Range(-1f, 1f)).Normalized;
        _movementDuration = Chance.Range(_movementDurationMin, _movementDurationMax);
        _movementBeganTime = Clock.Time;
    }

    private void CheckGround()
    {
        _movementGroundCheckedTime = Clock.Time;
        Vector3 above = Transform.Position + Vector3.Up * _movementGroundCheckHeight;
        // A miss keeps the last ground point, so the height does not jump over a gap.
        if (Cast.Ray(above, Vector3.Down, out RayHit ground, GroundCheckRange, _movementGroundCheckLayerMask, Triggers.Ignore))
            _movementGroundCheckedPosition = ground.Point;
    }
}
