/*
 * Assembles a hunting creature around a single rigid body. A builder creates the record, hangs the
 * model and extra solids on Root, then calls Complete once, which adds physics, health, senses,
 * the behaviour graph and the modifiers, and returns the finished entity. At run time the sight
 * sensor feeds a TargetCollector, and the graph from Hunter reads it to choose between striking,
 * chasing and standing still. Root is the shared state: the later steps look components up on it,
 * so the order inside Complete matters.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Graphs;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Posing;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Toolkit.Graphs.Nodes;

/// <summary>The makings of a creature that is one rigid body, and hunts whatever it sees.</summary>
internal sealed record LoneBody(string Name, float Radius, float Height, CreatureVoice Voice, Surface Surface)
{
    private const float SightRange = 35f;

    /// <summary>
    /// Complete multiplies this by Mass, so the jump force grows with the body: 50 × 5.5 = 275 at
    /// the default mass, 500 × 5.5 = 2750 for the large beasts.
    /// </summary>
    private const float JumpSpeed = 5.5f;

    /// <summary>What a syringe multiplies its jump or its pace by.</summary>
    private const float Boost = 1.9f;

    /// <summary>
    /// Under the minimum rule the lower friction of two touching surfaces counts, so 0 wins and a
    /// living creature does not stick to walls. Dragging is handed over as the material for the
    /// dead body.
    /// </summary>
    private static readonly PhysicsMaterial Gliding = new() { Friction = 0f, FrictionMix = MixRule.Minimum };
    private static readonly PhysicsMaterial Dragging = new() { Friction = 0.8f };

    public int Health { get; init; } = 100;

    public float Mass { get; init; } = 50f;

    public float Speed { get; init; } = 3.5f;

    /// <summary>How near it goes before it attacks. At 0 it runs its target down.</summary>
    public float Range { get; init; }

    /// <summary>
    /// Created once per record. A copy made through a with expression would share this same object,
    /// so each creature needs its own constructor call.
    /// </summary>
    public SceneObject Root { get; } = new(Name) { Layer = Layers.PhysicalObject };

    /// <summary>A clip that tips a model over and lifts it by as much as that would sink it.</summary>
    public static RigAnimator AddCollapse(SceneObject model, Vector3 angles, float lift)
    {
        // The three keys turn the model by 0, 30 and 100 per cent of the angles, while the lift is
        // already complete at the second key. For 80 degrees that is 0, 24, 80, so the model is
        // raised before it lies flat.
        var track = new BoneTrack(BoneTrack.OwnObject)
        {
            Rotations = [Quaternion.Identity, Quaternion.FromAngles(angles * 0.3f), Quaternion.FromAngles(angles)],
            Positions = [Vector3.Zero, Vector3.Up * lift, Vector3.Up * lift],
        };
        var motions = new MotionController(new MotionLayer(new MotionState("Dead", new MotionClip("Collapse", 0.5f, track))));
        // Added disabled, so that the collapse does not play on a living creature. Callers keep
        // the result as DeadAnimation.
        return model.Add(new RigAnimator { Controller = motions, IsEnabled = false });
    }

    /// <summary>Adds a solid that lies along the body, for what sticks out of the upright one.</summary>
    public Collider AddSolid(Vector3 center, float radius, float length) =>
        Root.Add(new CapsuleCollider { Axis = Axes.Z, Center = center, Radius = radius, Height = length, Material = Gliding });

    /// <summary>Call it when the model is on <see cref="Root"/>, and before mounting other entities on it.</summary>
    public InteractableObject Complete(SkibidiBody creature, Transform head)
    {
        creature._rigidbody = Root.Add(new Body { Mass = Mass, Interpolates = true });
        // Centred at half its height, so the capsule's lower end rests at the root's origin: a
        // height of 3 puts the centre at 1.5.
        Root.Add(new CapsuleCollider { Radius = Radius, Height = Height, Center = Vector3.Up * (Height / 2f), Material = Gliding });
        Root.Add(new ImpactSurface { Surface = Surface });
        // Needs the colliders above in place, and has to precede the next step, which takes the
        // creature's colliders from the entity it returns.
        InteractableObject entity = OlderTemplates.Complete(Root);
        (creature.Colliders, creature.DeadBodyMaterial) = (entity.CollidersContainers[0], Dragging);
        (creature._healthContainer, creature.DamageSender) = (CharacterTemplate.AddHealth(Root, Health), Root.Add<DamageSender>());
        (creature._deadSource, creature._deadClip) = (Root.Add(new SoundSource { Volume = 0.6f, FarDistance = 60f }), Voice.Death[0]);
        (creature._moveSpeed, creature._groundDrag, creature._airMultiplier, creature._rotationLerp) = (Speed, 4f, 0.3f, 7f);
        (creature._jumpForce, creature._jumpCooldown, creature._whatIsGround) = (Mass * JumpSpeed, 0.6f, GameLayers.Scenery);
        // Must run before ModifiersOf, which searches for the TargetCollector and reads HeadBone.
        // The graph's lambda requires a SkibidiBody on the owner, and that is there only once the
        // creature itself is added in the return statement.
        AddSenses(creature, head);
        Root.Add(new GraphOwner { Graph = Hunter(Range), PlaysWhenEnabled = true });
        return entity.With(Root.Add(creature)).With(ModifiersOf(creature, entity));
    }

    /// <summary>
    /// Reads health, jump force and head from the creature, so these must be set already. The usual
    /// and boosted values are worked out here once: a force of 275 becomes 522.5, and a speed of
    /// 3.5 becomes 6.65.
    /// </summary>
    private Capability[] ModifiersOf(SkibidiBody creature, InteractableObject entity)
    {
        GraphOwner mind = Root.Require<GraphOwner>();
        TargetCollector sight = Root.GetInChildren<TargetCollector>(includeInactive: true)!;
        return
        [
            new SkibidiAngry { _targetCollector = sight, _graphOwner = mind, _graph = mind.Graph },
            new SkibidiCalm { _targetCollector = sight, _graphOwner = mind, _graph = mind.Graph },
            new SkibidiBigHead { _head = creature.HeadBone },
            new SkibidiImmortable { _healthContainer = creature._healthContainer, _meshRenderersContainers = [.. entity.MeshRenderersContainers] },
            new SkibidiSuperJump { _skibidi = creature, _usualForce = creature._jumpForce, _superForce = creature._jumpForce * Boost },
            new SkibidiSuperSpeed { _skibidi = creature, _usualSpeed = Speed, _superSpeed = Speed * Boost },
            new SkibidiTitanable { _root = Root.Transform, _healthContainer = creature._healthContainer },
        ];
    }

    /// <summary>Lets whoever it has felled get up again. The graph stands aside while the player has the creature's mind.</summary>
    private static Graph Hunter(float range) => new(owner =>
    {
        SkibidiBody body = owner.Require<SkibidiBody>();
        TargetCollector sight = owner.GetInChildren<TargetCollector>(includeInactive: true)!;
        // Shared by the nodes below: hunts writes it whenever it is evaluated, isNear and pursue
        // read it. Pursue may use it without a null check because it sits under the While that
        // hunts guards.
        var prey = new Variable<Transform?>();
        GraphCondition hunts = Is(() => (prey.Value = sight.NearestObject?.TargetRoot.IfAlive()) is not null);
        var isNear = new CheckTransformDistance { _firstTransform = body.TargetRoot, _secondTransform = prey, _distance = range };
        // False only for a character that has lost its balance. No target at all, or one that is
        // not a character, counts as standing.
        GraphCondition stands = Is(() => sight.NearestObject is not ICharacter { IsBalanced: false });
        var strike = new SkibidiCombat { _skibidi = body, _targetCollector = sight };
        // Optional keeps a strike that was cut short from failing the sequence. A failure would
        // fall through to pursue and walk the creature onto someone lying on the ground.
        GraphNode attack = InOrder(isNear, Do(body.StopMoving), Optional(While(stands, AtMost(2.5f, strike))));
        GraphNode pursue = Do(() => body.Move(prey.Value!.Position - body.TargetRoot.Position, local: false));
        return Forever(While(
            Is(() => body is { IsHealthEnded: false, OtherMindController: null }),
            FirstOf(While(hunts, FirstOf(attack, pursue)), Do(body.StopMoving))));
    });

    private void AddSenses(SkibidiBody creature, Transform head)
    {
        SceneObject sight = Root.AddChild("Sight", Vector3.Up * (Height / 2f));
        // The sphere is centred on the creature, so its own root has to be ignored. The search
        // repeats every half second, which is also how stale the nearest target can be.
        var sensor = new AreaSensor
        {
            Radius = SightRange,
            PulseInterval = 0.5f,
            RequiresBody = true,
            DetectsLayers = PhysicsWorld.DefaultMask & ~GameLayers.Bones,
            Ignored = [Root.Transform],
        };
        // Sight admits the Player tag alone while the creature is tagged Character, so as built
        // these creatures do not hunt one another.
        sight.Add(new TargetCollector { _itemSensor = sight.Add(sensor), AllowedTags = [TargetTag.Player] });
        (creature.TargetRoot, creature.TargetAimRoot) = (Root.Transform, Root.AddChild("Middle", Vector3.Up * (Height / 2f)).Transform);
        (creature.Detectable, creature.TargetTags) = (true, [TargetTag.Character]);
        (creature.HeadBone, creature._strength, creature._vibrato) = (head, 0.012f, 6);
        // A point 10 ahead at the top of the body. The creature and HeadLook hold the same
        // Transform, so moving it turns the head, within the limit of 60.
        creature.Target = Root.AddChild("Ahead", new Vector3(0f, Height, 10f)).Transform;
        creature.LookAtIK = Root.Add(new HeadLook { Head = head, Target = creature.Target, Limit = 60f });

        Transform pivot = Root.AddChild("View pivot", Vector3.Up * (Height + 0.3f)).Transform;
        creature.FPPSetup = new ObserveSetup(ObserveMode.FPP, pivot) { Blocked = true };
        // The camera backs off with the body's height: 0.95 gives -3.425 and 3 gives -6.5. The
        // aiming view is closer, at -1.95 and -4.
        creature.TPPSetup =
            new ObserveSetup(ObserveMode.TPP, pivot) { Offset = new Vector3(0f, 0.2f, -2f - 1.5f * Height), Duration = 0.3f };
        creature.TPPAimSetup = new ObserveSetup(ObserveMode.TPP, pivot) { Offset = new Vector3(0.5f, 0.2f, -1f - Height), Duration = 0.3f };
    }
}
