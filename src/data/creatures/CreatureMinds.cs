/*
 * Builds the behaviour graphs of predators, slashers, bombers and prey from shared pieces. Of
 * makes a CreatureMinds for each graph owner, so the static graphs are recipes and the state
 * belongs to one creature. Life is the outer state graph of waking, living, down and dead; inside
 * living runs either Hunting, which is given an attack, or Grazing. The pieces talk through three
 * blackboard variables: the nearest target, its position, and whether a chase has reached it.
 */
namespace Tarnwick.Data.Creatures;

using CodeBase.Gameplay.Entities.Beings.AI;
using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creature.Conditions;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>The behaviour graphs of walking creatures. An instance holds the parts and variables of one creature's graph.</summary>
internal sealed class CreatureMinds
{
    private const AimTargetTag Quarry = AimTargetTag.Hunter | AimTargetTag.Prey;
    private const AimTargetTag Threats = AimTargetTag.Hunter | AimTargetTag.Predator | AimTargetTag.Monster;

    /// <summary>A little longer than the attack clip.</summary>
    private const float BiteSeconds = 0.9f;

    /// <summary>Enough for the longest stroll.</summary>
    private const float StrollSeconds = 12f;

    private readonly Creature _creature;
    private readonly CreaturePathFollower _follower;
    private readonly AimTargetsSensor _sight;
    /// <summary>
    /// Kept up to date by UpdateNearestAimTarget while the creature is living, and read by the
    /// conditions, the chase and Track.
    /// </summary>
    private readonly Variable<IAimTarget?> _target;
    private readonly Variable<Vector3> _targetPosition;
    private readonly Variable<bool> _isReached;

    private CreatureMinds(GraphOwner owner)
    {
        _creature = owner.Require<Creature>();
        _follower = owner.Require<CreaturePathFollower>();
        // The sensor may sit on an inactive child, so inactive objects are searched too.
        _sight = owner.GetInChildren<AimTargetsSensor>(includeInactive: true)!;
        _target = owner.Blackboard.Variable<IAimTarget?>("target");
        _targetPosition = owner.Blackboard.Variable<Vector3>("target position");
        _isReached = owner.Blackboard.Variable<bool>("is reached");
    }

    /// <summary>Runs down the nearest person or prey, chews it, spits it out and looks for the next.</summary>
    public static Graph Predator { get; } = Of(mind => mind.Life(Quarry, mind.Hunting(reach: 3.3f, mind.Devour())));

    /// <summary>Runs down the nearest person or prey and hacks at it.</summary>
    public static Graph Slasher { get; } = Of(mind => mind.Life(Quarry, mind.Hunting(reach: 1.5f, mind.Strike())));

    /// <summary>Scuttles up to a person, squeals and goes off. It also goes off when it dies of anything else.</summary>
    public static Graph Bomber { get; } = Of(mind =>
        mind.Life(AimTargetTag.Hunter, mind.Hunting(reach: 1.5f, mind.BurnDown()), atDeath: mind.GoOff()));

    public static Graph Prey { get; } = Of(mind => mind.Life(Threats, mind.Grazing()));

    /// <summary>
    /// Makes a new check on each read, so each transition has a node of its own.
    /// </summary>
    private GraphCondition HasTarget => new AimTargetCheck { _target = _target };

    /// <summary>
    /// The function runs once per owner, after the constructor has fetched the components that the
    /// nodes need.
    /// </summary>
    private static Graph Of(Func<CreatureMinds, GraphNode> build) => new(owner => build(new CreatureMinds(owner)));

    private static PlaySoundByType Call(CreatureSoundType sound) => new() { _soundType = sound, _endAfterPlay = true };

    /// <summary>What all do: wake, watch for targets, lie while they are down, and die.</summary>
    private StateGraph Life(AimTargetTag watched, GraphNode habits, GraphNode? atDeath = null)
    {
        var states = new StateGraph();
        // The sensor gets its tags last, so nothing is hunted or fled from until the creature is
        // initialised and has made its entrance.
        GraphState waking = states.Add("waking", InOrder(
            Until(Is(() => _creature.IsInitialized)),
            Call(CreatureSoundType.Appearance),
            new InitializeTargetsSensor { TargetSensor = _sight, TargetTags = watched }));
        GraphState living = states.Add("living", Together(new UpdateNearestAimTarget { Target = _target }, Wincing(), habits));
        // Neither habits nor target updates run here: a creature on the ground can only cry out.
        GraphState down = states.Add("down", Wincing());
        GraphState dead = states.Add("dead", InOrder(new DeactivateTargetsSensor { TargetSensor = _sight }, atDeath ?? Idle()));

        waking.Then(living).When(new RagdollFall(), down);
        down.When(new RagdollStanding() & new CreatureAlive(), living);
        // Watched from every state, so death also takes a creature that is still waking or lying
        // down.
        states.FromAnywhere(new HealthEnded() | Is(() => _creature.IsRagdollDead), dead);
        return states;
    }

