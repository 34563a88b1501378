/*
 * Defines six creatures as catalogue entries, each joining a fixed id, a species object, tags and
 * a build method. Entry wraps the build in a Groundwork, so that the species is prepared before
 * its scene object is put together. Four build methods start from a WalkerTemplate and vary
 * health, sight, mind and bite, while Flyer and Steered assemble a CreatureFrame themselves. The
 * entries are static properties, created once, and Register hands them all to the catalogue.
 */
namespace Tarnwick.Data.Creatures;

using CodeBase.Gameplay.Entities.Creature.Base;
using CodeBase.Gameplay.Entities.Creatures;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Explosives;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Graphs;
using static Tarnwick.Data.Modelling.Shapes;
using CollidersContainer = Game.InteractiveSystem.CollidersContainer;

/// <summary>The animals and monsters of the catalogue.</summary>
public static class CreaturesContent
{
    /// <summary>
    /// After new, the name means the species class; used as a plain value in this class, the same
    /// name gives this catalogue entry.
    /// </summary>
    public static ResourceEntity Gnasher { get; } = Entry(
        "e4f8c27c53144210be60c99c217a98da", new Gnasher(), ResourceTag.Monster, "Seizes people, chews them and spits them out.", Predator);

    public static ResourceEntity Shardling { get; } = Entry(
        "a5e18ddcb53c4114ab4cd353a4976fe4", new Shardling(), ResourceTag.Monster, "Cuts deep. One good knock shatters it.", Fragile);

    public static ResourceEntity Fusebug { get; } = Entry(
        "ad7c09a6435c433cb3474051282dbb1a", new Fusebug(), ResourceTag.Monster, "Only wants to be close to you. Then it explodes.", Bomb);

    public static ResourceEntity Mossback { get; } = Entry(
        "57f9547d8f654c989f1be65b7f178049", new Mossback(), ResourceTag.Animal, "Grows moss until you take it over.", Steered);

    public static ResourceEntity Nibbet { get; } = Entry(
        "b2bf8cb1a58e4eb2a19d5a63b1878212", new Nibbet(), ResourceTag.Animal, "Hops off if you come too close.", Prey);

    /// <summary>
    /// T is inferred as Kitewing from the argument, so Flyer can ask for that exact class, while
    /// the other build methods accept any Species.
    /// </summary>
    public static ResourceEntity Kitewing { get; } = Entry(
        "62f566dfbeeb4a1195fca18dcde49ec8", new Kitewing(), ResourceTag.Animal, "Struts, takes off and circles overhead.", Flyer);

    /// <summary>
    /// A new creature has to be added to this list as well as declared above, because nothing here
    /// collects the properties by itself.
    /// </summary>
    public static void Register() => Catalogue.Register(Gnasher, Shardling, Fusebug, Mossback, Nibbet, Kitewing);

    /// <summary>
    /// One species object serves both steps: Prepare works on it first, and the lambda then passes
    /// the same object to build. Every entry is tagged Creature plus its own kind, so Shardling
    /// carries Creature and Monster.
    /// </summary>
    private static ResourceEntity Entry<T>(string id, T species, ResourceTag kind, string about, Func<T, SceneObject> build)
        where T : Species =>
        Catalogue.Entry(
            new ResourceEntity { ID = id, Name = species.Name, Description = about, ResourceTags = [ResourceTag.Creature, kind] },
            new Groundwork(species.Prepare).Then(() => build(species)));

    private static SceneObject Predator(Species species)
    {
        // The bite is centred 1 up and 2.2 along Z with a radius of 1.35, so it spans about 0.85
        // to 3.55 along Z. Of the bites set up here, only this one also passes a grip point.
        WalkerTemplate template =
            new WalkerTemplate(species, health: 900, AimTargetTag.Predator | AimTargetTag.Monster, sight: 35f, CreatureMinds.Predator)
                .WithBite(damage: 35f, V(0f, 1f, 2.2f), radius: 1.35f, grip: V(-0.45f, 2.02f, 2.4f));
        template.Frame.AddNeck(0.5f, reach: 2.4f);
        template.Creature._knockoutBlocked = true;
        return template.Build();
    }

    private static SceneObject Prey(Species species) =>
        new WalkerTemplate(species, health: 30, AimTargetTag.Prey, sight: 14f, CreatureMinds.Prey)
            .WithBite(damage: 1f, V(0f, 0.3f, 0.45f), radius: 0.35f)
            .Build();

    private static SceneObject Fragile(Species species)
    {
        WalkerTemplate template = new WalkerTemplate(species, health: 20, AimTargetTag.Monster, sight: 25f, CreatureMinds.Slasher)
            .WithBite(damage: 4f, V(0f, 0.9f, 0.95f), radius: 0.6f);
        (template.Creature.FragileIsEnabledAfterInitialized, template.Creature.FragileImpactThreshold) = (true, 130f);
        // The handler only starts a routine and returns, so the body comes apart a physics step
        // after the death event and not inside it. The creature arrives as a parameter because a
        // static lambda cannot capture the template.
        template.Creature._deathEvent.Wire(template.Creature, static creature => creature.StartRoutine(FallApart(creature)));
        return template.Build();

        // The whole body first takes up the blow that killed it, which would send a single shard out of sight.
        static IEnumerator<Wait> FallApart(Creature creature)
        {
            yield return Wait.PhysicsStep;
            creature.DetachAll();
        }
    }

