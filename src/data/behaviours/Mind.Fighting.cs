namespace Tarnwick.Data.Behaviours;

using CodeBase.Gameplay.Entities.Beings;
using CodeBase.Gameplay.Entities.Beings.AI;
using CodeBase.Gameplay.Entities.Creatures;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Entities;
using Tarnwick.Data.People;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Toolkit.Graphs.Nodes;

// Fighting with fists, with something to swing, and with a gun.
internal sealed partial class Mind
{
    /// <summary>Every punch and kick lands from here. From a little further off, a fighter would beat the air for ever.</summary>
    private const float FistReach = 0.85f;
    private const float FootReach = 1.05f;

    /// <summary>How far the side of a vehicle keeps others from the middle of whoever sits in it.</summary>
    private const float SeatedGirth = 1f;

    private const float WeaponReach = 1.3f;

    /// <summary>Between bodies that all but touch. A fighter who comes any closer only shoves the other one along.</summary>
    private const float ElbowRoom = 0.1f;

    /// <summary>Whoever hangs over an edge never gets up.</summary>
    private const float LongestMercy = 10f;

    private const float OpensFireWithin = 18f;
    private const float HoldsFireBeyond = 24f;

    /// <summary>No shot falls sooner. By then, somebody may have stepped into the line of fire.</summary>
    private const float AimingSeconds = 1.2f;

    private const float EyeHeight = 1.45f;

    /// <summary>Stairs lift whoever runs up them. Once they stop, they sink back, and must still see the target.</summary>
    private const float SunkenEyeHeight = 1.2f;

    private const float WaistHeight = 0.8f;

    /// <summary>A gun that holds this many rounds is fired in long bursts, from where its owner stands.</summary>
    private const int BeltLength = 100;

    public GraphNode Fighter(AimTargetTag enemies)
    {
        var states = new StateGraph();
        GraphState patrol = states.Add("patrol", Forever(Stroll()));
        GraphState fight = states.Add("fight", Together(new TireOfTarget { Agent = _person.AimTargetsSensor }, Forever(ByPriority(
            While(Holds(HandledObject.RangeWeapon), Gunfight()),
            While(Holds(HandledObject.MeleeWeapon), Brawl(WeaponReach, Swing(_person.SwingMeleeWeapon))),
            While(Is(IsBelowTheFists), Brawl(FootReach, Swing(_person.TryKick))),
            Brawl(FistReach, Punch())))));
        patrol.When(new FoundTarget { Target = _target }, fight);
        fight.When(new LostTarget { Target = _target }, patrol);
        return Life(enemies, Living, states);
    }

    /// <summary>The target is down, or much smaller than the fighter.</summary>
    private bool IsBelowTheFists() =>
        _target.Value.IfAlive() is { } target && _person.Transform.PointToLocal(target.PositionToAimAt()).Y < WaistHeight;

    private HasGrabbedObjectOfType Holds(HandledObject kind) => new() { Humanoid = _person, HandledObject = kind };

    private LookAtTarget Face(bool strikes = false) => new() { _humanoid = _person, _target = _target, _strikes = strikes };

    /// <summary>
    /// Runs up to the target, lets a person get up and find their feet, and strikes. The first route is asked for at once, as a
    /// chase takes half a second to.
    /// </summary>
    private GraphNode Brawl(float reach, GraphNode blow) => InOrder(
        FirstOf(
            InReach(reach),
            InOrder(
                Do(() => _legs.SeekPathTo(_target.Value.IfAlive()?.PositionToAimAt() ?? _person.Transform.Position)),
                Race(Chase(MovementSpeed.Sprint), Until(InReach(reach))))),
        Do(() => _person.Movement.Stop(immediate: true)),
        FirstOf(IsUp(), Race(Face(), InOrder(AtMost(LongestMercy, Until(IsUp())), Pause(0.6f, 1f)))),
        Until(!Is(_person.IsAnyHitReactActionPlaying)),
        blow);

    private GraphCondition IsUp() => Is(() => _target.Value is not Humanoid { IsRecovering: true });

