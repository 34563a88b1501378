namespace Tarnwick.Data.Behaviours;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Gameplay.Entities.Beings.AI;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Paths;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>Builds one person's graph. This part has what all of them share, and the peaceful ways of life.</summary>
internal sealed partial class Mind(GraphOwner owner)
{
    private const float AlarmDistance = 9f;
    private const int FlightLength = 16 * Route.CostPerMetre;
    private const float PanicSeconds = 6f;
    private const float GrudgeSeconds = 20f;
    private const float BoardingDistance = 3.2f;

    /// <summary>A walk that something has blocked would otherwise never end.</summary>
    private const float LongestStroll = 25f;

    private readonly Humanoid _person = owner.Require<Humanoid>();
    private readonly HumanoidPathFollower _legs = owner.Require<HumanoidPathFollower>();
    private readonly Variable<IAimTarget?> _target = new();
    private int _notedHealth;

    private static AimTargetFilterSignalProcessor Living => new() { Filter = { AllowedTags = AimTargetTag.LivingBeing } };

    public GraphNode Civilian(AimTargetTag fears)
    {
        var moods = new StateGraph();
        GraphState calm = moods.Add("calm", Forever(Stroll()));
        GraphState afraid = moods.Add("afraid", RunAway());
        GraphState panicking = moods.Add(
            "panicking", InOrder(AtMost(PanicSeconds, Roam(MovementSpeed.Run, 14f, 22f, 0f, 0.3f)), NoteHealth()));
        calm.When(TargetWithin(AlarmDistance), afraid).When(IsNewlyHurt(), panicking);
        afraid.Then(calm);
        panicking.Then(calm);
        return InOrder(NoteHealth(), Life(fears, Living, moods));
    }

    public GraphNode Touchy()
    {
        var moods = new StateGraph();
        GraphState trusting = moods.Add("trusting", Life(AimTargetTag.None, Living, Stroll()));
        GraphState angry = moods.Add("angry", AtMost(GrudgeSeconds, Fighter(AimTargetTag.LivingBeing)));
        GraphState wary = moods.Add("wary", InOrder(NoteHealth(), Life(AimTargetTag.None, Living, Stroll())));

        // That condition stays true once it has been, so it can only tell of the first hurt.
        trusting.When(new TakedDamage(), angry);
        angry.Then(wary).When(IsNewlyHurt(), angry);
        return moods;
    }

    public GraphNode Joyrider() => Life(AimTargetTag.Vehicle, new Vacant(), ByPriority(
        While(TargetWithin(BoardingDistance), InOrder(new DriveVehicle { Humanoid = _person, Target = _target }, Pause(1f))),
        While(new FoundTarget { Target = _target }, Chase(MovementSpeed.Run)),
        Stroll()));

    /// <summary>
    /// Keeps the target on the nearest of the noticed kinds, and runs the body while the person is on their own two feet.
    /// </summary>
    private GraphNode Life(AimTargetTag notices, ISensorFilter filter, GraphNode body)
    {
        AimTargetsSensor eyes = _person.AimTargetsSensor;
        var states = new StateGraph();

        // The pause also lets a player's controller finish handing the body back.
        GraphState waking = states.Add("waking", Pause(0.3f, 0.7f));
        GraphState active = states.Add("active", Together(new Composure { Agent = _person }, Forever(body)));
        GraphState down = states.Add("down", Until(new RagdollReceivedBalance() & Is(() => !_person.IsGettingUp && !_person.IsDriving)));
        states.FromAnywhere(new RagdollLostBalance() | Is(() => _person.IsDriving), down);
        down.Then(waking).Then(active);

        return InOrder(
            new DeactivateTargetsSensor { TargetSensor = eyes },
            Do(() => eyes.Sensor.Filters = [filter]),
            new InitializeTargetsSensor { TargetSensor = eyes, TargetTags = notices },
            Race(
                Until(new HumanoidDead() | Is(() => _person.IsRagdollDead)),
                new UpdateNearestAimTarget { Agent = eyes, Target = _target },
                states),
            new DeactivateTargetsSensor { TargetSensor = eyes },
            Until(new HumanoidAlive() & Is(() => !_person.IsRagdollDead)));
    }

    private GraphNode Stroll() => InOrder(Pause(1f, 4f), AtMost(LongestStroll, Roam(MovementSpeed.Walk, 5f, 12f, 2f, 7f)));

    private Wandering Roam(MovementSpeed speed, float nearest, float furthest, float shortestWait, float longestWait) => new()
    {
        _humanoid = _person,
        _pathFollower = _legs,
        MovementSpeed = speed,
        _travelMinPathLength = nearest,
        _travelMaxPathLength = furthest,
        _waitMinDuration = shortestWait,
        _waitMaxDuration = longestWait,
    };

    private ChaseToTarget Chase(MovementSpeed speed) =>
        new() { _humanoid = _person, _pathFollower = _legs, _target = _target, _chaseSpeed = speed };

    /// <summary>A dash and then a breather, without which nobody could ever be caught.</summary>
    private GraphNode RunAway() => InOrder(
        Do(() =>
        {
            _person.SetMovementSpeed(MovementSpeed.Run);
            _legs.SeekAndThenSetPath(Route.Fleeing(_person.Transform.Position, _target.Value!.PositionToAimAt(), FlightLength));
        }),
        AtMost(5f, Until(Is(() => _legs.IsNotFollowingOrSeekingPath))),
        Do(_legs.StopFollowing),
        Pause(1.5f, 2.5f));

    private GraphNode NoteHealth() => Do(() => _notedHealth = _person.HealthContainer.CurentHealth);

    private GraphCondition IsNewlyHurt() => Is(() => _person.HealthContainer.CurentHealth < _notedHealth);

    private TargetReached TargetWithin(float distance) => new() { Humanoid = _person, Target = _target, Distance = distance };

    /// <summary>However the person's doings are cut short, they are left standing at ease.</summary>
    private sealed class Composure : GraphAction<Humanoid>
    {
        protected override void WhenStopped()
        {
            Agent.Require<HumanoidPathFollower>().StopFollowing();
            Agent.StandDown();
        }
    }

    /// <summary>Passes empty vehicles that can drive off by themselves, which rocket chairs, cannons and crafts can't.</summary>
    private sealed class Vacant : ISensorFilter
    {
        public bool Process(Detection detection, Sensor sensor) =>
            detection.Object.Get<VehiclePathFollower>() is not null
            && detection.Object.Get<Vehicle>() is { HasDriver: false, IsExploded: false };
    }
}