    /// <summary>
    /// A hit kills the bug, and its death plays the graph that sets off the blast. The destroy
    /// delay is 0.05 seconds, so anything the graph does on death has to fit into that time.
    /// </summary>
    private static SceneObject Bomb(Species species)
    {
        var template =
            new WalkerTemplate(species, health: 15, AimTargetTag.Monster | AimTargetTag.ChickenBomb, sight: 25f, CreatureMinds.Bomber);
        Creature bug = template.Creature;
        new Blast(5f).AddTo(bug.SceneObject, Vector3.Up * 0.5f);
        (bug._deathDestroyIsEnabled, bug._deathDestroyDelay) = (true, 0.05f);

        // The graph sets the charge off, so it has to run even if the player had stopped it. Attacking is dying.
        bug._deathEvent.Wire(bug.Require<GraphOwner>(), static mind => mind.Play());
        bug.HitCalled.Wire(bug, static creature => creature.ForceKill());

        // The count is zero because the sparks come from the steady rate instead: 45 a second,
        // lasting 0.3 seconds each, keeps 13 or 14 alive at a time. Looping carries them on past
        // the one-second duration.
        ParticleEmitter sparks = ParticleEffects.Embers(count: 0, speed: 1.4f, size: 0.035f, spread: 170f, seconds: 0.3f);
        (sparks.PerSecond, sparks.Duration, sparks.Loops, sparks.PlaysWhenEnabled) = (45f, 1f, true, true);
        // The namespace prefix is needed, because plain Fusebug would mean the catalogue entry
        // here and not the species class that has FuseTip.
        template.Frame.OnBone(species.Tail[0], "Sparks", Creatures.Fusebug.FuseTip).Add(sparks);
        return template.Build();
    }

    private static SceneObject Flyer(Kitewing species)
    {
        var frame = new CreatureFrame(species, species.Controller);
        RootMotionMovement legs = frame.AddLegs();
        // The wings steer by the legs' MoveTarget, so the legs have to be added first. The path
        // followers and the FlyingCreature below must refer to these same two movements.
        FlyingMovement wings = frame.Root.Add(Wings(frame, legs.MoveTarget));
        // Only the ground follower gets a path seeker; the air follower is given just its
        // movement.
        frame.Root.Add(new FlyingCreaturePathFollower
        {
            GroundPathFollower =
                frame.AddFollower(new RootMotionMovementPathFollower { Movement = legs, PathSeeker = frame.AddSeeker() }, 0.7f),
            AirPathFollower = frame.AddFollower(new FlyingMovementPathFollower { Movement = wings }, 2.5f),
        });
        frame.AddPaintables();
        var bird = new FlyingCreature
        {
            TargetTags = AimTargetTag.Flying,
            TakeOffAction = CharacterAction.Of(species.TakeOff),
            LandAction = CharacterAction.Of(species.Land),
            BoostAction = CharacterAction.Of(species.Boost),
            _rootMotionMovement = legs,
            _flyingMovement = wings,
        };
        // FlyerMind requires a FlyingCreature and a FlyingCreaturePathFollower on its owner as
        // soon as it is constructed, so both must be on the object by the time the graph is built.
        return frame.Complete(frame.AddLife(bird, health: 60, FlyerMind.With(species.Voice)));
    }

    /// <summary>With a spring ten times its damping, the move speed is in metres a second. A take-off climbs about three metres.</summary>
    private static FlyingMovement Wings(CreatureFrame frame, Transform moveTarget) => new()
    {
        IsEnabled = false,
        MoveTarget = moveTarget,
        _rigidbody = frame.Body,
        _animator = frame.Animator,
        holdForce = 30f * frame.Body.Mass,
        dampingFactor = 3f * frame.Body.Mass,
        _boostForce = 9f * frame.Body.Mass,
        _moveSpeed = 11f,
        _rotateSpeed = 14f,
    };

    private static SceneObject Steered(Species species)
    {
        // Unlike Flyer, this method never calls AddLife, so it passes on neither health nor a
        // mind.
        var frame = new CreatureFrame(species, species.Clips.Steered);
        frame.AddPaintables();
        // Attack and roar are handed over as single clips, since the Steered controller has no
        // states for them.
        Animal animal = frame.Root.Add(new Animal
        {
            _rigidbody = frame.Body,
            _ragdollAnimator = frame.Ragdoll,
            _animationPlayer = frame.Player,
            _lookCamera = frame.Camera,
            _attackAnimationClip = new ClipCue { Clip = species.Clips.Attack },
            _roarAnimationClip = new ClipCue { Clip = species.Clips.Roar },
            _movementSpeed = species.Speed.Run,
            _movementSpeedScale = 1f,
            _movementDirectAmount = 0.85f,
            _movementInertiaAmount = 1f,
            _movementRotationEnabled = true,
            _movementRotationLerpSpeed = 0.65f,
            _groundCheckLayerMask = GameLayers.Placement,
            _groundCheckRaycastRadius = 0.3f,
            _animatorMovementVelocityLerpSpeed = 8f,
        });
        frame.Ragdoll.RegainedBalance.Wire(animal, static risen => risen.OnGetUp());
        Collider neck = frame.AddNeck(0.35f, reach: 1.25f);
        SceneObject root = frame.Complete(animal);
        // The container is a child of the root that Complete returns, so it can only be filled in
        // afterwards. It groups the body capsule with the neck collider kept from above.
        animal._mainCollidersContainer =
            root.AddChild("Main colliders").Add(new CollidersContainer { _collidersInContainer = [frame.Capsule, neck] });
        return root;
    }
}
