/*
 * Builds the state graph that drives a flying creature through strutting, taking off, circling and
 * landing, with two more states for falling and for death that can be entered from anywhere. With
 * wraps this in a Graph, which constructs one mind for the owner it is given. The nodes pass
 * places to one another through shared variables: one writes _position, _center or _goal when it
 * runs, and later ones read it, so their order matters.
 */
namespace Tarnwick.Data.Creatures;

using Tarnwick.Engine.Audio;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>The behaviour of a flyer: it struts about, takes off, circles over the spot and comes down again.</summary>
internal sealed class FlyerMind(GraphOwner owner, CreatureVoice voice)
{
    private const float CruisingHeight = 11f;
    /// <summary>
    /// Circling is centred 11 above the place where it began, so a first step of 11 + 3 = 14 down
    /// from the centre aims 3 below that place.
    /// </summary>
    private const float DescentStep = CruisingHeight + 3f;
    private const float CircleRadius = 13f;
    private const float CirclingSeconds = 16f;

    private readonly FlyingCreature _creature = owner.Require<FlyingCreature>();
    private readonly Variable<IPathFollower> _ground = new(owner.Require<FlyingCreaturePathFollower>().GroundPathFollower);
    private readonly Variable<IPathFollower> _air = new(owner.Require<FlyingCreaturePathFollower>().AirPathFollower);
    private readonly Variable<Vector3> _position = new();
    /// <summary>
    /// Written when circling starts and read again by Descend, which works because landing is only
    /// entered from circling.
    /// </summary>
    private readonly Variable<Vector3> _center = new();
    private readonly Variable<Vector3> _goal = new();

    /// <summary>
    /// Makes a new condition at each read, so the two transitions that use it do not share one.
    /// </summary>
    private GraphCondition IsFlying => new FlyingCreatureIsFlying { _creature = _creature };

    public static Graph With(CreatureVoice voice) => new(owner => new FlyerMind(owner, voice).Build());

    private StateGraph Build()
    {
        var states = new StateGraph();
        GraphState strutting = states.Add("strutting", InOrder(Halt(), Pause(1f, 2f), Strut(), Call(voice.Regular), Pause(1f, 4f)));
        // Landing is blocked before the take-off, while the bird is still close to the ground, and
        // stays blocked until Descend allows it. The pause gives it time to climb before circling
        // takes its position.
        GraphState takingOff =
            states.Add("taking off", InOrder(MayLand(false), new FlyingCreatureTakeOff { _creature = _creature }, Pause(0.6f)));
        GraphState circling = states.Add("circling", Circle());
        GraphState landing = states.Add("landing", Descend());
        GraphState down = states.Add("down", InOrder(Halt(), Call(voice.Pain)));
        GraphState dead = states.Add("dead", InOrder(Halt(), Call(voice.Death)));

        // Each Then moves on to the next state once the last has finished, while When leaves on a
        // condition. A bird that is already flying while in the strutting state goes straight to
        // circling, without a second take-off.
        strutting.When(IsFlying, circling).Then(takingOff).Then(circling).Then(landing).When(!IsFlying, strutting);
        // Recovery leads to strutting even in mid-air, where the IsFlying transition passes the
        // bird on to circling.
        down.When(Is(() => !_creature.IsRagdollFalling), strutting);
        states.FromAnywhere(!new FlyingCreatureIsAlive { _creature = _creature }, dead);
        states.FromAnywhere(Is(() => _creature.IsRagdollFalling), down);
        return states;
    }

    /// <summary>
    /// The clip is picked inside the lambda, so each call can sound different. The last bone's
    /// source must carry a SoundSource.
    /// </summary>
    private GraphNode Call(SoundClip[] clips) =>
        Do(() => _creature.RagdollAnimator.Core.Bones[^1].Source.Require<SoundSource>().PlayOnce(Chance.Pick(clips)));

    private GraphNode Halt() => InOrder(new PathFollowerStop { _pathFollower = _ground }, new PathFollowerStop { _pathFollower = _air });

    private TransformGetPosition Locate() => new() { _transform = _creature.Transform, _position = _position };

    private FlyingMovementSet MayLand(bool mayLand) => new() { _movement = _creature._flyingMovement, _blockLandingIsEnabled = !mayLand };

    /// <summary>
    /// The caller must have filled _goal. The time limit keeps an unreachable goal from holding up
    /// the state.
    /// </summary>
    private GraphNode GoTo(Variable<IPathFollower> follower, float seconds) => InOrder(
        new PathFollowerReachPosition { _pathFollower = follower, _targetPosition = _goal },
        AtMost(seconds, Until(new PathFollowerIsDone { _pathFollower = follower })));

    /// <summary>
    /// Halts at the end because GoTo may run out of time with the bird still walking.
    /// </summary>
    private GraphNode Strut() => InOrder(
        Locate(),
        new PickTravelPosition
        {
            _anchorIsEnabled = true,
            _anchorPosition = _position,
            _minRadius = 4f,
            _maxRadius = 7f,
            _travelPosition = _goal,
        },
        GoTo(_ground, seconds: 6f),
        Halt());

    /// <summary>
    /// Forever never finishes by itself, so the time limit around it is what lets landing follow.
    /// Neighbouring corners of the eight lie 2 × 13 × sin 22.5°, or about 10, apart.
    /// </summary>
    private GraphNode Circle() => InOrder(
        Locate(),
        new CircleSetCenterPosition
        {
            _position = _position,
            _centerPositionOverrideYIsEnabled = true,
            _centerPositionOverrideYIsAdditive = true,
            _centerPositionOverrideYValue = CruisingHeight,
            _centerPosition = _center,
        },
        AtMost(CirclingSeconds, Forever(InOrder(
            Locate(),
            new PickCircleTravelPosition
            {
                _position = _position,
                _circleCenterPosition = _center,
                _circleRadius = CircleRadius,
                _circleVertexCount = 8,
                _travelPosition = _goal,
            },
            GoTo(_air, seconds: 4f)))));

    /// <summary>Aims below where it took off, and then lower and lower, until it meets the ground.</summary>
    private GraphNode Descend() => InOrder(
        MayLand(true),
        new Vector3SetYForward { _vector = _center, _operation = Arithmetic.Subtract, _y = DescentStep, _result = _goal },
        Forever(InOrder(GoTo(_air, seconds: 5f), new Vector3SetY { _vector = _goal, _operation = Arithmetic.Subtract, _y = DescentStep })));
}
