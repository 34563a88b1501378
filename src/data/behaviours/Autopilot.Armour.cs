namespace Tarnwick.Data.Behaviours;

using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using static Tarnwick.Toolkit.Graphs.Nodes;

internal static partial class Autopilot
{
    /// <summary>A tank that has run into something is given a new plan after this long.</summary>
    private const float LongestPatrol = 25f;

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
            MoveMaxAngle = 14f,
        });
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
        return Crewed(tank, While(new TankIsFunctional { _tank = tank }, InOrder(AtMost(LongestPatrol, seek), attack)), new TankDead { _tank = tank });
    }

    private static GraphNode ManCannon(GraphOwner owner)
    {
        Cannon cannon = owner.Require<Cannon>();
        Variable<AimTargetFrame?> target = new();
        return Crewed(
            cannon,
            InOrder(
                new CannonSeek { _cannon = cannon, _target = target },
                Race(new CannonAttack { _cannon = cannon, _target = target, _attackMaxAngle = 1.5f }, new CeaseFireAfterwards { Agent = cannon })),
            InOrder(new CannonDead { _cannon = cannon }, Idle()));
    }

    /// <summary>Mounted guns go on firing until they are told to stop, also when the graph is interrupted.</summary>
    private sealed class CeaseFireAfterwards : GraphAction<Vehicle>
    {
        protected override void WhenStopped() => Agent.ControlShotAll(false);
    }
}