    /// <summary>
    /// Remembers the health, waits until it is lower, cries out, pauses and starts again. From 100
    /// to 80 gives one cry; a further drop to 60 during the pause gives none, as 60 is then the new
    /// mark. The variable belongs to one call, so living and down each keep their own.
    /// </summary>
    private GraphNode Wincing()
    {
        int health = 0;
        return Forever(InOrder(
            Do(() => health = _creature._healthContainer.CurentHealth),
            Until(Is(() => _creature._healthContainer.CurentHealth < health)),
            new CreaturePlaySound { _creature = _creature, _soundType = CreatureSoundType.Pain },
            Pause(0.5f)));
    }

    /// <summary>Started afresh now and then, in case a stroll leads into something that does not give way, or back up a ledge.</summary>
    private GraphNode Roaming() => Forever(AtMost(StrollSeconds, Together(
        new CreatureWander
        {
            _pathFollower = _follower,
            _travelProbability = 0.45f,
            _travelMinPathLength = 3f,
            _travelMaxPathLength = 8f,
            _movementNormalizedSpeedMin = 0.4f,
            _movementNormalizedSpeedMax = 0.5f,
            _waitMinDuration = 1f,
            _waitMaxDuration = 4f,
        },
        InOrder(Pause(3f, 9f),
            new PlaySoundByType { _soundType = CreatureSoundType.Regular, _repeat = true, _repeatTime = new Vector2(6f, 15f) }))));

    /// <summary>
    /// Roams until there is a target, then chases and attacks in turns. A target closer than
    /// RoaringDistance is chased at once; one further off is faced and taunted first. Someone 5
    /// away meets both conditions, so the near case is listed before the general one.
    /// </summary>
    private StateGraph Hunting(float reach, GraphNode attack)
    {
        const float RoaringDistance = 7f;
        var states = new StateGraph();
        GraphState roaming = states.Add("roaming", Roaming());
        GraphState threatening = states.Add("threatening", InOrder(Face(0.4f), Do(_creature.Taunt), Pause(1.4f)));
        GraphState chasing = states.Add("chasing", Chase(reach));
        GraphState attacking = states.Add("attacking", attack);

        // Whoever is close would strike first.
        roaming.When(HasTarget & Is(() => _sight.DistanceTo(_target.Value!) < RoaringDistance), chasing).When(HasTarget, threatening);
        // Then moves on to the state it names, while When stays on the same one. So both the step
        // to attacking and the return to roaming belong to chasing: it roams again if the chase
        // ends with nobody reached.
        threatening.Then(chasing).When(Is(() => _isReached.Value), attacking).Then(roaming);
        attacking.Then(chasing);
        return states;
    }

    /// <summary>
    /// Clears _isReached first, or the result of the last chase would set off an attack at once.
    /// The race ends when the sensor tires of the target or the chase itself finishes; the Forever
    /// never does, and only keeps the frame on the current nearest target, so the quarry can change
    /// on the way.
    /// </summary>
    private GraphNode Chase(float reach)
    {
        var frame = new AimTargetFrame();
        return InOrder(
            Do(() => _isReached.Value = false),
            Race(
                new TireOfTarget { Agent = _sight },
                Forever(Do(() => frame.Target = _target.Value)),
                new CreatureChase
                {
                    _pathFollower = _follower,
                    _targetFrame = frame,
                    _targetPosition = _targetPosition,
                    _isReached = _isReached,
                    _pathUpdateMaxDelay = 0.5f,
                    _pathUpdateMinDistance = 1f,
                    _movementNormalizedSpeed = 1f,
                    _reachDistance = reach,
                    _reachSphereIsEnabled = true,
                    _reachRayIsEnabled = true,
                    _reachRayInterval = 0.1f,
                    _reachRayMask = GameLayers.Bones,
                    _reachRayBeginOffset = Vector3.Up * 0.5f,
                }));
    }

    /// <summary>
    /// Copies the target's position into the shared variable that facing, fleeing and the distance
    /// checks read, so it has to run beside them.
    /// </summary>
    private AimTargetSetPosition Track() => new() { _target = _target, _position = _targetPosition };

