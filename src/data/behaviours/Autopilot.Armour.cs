/*
 * Gives tanks and cannons a behaviour graph to drive and fire by. WithAutopilot prepares the
 * vehicle and injects a shared graph, whose function builds the nodes for the owner it is given. A
 * tank alternates between seeking and attacking until it has been stuck for a while, then backs
 * off; a cannon seeks and attacks where it stands. Seek and attack nodes share a target variable.
 */
namespace Tarnwick.Data.Behaviours;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using static Tarnwick.Toolkit.Graphs.Nodes;

internal static partial class Autopilot
{
    /// <summary>
    /// A hull that follows a path at this speed or less counts as making no headway.
    /// </summary>
    private const float CrawlSpeed = 0.6f;

    /// <summary>How long a tank pushes against something before it gives up, and how long it then reverses.</summary>
    private const float BackingSeconds = 2.5f;

    /// <summary>
    /// The graphs can be static because they hold only a function: the target and the timers are
    /// created inside it, not shared between vehicles.
    /// </summary>
    private static readonly Graph TankGraph = new(DriveTank);
    private static readonly Graph CannonGraph = new(ManCannon);

    public static Tank WithAutopilot(this Tank tank)
    {
        SceneObject root = tank.SceneObject;
        root.Add(new TankPathFollower
        {
            Tank = tank,
            BodyTransform = root.Transform,
            PathSeeker = root.Add(new RouteSeeker { Radius = 1.9f, Height = 2.4f, StepHeight = 0.6f }),
            ReachRange = 4f,
            SlowRange = 8f,
            FullNormalizedSpeed = 0.8f,
            SlowNormalizedSpeed = 0.45f,
            MoveMaxAngle = 16f,

            // At a crawl, braking one track does not make these tanks skid round.
            TurningThrottle = 0.6f,
        });
        // The follower has to be on the object by now, since DriveTank requires it from the
        // graph's owner.
        tank.InjectAIBehaviour(TankGraph);
        return tank;
    }

    public static Cannon WithAutopilot(this Cannon cannon)
    {
        cannon.InjectAIBehaviour(CannonGraph);
        return cannon;
    }

    private static GraphNode DriveTank(GraphOwner owner)
    {
        (Tank tank, TankPathFollower follower) = (owner.Require<Tank>(), owner.Require<TankPathFollower>());
        Variable<AimTargetFrame?> target = new();
        var seek = new TankSeek
        {
            _tank = tank,
            _pathFollower = follower,
            _target = target,
            _travelProbability = 0.75f,
            _travelMinPathLength = 25f,
            _travelMaxPathLength = 50f,
            _movementNormalizedSpeedMin = 0.55f,
            _movementNormalizedSpeedMax = 0.85f,
            _waitMinDuration = 1.5f,
            _waitMaxDuration = 4f,
        };
        var attack = new TankAttack
        {
            _tank = tank,
            _pathFollower = follower,
            _target = target,
            _attackMaxAngle = 2.5f,
            _fireMinDistance = 14f,
            _fireMaxDistance = 40f,
            _crushIsEnabled = true,
            _crushMaxDistance = 12f,
            _strategyChoiceDuration = 3f,
        };
        // Seeking and attacking loop for ever, so the race is there for UntilStuck to break.
        // BackOff has no end of its own either, and AtMost cuts it short.
        GraphNode duty = InOrder(Race(Forever(InOrder(seek, attack)), UntilStuck(tank, follower)), AtMost(BackingSeconds, new BackOff()));
        return Crewed(tank, While(new TankIsFunctional { _tank = tank }, duty), new TankDead { _tank = tank });
    }

    private static GraphNode UntilStuck(Tank tank, TankPathFollower follower)
    {
        Body hull = tank.Require<Body>();
        Variable<float> movedAt = new();
        // The clock is stamped anew at each start. A time left from before the last reversal would
        // already be too old, and the tank would count as stuck at once.
        return InOrder(new TimeSet { _time = movedAt }, Until(Is(() =>
        {
            // The check also keeps the timer: standing without a path is no sign of being stuck,
            // so it resets the time as movement does. A tank that last moved at 10 seconds is
            // stuck once the clock passes 12.5.
            if (!follower.IsFollowing || hull.Velocity.Length() > CrawlSpeed)
                movedAt.Value = Clock.Time;

            return Clock.Time - movedAt.Value > BackingSeconds;
        })));
    }

    private static GraphNode ManCannon(GraphOwner owner)
    {
        Cannon cannon = owner.Require<Cannon>();
        Variable<AimTargetFrame?> target = new();
        // CeaseFireAfterwards does nothing while it runs. It is in the race so that its stop
        // silences the guns when the attack ends or is interrupted.
        return Crewed(
            cannon,
            InOrder(
                new CannonSeek { _cannon = cannon, _target = target },
                Race(
                    new CannonAttack { _cannon = cannon, _target = target, _attackMaxAngle = 1.5f },
                    new CeaseFireAfterwards { Agent = cannon })),
            InOrder(new CannonDead { _cannon = cannon }, Idle()));
    }

    /// <summary>A tank's follower has no reverse gear.</summary>
    private sealed class BackOff : GraphAction<Tank>
    {
        /// <summary>
        /// The throttle is written straight to the tank, past the follower. Stopping sets it back
        /// to zero, or the tank would keep the wish to reverse.
        /// </summary>
        protected override void WhenStarted() => SetThrottle(-0.7f);

        protected override void WhenStopped() => SetThrottle(0f);

        private void SetThrottle(float throttle)
        {
            Agent.WishThrottle = throttle;
            Agent.InputUpdate();
        }
    }

    /// <summary>Mounted guns go on firing until they are told to stop, also when the graph is interrupted.</summary>
    private sealed class CeaseFireAfterwards : GraphAction<Vehicle>
    {
        protected override void WhenStopped() => Agent.ControlShotAll(false);
    }
}
