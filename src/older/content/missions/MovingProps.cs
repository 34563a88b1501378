/*
 * Builds the moving obstacles and the shooting targets as kinematic bodies driven by components.
 * Machine makes the body, its looks and its colliders; Slide, Spin or Pendulum then prepare the
 * kind of motion, while Stand does the whole job for targets. RamHouse and Gantry give only the
 * standing scenery, so a course has to place them at the same distance as the machine that they
 * belong to.
 */
namespace Tarnwick.Data.Older;

using Game.HitReactionSystem;
using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The machines of the obstacle courses and the targets of the ranges. Distances are along the course's middle line.</summary>
internal static class MovingProps
{
    public const float RaftSize = 3.8f;
    public const float TargetHeight = 1.3f;

    private const float Mass = 200f;
    private const float Arm = 4.4f;
    /// <summary>
    /// The pivot is at 8.5. The hammer's centre hangs 4.4 below it, at 4.1, and its widest bands
    /// have a radius of 0.86, so it passes 0.24 above the deck. A longer arm lifts the pivot with
    /// it and keeps that gap.
    /// </summary>
    private const float Pivot = Lake.Deck + Arm + 1.1f;
    /// <summary>
    /// The bar's centre above the deck; with a radius of 0.14 it fills 0.28 to 0.56, low enough to
    /// be jumped.
    /// </summary>
    private const float BarHeight = 0.42f;

    /// <summary>A ferry or a lift, which rests at both ends.</summary>
    public static void Raft(SceneObject root, float distance, Vector3 travel, float seconds)
    {
        // Lowered by half its thickness, so that the top is level with the deck when the body
        // stands at deck height.
        Shape raft = Box(RaftSize, 0.5f, RaftSize).At(0, -0.25f, 0).Paint(Orange, Finishes.Planks);
        Body body = Machine(root, "Raft", V(0, Lake.Deck, distance), raft, Structures.Hoop(1.3f, 0.2f, White));
        Slide(body, travel, seconds, seconds, rest: 2f, restOut: 2f);
    }

    /// <summary>A padded block that shoots across the path from one side. It needs a <see cref="RamHouse"/>.</summary>
    public static void Ram(SceneObject root, float distance, int side, float rest)
    {
        // The side is 1 or -1. For 1 the block rests between x = 1.8 and 5.4, mostly inside its
        // house, and three metres of travel bring it to between -1.2 and 2.4, across the middle
        // line.
        Body body = Machine(root, "Ram", V(side * 3.6f, Lake.Deck + 0.85f, distance), Box(3.6f, 1.6f, 1.8f).Gloss(Red),
            Box(0.3f, 1.66f, 1.86f).Row(3, 1.1f, 0, 0).Gloss(White));
        // It strikes in 0.45 seconds and takes a full second to return. The caller's rest is the
        // pause at home, which is the time to get past.
        Slide(body, V(-side * 3f, 0, 0), there: 0.45f, back: 1f, rest, restOut: 0.3f);
    }

    public static Shape RamHouse(float distance, int side) =>
        (Structures.Block(3.2f, Lake.Deck + 2.1f, 2.4f).Paint(Navy, Finishes.Panelled)).At(side * 4.1f, 0, distance);

    /// <summary>It hangs from a <see cref="Gantry"/>, as a hammer does.</summary>
    public static void Axe(SceneObject root, float distance, float rest)
    {
        Outline blade = [.. Outline.Arc(0, -Arm + 0.9f, 1.6f, 215, 325), (0.2f, -Arm + 0.6f), (-0.2f, -Arm + 0.6f)];
        // The sweep comes from the component that does the swinging, so the starting tilt set in
        // Pendulum fits its motion; Hammer does the same.
        Body body = Pendulum(root, "Axe", distance, ExtrudeZ(blade, 0.3f).Metal(Silver), RotatingAxe.Sweep);
        body.SceneObject.Add(new RotatingAxe
        {
            _rigidbody = body,
            _rotateDuration = 0.9f,
            _rotateBackDuration = 1.4f,
            _waitBetweenRotate = rest,
            _waitAfterRotate = rest,
        });
    }

    public static void Hammer(SceneObject root, float distance, float rest)
    {
        Shape head = (Cylinder(0.8f, 2f, 20).Gloss(Purple) + Cylinder(0.86f, 0.3f, 20).Row(2, 0, 1.8f, 0).Gloss(Yellow)).AlongX();
        Body body = Pendulum(root, "Hammer", distance, head.At(0, -Arm, 0), RotatingHammer.Sweep);
        body.SceneObject.Add(new RotatingHammer { _rigidbody = body, _rotateDuration = 1.8f, _waitBetweenRotate = rest });
    }

    /// <summary>
    /// The frame stands 1.2 behind the plane of the swing, so that the head clears its posts, and
    /// the axle reaches forward from it to the pivot.
    /// </summary>
    public static Shape Gantry(float distance) =>
        (Structures.Block(0.4f, Pivot, 0.4f).At(3.2f, 0, 0).MirrorX() + Box(7f, 0.45f, 0.45f).At(0, Pivot, 0)).At(0, 0, 1.2f).Matte(White)
        .At(0, 0, distance) + Cylinder(0.3f, 1.9f).AlongZ().At(0, Pivot, distance + 0.5f).Metal(Gunmetal);

    /// <summary>A bar at shin height that goes round and round.</summary>
    public static void Sweeper(SceneObject root, float distance, float radius, float degreesASecond)
    {
        Shape bar = Cylinder(0.14f, 2 * radius, 12).AlongX().Gloss(White) + Cylinder(0.45f, 0.8f).Gloss(Navy);
        // One band for each whole metre of the bar, 5 for a radius of 2.5. They are slightly
        // thicker than the bar so that they show, and have no colliders.
        Shape bands = Cylinder(0.15f, 0.5f, 12).AlongX().Row((int)(2 * radius), 1f, 0, 0).Gloss(Red);
        Spin(Machine(root, "Sweeper", V(0, Lake.Deck + BarHeight, distance), bar, bands), degreesASecond);
    }