    /// <summary>For longer, if the target stands behind it or beside it.</summary>
    private GraphNode Face(float seconds) => InOrder(
        AtMost(1f, Race(
            Track(),
            Forever(new RootMotionMovementLookAt
            {
                _movement = _follower.RootMotionMovement!,
                _isActive = true,
                _targetPosition = _targetPosition,
            }),
            InOrder(Pause(seconds), Until(Is(IsTargetAhead))))),
        new PathFollowerStop { _pathFollower = new(_follower) });

    /// <summary>
    /// Height is left out, so a target up on a ledge counts as ahead too. The limit is 30 degrees
    /// to either side: 3 forward and 1 aside is about 18 and passes, 2 and 2 is 45 and does not.
    /// </summary>
    private bool IsTargetAhead()
    {
        Vector3 way = _targetPosition.Value - _creature.Transform.Position;
        return Maths.Angle(way.Horizontal, _creature.Transform.Forward) < 30f;
    }

    /// <summary>
    /// The pause holds the graph until the attack clip is over, so that hits do not overlap.
    /// </summary>
    private GraphNode Bite() => InOrder(new CreatureHit { _creature = _creature }, Pause(BiteSeconds));

    /// <summary>
    /// Turning takes from 0.15 seconds up to the one second that Face allows, and the bite follows
    /// even if the target is still not ahead.
    /// </summary>
    private GraphNode Strike() => InOrder(Face(0.15f), Bite());

    /// <summary>
    /// The part after the strike is Optional, so an attack that grabs nothing still ends in good
    /// order. While the grip holds, it chews two bites at a time before checking again. The
    /// creature needs a Biter, which is read as the graph is built.
    /// </summary>
    private GraphNode Devour() => InOrder(
        Strike(),
        Optional(InOrder(
            While(new CreatureBiterGrabIsActive { _biter = _creature.Biter! }, InOrder(Bite(), Bite())),
            new CreatureSpitOut { _creature = _creature, _checkGrabIsActiveIsEnabled = true },
            Pause(0.4f),
            new CreatureBiterRelease { _biter = _creature.Biter },
            Pause(0.8f))));

    /// <summary>
    /// The kill makes Life switch to dead, where GoOff does the exploding. Idle keeps this attack
    /// from ending first, which would send the creature back to chasing.
    /// </summary>
    private GraphNode BurnDown() => InOrder(Do(_creature.Taunt), Pause(0.4f), new CreatureKill { _creature = _creature }, Idle());

    /// <summary>
    /// Given to Life as atDeath, in place of the Idle that the others end with. The
    /// InteractableObject is fetched when the graph is built, not at the moment of the blast.
    /// </summary>
    private GraphNode GoOff() => InOrder(
        new CreatureKill { _creature = _creature },
        new CreatureExplode { _interactableObject = _creature.Require<Game.InteractiveSystem.InteractableObject>() });

    /// <summary>Tame enough to be watched from a few steps away, until it has once been hurt.</summary>
    private StateGraph Grazing()
    {
        const float TameDistance = 3.5f, SafeDistance = 12f;
        var states = new StateGraph();
        // Track runs while it grazes because ThreatWithin, which decides when to flee, measures to
        // the tracked position.
        GraphState grazing = states.Add("grazing", Together(Track(), Roaming()));
        GraphState fleeing = states.Add("fleeing", InOrder(Call(CreatureSoundType.Scream), Race(
            Track(),
            new CreatureFlee
            {
                _pathFollower = _follower,
                _threatPosition = _targetPosition,
                _threatTooFarDistance = SafeDistance,
                _threatTimeoutIsEnabled = true,
                _threatTimeout = 6f,
                _pathForceUpdateInterval = 0.8f,
                _movementNormalizedSpeed = 1f,
            })));

        // Unhurt, it ignores a threat at 6 and flees from one at 3; with damage taken, it flees
        // from the one at 6 as well. The limit after damage is 10, below the 12 at which fleeing
        // stops, so a flight that has just reached safety does not start again at once.
        grazing.When(HasTarget & (ThreatWithin(TameDistance) | (new DamageTaken() & ThreatWithin(SafeDistance - 2f))), fleeing);
        fleeing.Then(grazing);
        return states;

        GraphCondition ThreatWithin(float metres) =>
            Is(() => Vector3.Distance(_creature.Transform.Position, _targetPosition.Value) < metres);
    }
}
