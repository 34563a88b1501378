/*
 * Describes the older catalogue's props and builds them on demand. The static entries pair a
 * descriptor with a build function, and Register offers them in the order of All. Handheld, Heavy
 * and Ball make the common kinds of body, on which the longer builders add switches, lights,
 * spawners or movement. These additions need the finished entity, so they follow BuildOlder.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Game.Older;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Props;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The loose things of the older catalogue.</summary>
public static class OlderProps
{
    /// <summary>
    /// How far behind a ball the third-person camera stays.
    /// </summary>
    private const float BallViewDistance = 4f;

    /// <summary>
    /// The ID comes from the spawner tool's constant, so both refer to the same entity.
    /// </summary>
    public static ResourceEntity Crate { get; } = Entry(SpawnerTool.SokobanCrateID, "Crate", name =>
        Pierceable(new EntityTemplate(name, Merge(Breakables.CrateSides(0.8f))) { Mass = 20f, Surface = Surfaces.Wood }.BuildOlder()));

    /// <summary>
    /// The grip is where the right hand's handle goes, in the prop's own space: here high on the
    /// cone. The flag marks the descriptor, while Handheld makes the object itself grabbable.
    /// </summary>
    public static ResourceEntity TrafficCone { get; } = Entry("e2a64d18c7f04b39951d8b3f6c0e7a42", "Traffic cone",
        name => Handheld(name, Clutter.ConeShape(), 4f, Surfaces.Plastic, grip: V(0, 0.62f, 0)), isGrabbable: true);

    public static ResourceEntity BowlingPin { get; } = Entry("97c1f5b2036e4d8aa4e70d2c58b9f316", "Bowling pin",
        name => Handheld(name, Playthings.Pin(), 3f, Surfaces.Wood, grip: V(0, 0.64f, 0)), isGrabbable: true);

    public static ResourceEntity Lantern { get; } = Entry("38d9a0e64b7c42f1863f5c1e9a2d70b4", "Lantern", BuildLantern, isGrabbable: true);

    /// <summary>
    /// Not flagged as grabbable, although the object can be grabbed, because Heavy reserves that
    /// for titans.
    /// </summary>
    public static ResourceEntity OilDrum { get; } =
        Entry("c6f3825d9e1a47b0b25a7e04d3c8619f", "Steel drum", name => Heavy(name, Hazards.Drum(Blue), 35f));

    public static ResourceEntity Anvil { get; } =
        Entry("0a7b4e29f58d43c69c1e62b7a4f0d385", "Anvil", name => Heavy(name, Clutter.AnvilShape(), 400f));

    public static ResourceEntity BeachBall { get; } = Entry("7e52c8a1b3904f6d8a07f9d4e1b6c253", "Beach ball", BuildBeachBall);

    public static ResourceEntity BowlingBall { get; } = Entry("d41a96f07c2b48e5b3d85a0c6e97f128", "Bowling ball", BuildBowlingBall);

    public static ResourceEntity BallBin { get; } = Entry("a85f03c7d6e941b2970c4b8e2f5a3d61", "Ball bin", BuildBallBin);

    /// <summary>
    /// The name is ignored, as the balloon's body brings its own template.
    /// </summary>
    public static ResourceEntity Balloon { get; } = Entry("4c9e1b70a2f54d38ae6b3d95c81f027a", "Balloon", _ => BuildBalloon());

    /// <summary>
    /// Makes a new list at each reading. Its order is the one the spawn panels show, and an entry
    /// left out here is never registered.
    /// </summary>
    public static IEnumerable<ResourceEntity> All =>
        [Crate, OilDrum, TrafficCone, BowlingPin, Lantern, Anvil, BeachBall, BowlingBall, BallBin, Balloon];

    public static void Register() => OlderCatalogue.Register(All);

    /// <summary>Also what a balloon gun ties on.</summary>
    internal static InteractableObject BuildBalloon()
    {
        // The body is built first because the rig is attached to its scene object.
        InteractableObject balloon = BalloonGuns.BalloonBody.BuildOlder();
        return balloon.With(new global::Balloon { _rig = BalloonGuns.AddRig(balloon.SceneObject) });
    }

    /// <summary>
    /// Passes the one name to both descriptor and template. The lambda delays building until a
    /// template is asked for.
    /// </summary>
    private static ResourceEntity Entry(string id, string name, Func<string, InteractableObject> template, bool isGrabbable = false) =>
        OlderCatalogue.Entry(
            new ResourceEntity { ID = id, ResourceName = name, EntityType = EntityType.Prop, Grabbale = isGrabbable },
            () => template(name).SceneObject);

    private static InteractableObject Pierceable(InteractableObject entity)
    {
        // The marker goes on the object that holds the first collider found, and points back to
        // the entity's root as the thing that is pierced.
        Collider solid = entity.SceneObject.GetInChildren<Collider>()!;
        solid.SceneObject.Add(new SimplePirceable { _pierceParent = entity.Transform });
        return entity;
    }

    private static InteractableObject Handheld(string name, Shape shape, float mass, Surface surface, Vector3 grip)
    {
        InteractableObject prop =
            new EntityTemplate(name, shape) { Mass = mass, Surface = surface, Solids = Solids.Hull, IsGrabbable = true }.BuildOlder();
        // Present because the template above sets IsGrabbable; without that flag the lookup would
        // give null and the next line would fail.
        Game.InteractiveSystem.Grabbable grabbable = prop.GetInteractive<Game.InteractiveSystem.Grabbable>()!;
        grabbable.GrabbableParameters = new GrabbableParameters { OnlyRightHand = true };
        grabbable.RightHandHandle.LocalPosition = grip;
        return prop;
    }

    private static InteractableObject Heavy(string name, Shape shape, float mass)
    {
        InteractableObject prop = Handheld(name, shape, mass, Surfaces.Metal, grip: shape.Bounds.Center);
        // Replaces the parameters Handheld has just set, so the right-hand rule goes and the titan
        // rule takes its place. The handle stays at the centre of the shape.
        prop.GetInteractive<Game.InteractiveSystem.Grabbable>()!.GrabbableParameters = new GrabbableParameters { OnlyTitanCanGrab = true };
        return prop;
    }

    private static InteractableObject BuildLantern(string name)
    {
        // The profile is turned about the upright axis and runs from height 0.07 to 0.26, so its
        // middle is at 0.165, the height used for the flame.
        Shape glass = Lathe([(0, 0.07f), (0.06f, 0.07f), (0.085f, 0.13f), (0.08f, 0.2f), (0.055f, 0.26f), (0, 0.26f)]);
        Shape frame = Cone(0.105f, 0.07f, 0.085f).At(0, 0.035f, 0) + Cone(0.1f, 0.06f, 0.035f).At(0, 0.29f, 0)
            + Rod(V(0, 0.06f, 0.09f), V(0, 0.27f, 0.09f), 0.008f, 6).Around(4);
        Shape shape = frame.Gloss(Red) + glass.Gloss(Cream) + Torus(0.065f, 0.007f, 14).AlongZ().At(0, 0.37f, 0).Metal(Steel);
        InteractableObject lantern = Handheld(name, shape, 2f, Surfaces.Metal, grip: V(0, 0.43f, 0));

        SceneObject flame = lantern.Transform.Find(EntityTemplate.ModelName)!.SceneObject.AddChild("Flame", V(0, 0.165f, 0));
        // Moving the glass down by 0.165 puts its middle on the flame's origin, so the enlargement
        // swells it evenly. At 1.03 times the size, the glowing shell hides the unlit glass
        // instead of coinciding with it.
        glass.At(0, -0.165f, 0).Scale(1.03f).Glow(Yellow).AddTo(flame);
        flame.Add(new Light { Kind = LightKind.Point, Color = Lamp, Range = 7f, Intensity = 2f, CastsShadows = false });
        // The lantern starts unlit; the switch shows or hides shell and light together, as both
        // are on this object.
        flame.SetActive(false);

        DeviceSwitch wick = lantern.SceneObject.Add<DeviceSwitch>();
        wick._switchedOn.Wire(flame, static lit => lit.SetActive(true));
        wick._switchedOff.Wire(flame, static lit => lit.SetActive(false));
        return lantern.Offering(new ToggleAction { _toggle = wick });
    }

    /// <summary>Each flick of its switch drops a beach ball.</summary>
    private static InteractableObject BuildBallBin(string name)
    {
        Shape shape = Clutter.BinShape() + Playthings.BeachBallShape().Scale(0.3f).At(0, 0.42f, 0.2f);
        InteractableObject bin =
            new EntityTemplate(name, shape) { Mass = 30f, Surface = Surfaces.Metal, Solids = Solids.Hull }.BuildOlder();
        // The ball is built as a template for the spawner to work from. The spout is a child above
        // the bin, so it moves and tips with it.
        SimpleSpawner spout = bin.SceneObject.AddChild("Spout", V(0.1f, 1.4f, 0.1f))
            .Add(new SimpleSpawner { _objectForSpawn = Template.Build(() => BuildBeachBall(BeachBall.ResourceName)).SceneObject });

        DeviceSwitch lever = bin.SceneObject.Add<DeviceSwitch>();
        // Both events spawn, because a lever that is flicked alternates between on and off and
        // either flick should give a ball.
        lever._switchedOn.Wire(spout, static spawner => spawner.Spawn());
        lever._switchedOff.Wire(spout, static spawner => spawner.Spawn());
        return bin.Offering(new ToggleAction { _toggle = lever });
    }

    /// <summary>So light that it can be steered, and made to hop, in mid-air.</summary>
    private static InteractableObject BuildBeachBall(string name)
    {
        // The pushes are given as acceleration and change of velocity, so they act alike whatever
        // the mass. A hop of 4 m/s rises about 0.8 m under normal gravity, before drag.
        InteractableObject ball = Ball(name, Playthings.BeachBallShape(), mass: 1f, bounce: 0.8f, drag: 0.5f, Surfaces.Rubber);
        return ball.With(new RollMovement
        {
            _moveableRigidbody = ball.Rigidbody!,
            _moveForceParameters = Push(9f, ForceKind.Acceleration),
            _jumpParameters = Push(4f, ForceKind.VelocityChange),
        });
    }

    private static InteractableObject BuildBowlingBall(string name)
    {
        InteractableObject ball = Ball(name, Playthings.BowlingBallShape(), mass: 35f, bounce: 0.1f, drag: 0.1f, Surfaces.Stone);
        // The observer listens to the bones layer alone, so rolling over the floor unpins nobody.
        // Contacts weaker than the minimum magnitude of 5 are meant to pass without effect.
        ball.SceneObject.Add(new UnpinPuppetWhenCollided
        {
            _collisionObserver = ball.SceneObject.Add(new CollisionObserver { collidingLayerMask = GameLayers.Bones }),
            _unpinParameters = new UnpinParameters { _minMagnitude = 5f, _unpin = 500f },
        });
        // Steering in the air is a sixth of that on the ground, 2 against 12, so this ball largely
        // keeps the course it left with. The sender covers all layers and has no cooldown, so
        // contacts are not held back.
        return ball.With(new PhysicalRollMovement
        {
            _moveableRigidbody = ball.Rigidbody!,
            _moveForceParameters = Push(12f, ForceKind.Acceleration),
            _moveInAirForceParameters = Push(2f, ForceKind.Acceleration),
            _jumpParameters = Push(5f, ForceKind.VelocityChange),
            _collisionSender =
                ball.SceneObject.Add(new AdvancedCollisionSender { collidingLayerMask = LayerMask.All, _useCooldown = false }),
        });
    }

    private static InteractableObject Ball(string name, Shape shape, float mass, float bounce, float drag, Surface surface)
    {
        // Used for the body and again for the middle below, which must agree.
        Shape grounded = shape.Grounded();
        // The larger bounce of the two surfaces wins, so the beach ball keeps its 0.8 even on a
        // dead floor.
        var material = new PhysicsMaterial { Bounce = bounce, BounceMix = MixRule.Maximum };
        InteractableObject ball =
            new EntityTemplate(name, grounded) { Mass = mass, Surface = surface, Solids = Solids.Ball, Material = material }.BuildOlder();
        // Damping and spin limit are set on the finished body. A limit on spin is also a limit on
        // rolling speed, so lowering it slows the balls.
        Body body = ball.Rigidbody!;
        (body.LinearDamping, body.AngularDamping, body.MaxSpin) = (drag, 0.3f, 60f);

        // Grounding leaves the origin at the foot of the ball, which circles as it rolls. The
        // centre stays steady, so the cameras follow that.
        Transform middle = ball.SceneObject.AddChild("Middle", grounded.Bounds.Center).Transform;
        return ball.With(new CustomViewPoint
        {
            FPPSetup = new ObserveSetup(ObserveMode.FPP, middle) { Blocked = true },
            TPPSetup = new ObserveSetup(ObserveMode.TPP, middle) { Offset = V(0, 0.8f, -BallViewDistance), Duration = 0.3f },
        });
    }

    private static ForceParameters Push(float force, ForceKind kind) => new() { _force = force, _forceMode = kind };
}
