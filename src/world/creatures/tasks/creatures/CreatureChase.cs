/*
 * Steers a path follower after a target and writes two results for the graph: the target's aim
 * position and whether it is within reach. Each update first ends the task if the target is no
 * longer functional, then may ask for a new path, and last tests the reach. That test tries plain
 * distance first and physics probes second. Reaching the target does not end the chase.
 */
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;

/// <summary>Runs after a target for as long as that is functional, and keeps noting whether it is within reach.</summary>
public sealed class CreatureChase : GraphAction
{
    private const int MostHits = 32;
    private const float ShortestRay = 0.5f;

    internal Variable<CreaturePathFollower> _pathFollower = new();
    internal Variable<AimTargetFrame?> _targetFrame = new();
    internal Variable<Vector3> _targetPosition = new();
    internal Variable<float> _pathUpdateMaxDelay = new();
    internal Variable<float> _pathUpdateMinDistance = new();
    internal Variable<float> _movementNormalizedSpeed = new();
    internal Variable<float> _reachDistance = 0.6f;
    internal Variable<bool> _isReached = new();

    // The probes let the side of a large target count, and not only its middle.
    internal Variable<bool> _reachSphereIsEnabled = new();
    internal Variable<bool> _reachRayIsEnabled = new();
    internal Variable<float> _reachRayInterval = new();
    internal Variable<LayerMask> _reachRayMask = new();
    internal Variable<Vector3> _reachRayBeginOffset = new();
    internal Variable<float> _reachRayBeginForwardTargetOffset = new();

    private readonly RayHit[] _hits = new RayHit[MostHits];
    private readonly Collider[] _colliders = new Collider[MostHits];
    /// <summary>
    /// Negative infinity lets the very first probe pass the interval check, whatever the clock
    /// shows.
    /// </summary>
    private float _lastProbeTime = float.NegativeInfinity;

    private CreaturePathFollower Follower => _pathFollower.Value;

    protected override void WhenStarted() => Follower.FullNormalizedSpeed = _movementNormalizedSpeed.Value;

    protected override void EachUpdate()
    {
        IAimTarget? target = _targetFrame.Value?.Target;
        if (!target.IsFunctional())
        {
            End();
            return;
        }

        Vector3 place = _targetPosition.Value = target.PositionToAimAt();
        if (!Follower.IsNotFollowingOrSeekingPath || Follower.PathMisses(place, _pathUpdateMinDistance.Value)
            || Clock.Time - Follower.PathSeekEndedTime >= _pathUpdateMaxDelay.Value)
            Follower.SeekPathTo(place);

        _isReached.Value = IsInReach(target, place);
    }

    protected override void WhenStopped() => Follower.StopFollowingAndSeeking();

    /// <summary>
    /// A target that is not a Component has no transform to compare, so the probes never match it.
    /// </summary>
    private static bool BelongsTo(Collider collider, IAimTarget target) =>
        target is Component owner && collider.Transform.IsWithin(owner.Transform);

    private bool IsInReach(IAimTarget target, Vector3 place)
    {
        Vector3 body = Follower.BodyTransform.Position;
        // Taking the middle height halves the vertical gap: with the body at 0 and the target at
        // 1, the aim lies at 0.5. A difference in height thus weighs less than one over the
        // ground.
        Vector3 aim = place with { Y = (place.Y + body.Y) / 2f };
        if (Vector3.Distance(body, aim) <= _reachDistance.Value)
            return true;

        // The interval holds back only the costlier probes; the distance test above runs on every
        // update.
        if (Clock.Time - _lastProbeTime < _reachRayInterval.Value)
            return false;

        _lastProbeTime = Clock.Time;
        Vector3 origin = body + _reachRayBeginOffset.Value;
        if (_reachRayIsEnabled.Value)
        {
            Vector3 direction = (aim - origin).Normalized;
            // The shifted origin also becomes the centre of the sphere below. With the ray
            // disabled, the sphere stays at the plain offset from the body.
            origin += direction * _reachRayBeginForwardTargetOffset.Value;
            // The minimum length keeps the ray from shrinking to nothing when the origin is almost
            // at the aim.
            if (RayReaches(target, origin, direction, MathF.Max(ShortestRay, Vector3.Distance(origin, aim))))
                return true;
        }

        return _reachSphereIsEnabled.Value && SphereTouches(target, origin);
    }

    private bool RayReaches(IAimTarget target, Vector3 origin, Vector3 direction, float length)
    {
        // The array is reused between casts, so only as many entries as this cast reports are
        // read; the rest may be old hits.
        foreach (RayHit hit in _hits.AsSpan(0, Cast.RayAll(origin, direction, _hits, length, _reachRayMask.Value)))
        {
            // The ray may be longer than the reach, so the hit point is measured again, from the
            // body and not from the ray's origin.
            if (BelongsTo(hit.Collider, target) && Vector3.Distance(Follower.BodyTransform.Position, hit.Point) <= _reachDistance.Value)
                return true;
        }

        return false;
    }

    private bool SphereTouches(IAimTarget target, Vector3 center)
    {
        // The radius is already the reach distance, so a touching collider of the target needs no
        // further measuring.
        foreach (Collider collider in _colliders.AsSpan(0, Overlap.Sphere(center, _reachDistance.Value, _colliders, _reachRayMask.Value)))
        {
            if (BelongsTo(collider, target))
                return true;
        }

        return false;
    }
}
