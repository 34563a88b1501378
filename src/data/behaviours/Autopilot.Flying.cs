namespace Tarnwick.Data.Behaviours;

using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

internal static partial class Autopilot
{
    /// <summary>Above the roofs of every location, and below the balloons.</summary>
    internal const float HoverHeight = 50f;
    internal const float HoverBand = 14f;

    /// <summary>What an aeroplane aims for. In its constant turns it settles much lower, just clear of the hills.</summary>
    private const float CruiseHeight = 440f;
    private const float SafeHeight = 80f;

    /// <summary>Where an aeroplane that has taken off begins to turn, as there may be a mountain ahead.</summary>
    private const float FirstTurnHeight = 25f;
    private const float SharpestTurn = 35f;
    private const float LegLength = 600f;
    private const float AttackHeight = 46f;
    private const float AttackRadius = 38f;

    /// <summary>The degrees to either side within which a helicopter's guns bear.</summary>
    private const float FieldOfFire = 100f;

    private static readonly Graph AircraftGraph = new(FlyAircraft);
    private static readonly Graph HelicopterGraph = new(FlyHelicopter);

    public static Aircraft WithAutopilot(this Aircraft aircraft)
    {
        aircraft.SceneObject.Add(new AircraftPathFollower
        {
            Aircraft = aircraft,
            BodyTransform = aircraft.Transform,

            // Less than the way ahead that a climb aims for, or that would count as reached at once.
            ReachRange = 45f,
            SlowRange = 10f,
            MaxSpeed = aircraft.AircraftActor.maxSpeed,
            PredictionMinDistance = 150f,
            PredictionMaxDistance = 400f,
            PredictionAircraftSpeedFactor = 3f,
            HeightPredictionAircraftSpeedFactor = 5f,
        });
        aircraft.InjectAIBehaviour(AircraftGraph);
        return aircraft;
    }

    public static Helicopter WithAutopilot(this Helicopter helicopter)
    {
        helicopter.SceneObject.Add(new HelicopterPathFollower
        {
            Helicopter = helicopter,
            BodyTransform = helicopter.Transform,
            ReachRange = 6f,
            SlowRange = 12f,
            MaxSpeed = 12f,
            PredictionMinDistance = 14f,
            PredictionMaxDistance = 30f,
            PredictionHelicopterSpeedFactor = 1f,
        });
        helicopter.InjectAIBehaviour(HelicopterGraph);
        return helicopter;
    }

    private static GraphNode FlyAircraft(GraphOwner owner)
    {
        (Aircraft aircraft, AircraftPathFollower follower) = (owner.Require<Aircraft>(), owner.Require<AircraftPathFollower>());
        Variable<Vector3> ahead = new();
        var cruise = new AircraftWander
        {
            _pathFollower = follower,
            _anchorIsEnabled = true,
            _anchorPosition = ahead,
            _travelMinRadius = 30f,
            _travelMaxRadius = 120f,
            _travelMinWorldHeight = CruiseHeight,
            _travelMaxWorldHeight = CruiseHeight + 40f,
            _travelTimeoutIsEnabled = true,
            _travelTimeout = 3f,
        };
        return Crewed(
            aircraft,
            InOrder(Climb(follower), Race(Forever(Do(() => ahead.Value = AheadAndHomeward(aircraft.Transform))), cruise)),
            new AircraftDead { _aircraft = aircraft });
    }

    /// <summary>A point ahead, bent towards the middle of the location. One behind would have the aeroplane roll over and dive.</summary>
    private static Vector3 AheadAndHomeward(Transform body) => body.Position
        + VectorUtility.MakeDirectionFromYaw(Maths.MoveTowardsAngle(body.Forward.Yaw, (-body.Position).Yaw, SharpestTurn)) * LegLength;

