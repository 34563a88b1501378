/*
 * Builds a drivable tower crane from a fixed mast and three separate rigid bodies. Build creates
 * the parts at their resting places, completes the entity, and then joins them in a chain: boom to
 * mast by a hinge, trolley to boom by a sliding joint, hook to trolley by a rope-like limit.
 * TowerCrane receives the bodies and the hook's joint, and CraneRigging gets the ropes and the
 * motor sound. The shapes and colliders share the same length constants, so changing one moves
 * both.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Sensors;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A tower crane: a fixed mast, and a boom, a trolley and a hook that hang from each other by joints.</summary>
internal static class CraneTemplate
{
    public const float TrolleyMiddle = 11f;

    private const float Height = 16f;
    private const float Jib = 20f;
    private const float Tail = 7f;
    /// <summary>
    /// Travel to either side of TrolleyMiddle: 11 ± 8 runs from 3 to 19, just short of the jib's
    /// end at 20.
    /// </summary>
    private const float TrolleyTravel = 8f;
    private const float Rope = 10f;
    private const float Bay = 1.6f;

    private static Shape Footing => Box(3.6f, 0.7f, 3.6f).Grounded().Matte(Concrete);

    /// <summary>
    /// The lattice is shortened by the footing's 0.7, so the mast tops out at Height.
    /// </summary>
    private static Shape Mast => Footing + Lattice(Height - 0.7f, 0.7f).At(0, 0.7f, 0)
        + Box(0.8f, 1.5f, 0.08f).At(0, 1.5f, -0.76f).Gloss(Navy) + Cylinder(1.05f, 0.4f).At(0, Height - 0.1f, 0).Metal(Gunmetal);

    /// <summary>
    /// The truss is built upright with length 27, laid along Z and pulled back by Tail, so it spans
    /// -7 to 20 with the hinge at 0. Stays run from the peak to z = 9, 17 and -6.2.
    /// </summary>
    private static Shape Boom => Lattice(Jib + Tail, 0.45f).Rotate(90, 0, 0).At(0, 0.7f, -Tail)
        + Lattice(4f, 0.45f).Taper(0.2f, 0.2f).At(0, 1.1f, 0)
        + Merge(new[] { Jib * 0.45f, Jib * 0.85f, 0.8f - Tail }.Select(z => Rod(V(0, 5f, 0), V(0, 1.15f, z), 0.035f))).Metal(Gunmetal)
        + Box(1.5f, 2f, 0.55f).At(0, -0.1f, 1.2f - Tail).Row(3, 0, 0, 0.6f).Matte(Concrete)
        + Box(1.3f, 1.7f, 1.8f).At(1.45f, -0.3f, 0.6f).Gloss(White) + Box(1.34f, 0.8f, 1.3f).At(1.45f, -0.05f, 0.88f).Gloss(Window)
        + Sphere(0.15f).At(0, 5.2f, 0).Glow(Red);

    private static Shape Trolley => Box(1.2f, 0.25f, 1.3f).Gloss(Red)
        + Cylinder(0.16f, 0.1f).AlongX().At(0.55f, 0.25f, 0.45f).MirrorX().MirrorZ().Metal(Gunmetal);

    private static Shape HookBlock => Stripes(3, Yellow, Charcoal, i => Box(0.6f, 0.2f, 0.35f).At(0, -0.1f - i * 0.2f, 0))
        + Tube(Curved([V(0, -0.55f, 0), V(0, -0.8f, 0), V(0.2f, -1f, 0), V(0, -1.22f, 0), V(-0.22f, -1f, 0)]), 0.07f, endRadius: 0.03f)
            .Metal(Steel);

    public static InteractableObject Build(string name)
    {
        // A plain box 1.5 wide replaces the lattice for collisions, which is slightly more than
        // the truss's 1.4.
        SceneObject root = new EntityTemplate(name, Mast)
        {
            IsFixed = true,
            Surface = Surfaces.Metal,
            Solids = Solids.Of(Footing + Box(1.5f, Height - 0.5f, 1.5f).Grounded()),
        }.BuildBody();
        // The collider's centre at z = 6.5 and length of 27 match the truss. Left to the collider,
        // the centre of mass would lie out along the jib, so it is set to the hinge below and the
        // boom turns in balance.
        Body boom = AddPart(root, "Boom", V(0, Height + 0.2f, 0), Boom, mass: 8000f, V(0, 0.7f, (Jib - Tail) / 2f), V(1f, 1f, Jib + Tail));
        Body trolley = AddPart(root, "Trolley", V(0, Height + 0.2f, TrolleyMiddle), Trolley, mass: 600f, default, V(1.2f, 0.25f, 1.3f));
        Body hook = AddPart(root, "Hook", V(0, Height + 0.2f - Rope, TrolleyMiddle), HookBlock, 150f, V(0, -0.6f, 0), V(0.6f, 1.2f, 0.35f));
        (boom.CenterOfMass, boom.AngularDamping, trolley.LinearDamping, hook.LinearDamping) = (Vector3.Zero, 2f, 2.5f, 1.2f);
        // Comes after the three parts, so that they are on the root when the entity is completed.
        InteractableObject entity = OlderTemplates.Complete(root);

        boom.SceneObject.Add(new Hinge { Axis = Vector3.Up, ConnectedBody = root.Require<Body>() });
        // Only Z is released, so the trolley slides along the boom and turns with it.
        trolley.SceneObject.Add(
            new AxisJoint(AxisFreedom.Locked) { MoveZ = AxisFreedom.Limited, Reach = new AxisLimit(TrolleyTravel), ConnectedBody = boom });
        // The hook's body fills two roles here. The distance starts at Rope, the same value as the
        // joint's reach, so control and joint agree from the start.
        TowerCrane crane = root.Add(new TowerCrane
        {
            boom_point_Rotation = boom,
            truck = trolley,
            hook = hook,
            hook_point_Rotation = hook,
            joint = Hang(hook, trolley),
            distance = Rope,
            speed_Boom_Rotation = 1.4f,
            speed_Truck = 18f,
            speed_Hook = 7f,
            Hook = AddGrip(root, hook),
            _exitPoint = root.AddChild("Exit", V(0, 0.1f, -2.8f)).Transform,
            FPPSetup = new ObserveSetup(ObserveMode.FPP, boom.SceneObject.AddChild("Cab", V(1.45f, 0, 0.9f)).Transform),
            TPPSetup = new ObserveSetup(ObserveMode.TPP, hook.Transform) { Offset = V(0, 1.5f, -8f), Duration = 0.5f },
        });
        // The ropes are children of the trolley, 0.2 to either side, so their upper ends travel
        // with it. The motor starts silent.
        root.Add(new CraneRigging
        {
            _crane = crane,
            _ropes = [AddRope(trolley, -0.2f), AddRope(trolley, 0.2f)],
            _motor = hook.SceneObject.AddDrone(HazardSounds.Motor, volume: 0f, reach: 90f),
        });
        root.Add(new CraneUsedAnalytics { AttractionName = "Crane", _towerCrane = crane });
        return entity.With(crane);
    }

    /// <summary>A square truss that stands on the origin.</summary>
    private static Shape Lattice(float length, float half)
    {
        // Rounds to whole bays and stretches them to fit: 27 / 1.6 gives 17 bays of about 1.59.
        // The length must round to at least one bay, or the division has nothing to divide by.
        int bays = Maths.RoundToInt(length / Bay);
        float bay = length / bays;
        Shape face = Merge(Enumerable.Range(0, bays).Select(i =>
        {
            // Flipping the side on every other bay makes each diagonal start where the last one
            // ended, giving an unbroken zigzag.
            float side = i % 2 == 0 ? half : -half;
            return Rod(V(-side, i * bay, half), V(side, (i + 1) * bay, half), 0.045f, sides: 5)
                + Rod(V(-half, (i + 1) * bay, half), V(half, (i + 1) * bay, half), 0.045f, sides: 5);
        }));
        // Each face brings one corner post, so four turned copies supply all four corners.
        return (face + Box(0.15f, length, 0.15f).At(half, length / 2f, half)).Around(4).Gloss(Yellow);
    }

    private static Body AddPart(SceneObject root, string name, Vector3 position, Shape shape, float mass, Vector3 center, Vector3 size)
    {
        SceneObject part = shape.AddAsChild(root, name, position).SceneObject;
        part.Layer = Layers.PhysicalObject;
        part.Add(new BoxCollider { Center = center, Size = size });
        // The part is a child of the root but has a body of its own, so the joints hold it in
        // place and not the hierarchy.
        return part.Add(new Body { Mass = mass, Interpolates = true });
    }

    /// <summary>
    /// Limiting all three axes by one reach lets the hook move freely within 10 of the trolley, as
    /// on a rope, while its rotation stays locked. The anchor is fixed at the trolley's origin; one
    /// found automatically would lie at the hook's starting place, 10 lower.
    /// </summary>
    private static AxisJoint Hang(Body hook, Body trolley) => hook.SceneObject.Add(new AxisJoint(AxisFreedom.Locked)
    {
        MoveX = AxisFreedom.Limited,
        MoveY = AxisFreedom.Limited,
        MoveZ = AxisFreedom.Limited,
        Reach = new AxisLimit(Rope),
        FindsConnectedAnchor = false,
        ConnectedAnchor = Vector3.Zero,
        ConnectedBody = trolley,
    });

    private static Hook AddGrip(SceneObject root, Body hook)
    {
        // A sphere of 1.2 centred 1.2 below the hook reaches from its origin down to 2.4. The
        // crane's root is ignored so that it cannot pick up its own parts.
        AreaSensor sensor = OlderHazards.AddSensor(hook.SceneObject, Vector3.Down * 1.2f, radius: 1.2f);
        sensor.Ignored = [root.Transform];
        return hook.SceneObject.Add(new Hook
        {
            _interactableObjectCollector = sensor.SceneObject.Add(new InteractableObjectCollector { _itemSensor = sensor }),
            _selfRigidbody = hook,
            _configurableJointParameters = new ConfigurableJointParameters(),
        });
    }

    private static LineVisual AddRope(Body trolley, float x) =>
        trolley.SceneObject.AddChild("Rope", V(x, 0, 0)).Add(new LineVisual { Width = 0.05f, StartColor = Charcoal, EndColor = Charcoal });
}
