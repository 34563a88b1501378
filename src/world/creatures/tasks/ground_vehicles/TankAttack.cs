/*
 * Each update picks a target again, aims, fires if the gun is near enough on line, and only then
 * decides how to move. ChooseStrategy settles between crushing and firing by distance, and
 * Manoeuvre turns that into a route, but only while the follower is idle. Tracking is switched on
 * at the start and off when stopped, along with any route. Losing the target ends the action.
 */
using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;

public enum TankAttackStrategyType { None, Fire, Crush }

/// <summary>Shells a target from a band of distances, or runs it over when it is close. Ends when there is none left.</summary>
public sealed class TankAttack : GraphAction
{
    /// <summary>How far into the firing band the tank likes to stand.</summary>
    private const float PreferredShare = 0.6f;

    /// <summary>How far beyond a target the tank heads to run it over, as it counts as arrived a few metres early.</summary>
    private const float CrushOvershoot = 12f;

    internal Variable<Tank> _tank = new();
    internal Variable<TankPathFollower> _pathFollower = new();
    internal Variable<float> _attackMaxAngle = new();
    internal Variable<float> _fireMaxDistance = new();
    internal Variable<float> _fireMinDistance = new();
    internal Variable<bool> _crushIsEnabled = new();
    internal Variable<float> _crushMaxDistance = new();

    /// <summary>The seconds for which a strategy is kept at the least.</summary>
    internal Variable<float> _strategyChoiceDuration = new();
    internal Variable<AimTargetFrame?> _target = new();

    private TankAttackStrategyType _strategyType;
    private float _strategyChosenTime;

    private Tank Tank => _tank.Value;

    private TankPathFollower Follower => _pathFollower.Value;

    protected override void WhenStarted()
    {
        if (_target.Value is not { IsValid: true } frame)
        {
            End();
            return;
        }

        Follower.StopFollowingAndCancelPathRequests();
        SetTracking(true);
        Tank.AimAt(frame.Target.PositionToAimAt());
    }

    protected override void EachUpdate()
    {
        if (_strategyType == TankAttackStrategyType.None)
            Follower.StopFollowingAndCancelPathRequests();

        // Must come before the strategy and the route are chosen, as both read these limits.
        OrderBands();
        Tank.AttackTargetFrame = _target.Value = Tank.MakeVisibleAndAliveTargetSet().Retarget(_target.Value);
        if (_target.Value?.Target?.PositionToAimAt() is not { } aim)
        {
            End();
            return;
        }

        Tank.AimAt(aim);
        // Firing does not depend on the strategy, so the tank also shoots while it drives or
        // crushes.
        if (Tank.MakeAimToTargetAngle() <= _attackMaxAngle.Value)
            Tank.TryAttack();

        Vector3 way = aim - Tank.Transform.Position;
        ChooseStrategy(way.Length());
        if (Follower.IsNotFollowingOrSeekingPath)
            Manoeuvre(aim, way);
    }

    protected override void WhenStopped()
    {
        Follower.StopFollowingAndCancelPathRequests();
        SetTracking(false);
    }

    private void SetTracking(bool isTracking)
    {
        (Tank.WishAimTrackingIsEnabled, Tank.WishAimReticleIsEnabled) = (isTracking, false);
        Tank.InputUpdate();
    }

    /// <summary>
    /// Raises the limits where needed so that crush distance &lt;= least firing distance &lt;=
    /// greatest. Limits of 20, 15 and 10 become 20, 20 and 20. The raised values are written back
    /// to the variables.
    /// </summary>
    private void OrderBands()
    {
        _fireMinDistance.Value = MathF.Max(_crushMaxDistance.Value, _fireMinDistance.Value);
        _fireMaxDistance.Value = MathF.Max(_fireMinDistance.Value, _fireMaxDistance.Value);
    }

    private void ChooseStrategy(float distance)
    {
        TankAttackStrategyType wanted = _crushIsEnabled.Value && distance <= _crushMaxDistance.Value
            ? TankAttackStrategyType.Crush
            : TankAttackStrategyType.Fire;
        // The time limit stops the tank from dithering at the edge of the crush distance. With a
        // duration of 3, a strategy chosen at 10 is still kept at 13 and can change just after.
        if (wanted == _strategyType || Clock.Time - _strategyChosenTime <= _strategyChoiceDuration.Value)
            return;

        (_strategyType, _strategyChosenTime) = (wanted, Clock.Time);
        // The old route served the old strategy. Dropping it frees the follower, which Manoeuvre
        // needs idle before it orders a new one.
        Follower.StopFollowingAndCancelPathRequests();
    }

    /// <summary>
    /// In a firing band from 20 to 60, the tank heads for a point 20 + 0.6 * 40 = 44 short of the
    /// target, whether it is too near or too far. Strictly inside the band it gets no new route and
    /// stays where it is.
    /// </summary>
    private void Manoeuvre(Vector3 aim, Vector3 way)
    {
        (float nearest, float furthest) = (_fireMinDistance.Value, _fireMaxDistance.Value);
        if (_strategyType == TankAttackStrategyType.Crush)
            Follower.SeekPathTo(aim + way.Normalized * CrushOvershoot);
        else if (_strategyType == TankAttackStrategyType.Fire && (way.Length() <= nearest || way.Length() >= furthest))
            Follower.SeekPathTo(aim - way.Normalized * Maths.Lerp(nearest, furthest, PreferredShare));
    }
}