    /// <summary>Over the ground, so that it is the same for a target of any height.</summary>
    private GraphCondition InReach(float reach) => Is(() => _target.Value.IfAlive() switch
    {
        Being { RagdollAnimator.IsDown: true } fallen => fallen.RagdollAnimator.Bones.Exists(
            bone => !bone.IsSevered && DistanceTo(bone.Body.Position) < MathF.Min(reach * _person.Scale, ClosestTo(fallen))),
        Being being => DistanceTo(being.PositionToAimAt() with { Y = being.Transform.Position.Y })
            < MathF.Max(reach * _person.Scale, ClosestTo(being)),
        _ => false,
    });

    /// <summary>Nobody strikes through a floor.</summary>
    private float DistanceTo(Vector3 place)
    {
        Vector3 way = place - _person.Transform.Position;
        return MathF.Abs(way.Y) < PersonSkeleton.Height * _person.Scale ? way.Horizontal.Length() : float.PositiveInfinity;
    }

    /// <summary>Nobody gets nearer to the middle of a giant or a monster than its girth allows.</summary>
    private float ClosestTo(Being other) => GirthOf(_person) + GirthOf(other) + ElbowRoom;

    private static float GirthOf(Being being) =>
        being is Humanoid { IsDriving: true } ? SeatedGirth : being.Require<CapsuleCollider>().Radius * being.Transform.WorldScale.X;

    private GraphNode Punch() =>
        InOrder(AtMost(1f, new MeleeFighting { _humanoid = _person, _target = _target }), Race(Face(), Pause(0.7f, 1f)));

    private GraphNode Swing(Action swing) => Race(Face(strikes: true), InOrder(Pause(0.15f), Do(swing), Pause(1f, 1.3f)));

    private StateGraph Gunfight()
    {
        var states = new StateGraph();
        GraphState approach = states.Add("approach", Chase(MovementSpeed.Run));
        GraphState fire = states.Add("fire", Together(Face(), Forever(ByPriority(While(HasBelt(), Suppress()), Skirmish()))));
        approach.When(TargetWithin(OpensFireWithin) & HasClearShot(SunkenEyeHeight), fire);
        fire.When(new TargetTooFar { Humanoid = _person, Target = _target, Distance = HoldsFireBeyond }, approach)
            .When(After(AimingSeconds) & !Is(_person.ReloadIsPlaying) & !HasClearShot(EyeHeight), approach)
            .When(new LostItemFromHands { Humanoid = _person }, approach);
        return states;
    }

    private GraphCondition HasClearShot(float height)
    {
        var sight = new LineOfSight { Viewer = _person.Transform, Blocking = GameLayers.Shots };
        return Is(() => _target.Value.IfAlive() is { } target && _person.CurrentGrabbedObject is RangeWeapon gun
            && sight.IsClear(_person.Transform.PointToWorld(Vector3.Up * height), target, gun._sphereCastRadius));
    }

    private GraphCondition HasBelt() => Is(() => _person.CurrentGrabbedObject is RangeWeapon { AmmoCount: >= BeltLength, HasAmmo: true });

    /// <summary>Shifting ground would break off a reload that the fight began with.</summary>
    private GraphNode Skirmish() => Together(
        new Shooting { _humanoid = _person },
        InOrder(Pause(2f), Until(!Is(_person.ReloadIsPlaying)), new TrackingTarget
        {
            _humanoid = _person,
            _pathFollower = _legs,
            _target = _target,
            _minMaxDistance = new Vector2(7f, 13f),
            _trackingSpeed = MovementSpeed.Walk,
        }));

    private GraphNode Suppress()
    {
        Variable<InteractableTrigger?> mark = new();
        return InOrder(
            Race(Face(), Pause(AimingSeconds)),
            Do(() => mark.Value = (_target.Value.IfAlive() as Component)?.GetInChildren<InteractableTrigger>()),
            AtMost(2f, new RangeFighting { _humanoid = _person, _pathFollower = _legs, _target = mark }));
    }
}