    /// <summary>
    /// The height guard is off until the end: aiming for the full height, or pulling straight up from the runway, would stall the aeroplane.
    /// </summary>
    private static GraphNode Climb(AircraftPathFollower follower) => InOrder(
        Do(() => follower.MinHeight = float.NegativeInfinity),
        new AircraftReachHeight { _pathFollower = follower, _targetWorldHeight = FirstTurnHeight },
        Do(() => follower.MinHeight = SafeHeight));

    private static GraphNode FlyHelicopter(GraphOwner owner)
    {
        (Helicopter helicopter, HelicopterPathFollower follower) = (owner.Require<Helicopter>(), owner.Require<HelicopterPathFollower>());
        Variable<AimTargetFrame?> target = new();
        var wander = new HelicopterWander
        {
            _pathFollower = follower,
            _anchorIsEnabled = true,
            _anchorAutoSetOnInitIsEnabled = true,
            _travelMinRadius = 60f,
            _travelMaxRadius = 110f,
            _travelMinWorldHeight = HoverHeight,
            _travelMaxWorldHeight = HoverHeight + HoverBand,
        };
        var states = new StateGraph();
        GraphState climb = states.Add("climb", InOrder(
            new AimTargetFrameClear { _targetFrame = target },
            AtMost(15f, new HelicopterReachHeight { _pathFollower = follower, _targetWorldHeight = HoverHeight })));
        GraphState patrol = states.Add("patrol", Together(
            Forever(AtMost(30f, wander)),
            Forever(InOrder(new HelicopterFindAttackTarget { _helicopter = helicopter, _attackTargetFrame = target }, Pause(0.5f)))));
        GraphState attack = states.Add("attack", Race(
            Forever(Gunnery(helicopter, target)),
            new CeaseFireAfterwards { Agent = helicopter },
            Manoeuvres(helicopter, follower, target)));
        climb.Then(patrol).When(HasTarget(target), attack);
        attack.Then(patrol);
        return Crewed(helicopter, states, new HelicopterDead { _helicopter = helicopter });
    }

    /// <summary>Rings round the target, with a pass straight over it in between. Ends when there is no target left.</summary>
    private static GraphNode Manoeuvres(Helicopter helicopter, HelicopterPathFollower follower, Variable<AimTargetFrame?> target)
    {
        Variable<Vector3> beyond = new();
        var circle = new HelicopterCircleAttack
        {
            _helicopter = helicopter,
            _pathFollower = follower,
            _target = target,
            _attackCircleHeight = AttackHeight,
            _attackCircleRadius = AttackRadius,
        };
        GraphNode pass = InOrder(
            Do(() => beyond.Value = CircleUtility.MakeNextCirclePointWithAngleOffset(
                target.Value!.Target!.PositionToAimAt() + Vector3.Up * AttackHeight, AttackRadius, 180f, helicopter.Transform.Position)),
            new HelicopterReachPosition { _pathFollower = follower, _targetPosition = beyond },
            Race(
                new HelicopterForwardAttack { _helicopter = helicopter, _pathFollower = follower, _target = target },
                AtMost(12f, Until(new HelicopterPositionIsReached { _pathFollower = follower }))));
        return While(HasTarget(target), Forever(InOrder(AtMost(14f, circle), HasTarget(target), pass)));
    }

    private static AimTargetFrameCheck HasTarget(Variable<AimTargetFrame?> target) => new() { _targetFrame = target };

    /// <summary>One burst and the pause after it, with the gun that can swivel kept on the target.</summary>
    private static GraphNode Gunnery(Helicopter helicopter, Variable<AimTargetFrame?> target) => Race(
        Forever(Do(() =>
        {
            if (target.Value is { IsValid: true } frame)
                helicopter.AttackTargetLocker?.Transform.LookAt(frame.Target.PositionToAimAt());
        })),
        InOrder(
            Pause(2f),
            new HelicopterControlAttack
            {
                _helicopter = helicopter,
                _targetFrame = target,
                _isActive = true,
                _angleYawMaxIsEnabled = true,
                _angleYawMax = FieldOfFire,
            },
            Pause(1f),
            new HelicopterControlAttack { _helicopter = helicopter, _isActive = false }));
}