    /// <summary>A bridge that turns about its middle, and so meets each bank twice a round.</summary>
    public static void Turntable(SceneObject root, float distance, float length, float degreesASecond)
    {
        // The round middle is a hundredth thicker than the plank, so that their faces do not
        // coincide and flicker. The post below is trim, to be seen but not touched.
        Shape plank = (Box(2.4f, 0.4f, length) + Cylinder(2.2f, 0.41f, 24)).At(0, -0.2f, 0).Paint(Orange, Finishes.Planks);
        Shape post = Cylinder(0.6f, Lake.Deck).At(0, -Lake.Deck / 2 - 0.2f, 0).Metal(Gunmetal) + Structures.Hoop(0.9f, 0.2f, White);
        Spin(Machine(root, "Turntable", V(0, Lake.Deck, distance), plank, post), degreesASecond);
    }

    public static TargetTrap Target(SceneObject root, Vector3 foot) => Stand(root, foot, new StaticTarget());

    /// <param name="travel">How far it slides to the shooter's right.</param>
    public static TargetTrap Target(SceneObject root, Vector3 foot, float travel, float seconds) => Stand(root, foot, new MovingTarget
    {
        _targetPosition = V(-travel, 0, 0),
        _moveForwardDuration = seconds,
        _moveBackwardDuration = seconds,
        _waitBetweenMove = 0.8f,
    });

    /// <summary>
    /// Turned by 180 degrees, the target shows its rings to the shooter, who looks along +Z. Its
    /// own X axis then points to the shooter's left, which is why the sliding version negates its
    /// travel: 6 becomes -6 and moves it 6 to the right.
    /// </summary>
    private static TargetTrap Stand(SceneObject root, Vector3 foot, TargetTrap target)
    {
        Shape board = Cylinder(0.65f, 0.1f, 24).AlongZ().At(0, TargetHeight, 0).Matte(White)
                      + Structures.Block(0.14f, TargetHeight - 0.6f, 0.1f).Matte(Wood);
        Shape rings = Structures.Target(0.62f).Rotate(90, 0, 0).At(0, TargetHeight, 0.05f);

        Body body = Kinematic(root.AddChild("Target", foot, Quaternion.FromAngles(0, 180, 0)));
        Box(0.6f, 0.16f, 0.3f).Metal(Gunmetal).AddAsChild(body.SceneObject, "Hinge");
        // The board and its colliders are separate children, and the trap receives the root of
        // each, so it can move both. The hinge is outside of them and stays in place.
        target._targetRoot = (board + rings).AddAsChild(body.SceneObject, "Board").Transform;
        target._targetCollidersRoot = AddSolids(body, board, Surfaces.Wood);
        (target._rigidbody, target._hitSenders) = (body, [body.SceneObject.Add<HitSender>()]);
        // The trap is added last, when its body, roots and hit senders have been filled in.
        return body.SceneObject.Add(target);
    }

    /// <summary>
    /// The body's origin is the pivot, so turning the body swings the head around it. The rod is
    /// trim, so only the head can hit anybody. It starts half a sweep to one side, and a full sweep
    /// carries it through the vertical to the same angle opposite.
    /// </summary>
    private static Body Pendulum(SceneObject root, string name, float distance, Shape head, float sweep)
    {
        Body body = Machine(root, name, V(0, Pivot, distance), head, Rod(V(0, 0.4f, 0), V(0, -Arm + 0.3f, 0), 0.11f).Matte(Wood));
        body.Transform.LocalRotation = Quaternion.FromAngles(0, 0, -sweep / 2);
        return body;
    }

    /// <summary>
    /// The travel is an offset from the body's starting place, not a position; rest is the pause at
    /// the start and restOut the one at the far end.
    /// </summary>
    private static void Slide(Body body, Vector3 travel, float there, float back, float rest, float restOut) =>
        body.SceneObject.Add(new MovingBlock
        {
            _rigidbody = body,
            _targetPosition = travel,
            _moveForwardDuration = there,
            _moveBackwardDuration = back,
            _waitBetweenMove = rest,
            _waitBetweenMoveBack = restOut,
        });

    private static void Spin(Body body, float degreesASecond) => body.SceneObject.Add<InteractableObject>()
        .With(new SimpleKinematicRotation { _rigidbody = body, _rotateSpeed = degreesASecond }, new Indestructible());

    /// <summary>
    /// Solid is seen and also gets colliders, whereas trim is only seen. Details that nobody should
    /// bump into belong in trim.
    /// </summary>
    private static Body Machine(SceneObject root, string name, Vector3 position, Shape solid, Shape trim)
    {
        Body body = Kinematic(root.AddChild(name, position));
        (solid + trim).AddTo(body.SceneObject);
        AddSolids(body, solid, Surfaces.Plastic);
        return body;
    }

    private static Body Kinematic(SceneObject owner) => owner.Add(new Body { IsKinematic = true, Mass = Mass, Interpolates = true });

    /// <summary>
    /// The colliders go on a child with its own layer, while the surface goes on the body itself.
    /// Call it once for each body, or both would be there twice.
    /// </summary>
    private static Transform AddSolids(Body body, Shape shape, Surface surface)
    {
        SceneObject solids = body.SceneObject.AddChild("Colliders");
        solids.Layer = Layers.PhysicalObject;
        shape.AddSolidsTo(solids);
        body.SceneObject.Add(new ImpactSurface { Surface = surface });
        return solids.Transform;
    }
}
