namespace Tarnwick.Data.Older.Characters;

using Game.DamageSystem;
using Game.InteractiveSystem;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>The graphs of the puppet characters. Whom a character takes for a target is set when it is made.</summary>
internal sealed class OlderMinds(GraphOwner owner)
{
    private const float ArmsLength = 1.15f;
    private const float TitansReach = 4f;

    /// <summary>A character shoots somewhat downwards, so that from half as far again it would hit the ground.</summary>
    private const float GunRange = 4.5f;

    private const float FearRange = 9f;
    private const float DoorRange = 3.5f;

    private readonly RagdollCharacterController _body = owner.Require<RagdollCharacterController>();
    private readonly TargetCollector _sight = owner.GetInChildren<TargetCollector>(includeInactive: true)!;

    /// <summary>Fights with what it holds, and runs from giants. With nobody in sight it is left alone.</summary>
    public static Graph Fighter { get; } = Of(mind => While(new SeeTarget(), ByPriority(
        While(new IsTargetTitan { _targetCollector = mind._sight }, mind.RunAway()),
        While(new CharacterHasFirearm(), InOrder(mind.Approach(GunRange), mind.Shoot())),
        While(new CharacterHasMeleeWeapon(), mind.Attack(new Hit())),
        InOrder(mind.Attack(new Punch()), mind.Attack(new Punch()), mind.Attack(new Kick())))));

    public static Graph Zombie { get; } = Of(mind => ByPriority(While(new SeeTarget(), mind.Attack(new Punch())), mind.Stroll()));

    /// <summary>Strolls about, keeps away from anyone on a team, and bolts when it is hurt.</summary>
    public static Graph Bystander { get; } = Of(mind => ByPriority(
        mind.PanicWhenHurt(),
        InOrder(mind.Within(FearRange), AtMost(2f, mind.RunAway())),
        mind.Stroll()));

    public static Graph Joyrider { get; } = Of(mind => ByPriority(
        InOrder(
            new SeeTarget() & Is(() => mind._body.CurrentVehicle is null),
            mind.Approach(DoorRange),
            new Drive { _character = mind._body, _targetCollector = mind._sight },
            Pause(2f)),
        While(Is(() => mind._body.CurrentVehicle is null), mind.Stroll())));

    /// <summary>Walks up to its target, and stamps on it and slams it in turn.</summary>
    public static Graph Titan { get; } = Of(mind => While(new SeeTarget(), InOrder(mind.Crush(new Kick()), mind.Crush(new Punch()))));

    private static Graph Of(Func<OlderMinds, GraphNode> behaviour) =>
        new(owner => Forever(While(new RagdollBalanced(), behaviour(new OlderMinds(owner)))));

    private DistanceToTarget Within(float distance) => new() { _character = _body, _targetCollector = _sight, _distance = distance };

    private GraphNode Hurry() => Do(() => _body.Walking = false);

    private GraphNode Approach(float distance) =>
        InOrder(Hurry(), Race(Until(Within(distance)), new Chase { _character = _body, _targetCollector = _sight }));

    private GraphNode RunAway() => InOrder(Hurry(), new Flee { _character = _body, _targetCollector = _sight });

    private GraphNode Shoot() => While(Within(GunRange * 1.4f), new Combat { _character = _body, _targetCollector = _sight });

    private GraphNode Attack(GraphNode blow) => InOrder(Approach(ArmsLength), Do(FaceTarget), Pause(0.1f, 0.3f), blow, Pause(0.7f, 1f));

    private GraphNode Crush(GraphNode blow) => InOrder(Approach(TitansReach), Do(FaceTarget), Pause(0.3f), blow, Pause(2.5f));

    private GraphNode Stroll() =>
        InOrder(AtMost(5f, new Wander { _character = _body, _wanderRadiusRange = new Vector2(4f, 8f) }), new global::Idle(), Pause(1f, 3f));

    private GraphNode PanicWhenHurt()
    {
        HealthContainer health = _body._characterHealth;
        int known = health.CurentHealth;
        var bolt = new PanicFlee { _moveable = new Variable<IMoveable>(_body), _moveableRoot = _body.TargetRoot };
        return InOrder(
            Is(() => health.CurentHealth < known), Hurry(), new Jump(), AtMost(4f, bolt), Do(() => known = health.CurentHealth));
    }

    private void FaceTarget()
    {
        _body.ApplyCharacterSetup(CharacterStandMode.Concentrated, CharacterMoveMode.Strafe);
        _body.LookTarget = _sight.NearestObject?.TargetAimRoot;
    }
}
