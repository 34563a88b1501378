/*
 * Defines the frame and trim parts of a craft, and its seat, as catalogue entries, each with a
 * delegate that builds the scene object. A part grows in steps: Root makes the body, model and
 * colliders, Plain adds the interactable component, and WithSnapPoints marks where others can be
 * mounted. Frame parts take those points from PartShapes.Faces; trim stops after Plain and gets
 * none. The seat goes the same way with a Chair in place of the plain component, plus cameras and
 * a posed figure.
 */
namespace Tarnwick.Data.Crafts;

using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using CodeBase.UI.Crafts;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Posing;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;
using Tarnwick.Toolkit.Paths;
using static Tarnwick.Data.Crafts.PartShapes;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The parts that make a craft's frame, and its seat.</summary>
public static class CraftParts
{
    // Neighbours that are not welded to each other must not rub.
    private const float Clearance = 0.02f;
    /// <summary>
    /// Height of the hips above the figure's origin; AddFigure drops the origin by this much to
    /// bring the hips to the seat.
    /// </summary>
    private const float StandingHipHeight = 0.92f;

    /// <summary>A nose that slides under a car must come out again.</summary>
    private static readonly PhysicsMaterial Polish = new() { Friction = 0.1f, FrictionMix = MixRule.Multiply };

    /// <summary>
    /// The driver setup, the cockpit camera and the test figure all read this one value, so a
    /// change here moves them together.
    /// </summary>
    private static readonly Seating Driving =
        new(V(0f, 0.68f, -0.36f), V(0.17f, 1f, 0.06f), V(0.14f, 0.62f, 0.38f), V(-2.25f, 0f, 0f)) { Recline = 8f };

    public static ResourceEntity Block { get; } = Prop(
        UIVehicleBuildingQuickSpawnPanel.DefaultIds[0], "Block", "Takes a part on each side.", () =>
            Frame("Block", PartShapes.Block, 1, 1, 1));

    public static ResourceEntity Crossbar { get; } = Prop(
        UIVehicleBuildingQuickSpawnPanel.DefaultIds[1], "Crossbar", "Three blocks wide: an axle.", () =>
            Frame("Crossbar", PartShapes.Crossbar, 3, 1, 1));

    public static ResourceEntity Strut { get; } = Prop(
        "c41f7a9e0b3d4e6285a7d19c3f60b8e2", "Strut", "Reaches three blocks out.", () => Frame("Strut", PartShapes.Strut, 1, 3, 1));

    public static ResourceEntity Plate { get; } = Prop("0e8b5d27f6a94c13b9d2e74a81c5f036", "Plate", "A deck to build on.", BuildPlate);

    public static ResourceEntity Slope { get; } =
        Trim("7ab3e915c2d84f60a1e6b0d94c7f2358", "Slope", "Takes the edge off.", () => PartShapes.Slope);

    public static ResourceEntity Nose { get; } =
        Trim("d95c20e8a7b14d3f86f4c1a5e90b7d62", "Nose", "Goes on the front.", () => PartShapes.Nose);

    public static ResourceEntity Spoiler { get; } =
        Trim("36f1a8c4d0e2479bb5c83e7d2a19f604", "Spoiler", "Looks fast.", () => PartShapes.Spoiler);

    public static ResourceEntity Headlamp { get; } =
        Trim("b7042d6f9c1e4a85930a6f2be4d8c571", "Headlamp", "Shows which end is the front.", () => PartShapes.Headlamp);

    /// <summary>Every craft has exactly one, so no catalogue offers it.</summary>
    public static ResourceEntity Seat { get; } = Catalogue.Entry(
        new ResourceEntity
        {
            ID = "58e9c3b1f47a4026ad1d8b60c2e5f793",
            Name = "Driver's seat",
            Description = "Drives whatever is built onto it.",
            Excluded = true,
        },
        BuildSeat);

    /// <summary>
    /// The seat belongs here although it is Excluded, because CraftPlan starts each plan with it
    /// and loads its prefab by address like any other part's.
    /// </summary>
    public static IEnumerable<ResourceEntity> All => [Block, Crossbar, Strut, Plate, Slope, Nose, Spoiler, Headlamp, Seat];

    /// <summary>A part's root: one body, which stands still until the craft is let loose.</summary>
    internal static SceneObject Root(string name, Shape shape, params IEnumerable<Collider> colliders)
    {
        var root = new SceneObject(name) { Tag = SceneHandler.CraftPartTag };
        root.Add(new Body { Mass = Jel.WeldedMass, IsKinematic = true, Interpolates = true });
        root.Add(new ContactImpacts { Surface = Surfaces.Metal });
        root.Add<RunsPeopleOver>();
        root.Add<RouteObstacle>();
        shape.AddAsChild(root, EntityTemplate.ModelName).AddBlobShadow();
        foreach (Collider collider in colliders)
            root.AddChild("Solid").Add(collider);

        // Comes after the model and colliders are attached, since it sets the layer of the tree as
        // it stands at that moment.
        root.SetLayerOfTree(Layers.PhysicalObject);
        return root;
    }

    /// <summary>A box of that size, standing on the mounting face.</summary>
    internal static BoxCollider Solid(float width, float height, float length) =>
        new() { Center = Vector3.Up * height / 2f, Size = V(width, height, length) - new Vector3(Clearance) };

    /// <summary>
    /// Hangs one empty child per face under the part, turned so that its Y axis runs along the
    /// face's normal. Parts stand on their own Y, so one that takes over a point's rotation faces
    /// outwards.
    /// </summary>
    internal static SceneObject WithSnapPoints(InteractableObject part, params IEnumerable<(Vector3 Point, Vector3 Normal)> faces)
    {
        SceneObject holder = part.SceneObject.AddChild("Snap points");
        part.PointConnectable = new PointConnectable
        {
            Points = [.. faces.Select(face => holder.AddChild("Point", face.Point, ModuleAlignment.Onto(Axis.Y, face.Normal)).Transform)],
        };
        return part.SceneObject;
    }

    private static ResourceEntity Prop(string id, string name, string description, Func<SceneObject> build) => Catalogue.Entry(
        new ResourceEntity { ID = id, Name = name, Description = description, ResourceTags = [ResourceTag.VehicleCraftProp] }, build);

    /// <summary>
    /// The collider is the bounding box of the model less the clearance, so it also covers empty
    /// corners: the nose has a body 0.5 wide, but its wing stretches the box to about 1.35. The
    /// shape is made once per build and used for both bounds and looks.
    /// </summary>
    private static ResourceEntity Trim(string id, string name, string description, Func<Shape> model) => Prop(id, name, description, () =>
    {
        Shape shape = model();
        var solid = new BoxCollider { Center = shape.Bounds.Center, Size = shape.Bounds.Size - new Vector3(Clearance), Material = Polish };
        return Plain(name, shape, solid).SceneObject;
    });

    private static InteractableObject Plain(string name, Shape shape, Collider solid) =>
        EntityTemplate.Complete(Root(name, shape, solid).Add<InteractableObject>());

    /// <summary>
    /// Sizes are in cells: a crossbar of 3, 1, 1 gets a box of 1.5 by 0.5 by 0.5 less the
    /// clearance, and 14 snap points, as the four faces where its cells touch are left out.
    /// </summary>
    private static SceneObject Frame(string name, Shape shape, int wide, int high, int deep) =>
        WithSnapPoints(Plain(name, shape, Solid(wide * Cell, high * Cell, deep * Cell)), Faces(wide, high, deep));

    /// <summary>
    /// Faces counts whole cells, so its upper points lie at 0.5; they are lowered to the plate's
    /// real top at 0.125, while the lower ones stay at 0. The rim faces are dropped, which leaves 9
    /// points above and 9 below.
    /// </summary>
    private static SceneObject BuildPlate() => WithSnapPoints(
        Plain("Plate", PartShapes.Plate, Solid(3f * Cell, PlateThickness, 3f * Cell)),
        Faces(3, 1, 3).Where(face => face.Normal.Y != 0f).Select(
            face => (face.Point with { Y = MathF.Min(face.Point.Y, PlateThickness) }, face.Normal)));

    private static SceneObject BuildSeat()
    {
        var backrest = new BoxCollider { Center = V(0f, 1f, -0.64f), Size = V(0.46f, 1f, 0.18f) };
        SceneObject root = Root("Driver's seat", PartShapes.Seat, Solid(Cell, Cell, 3f * Cell), backrest);
        Chair chair = VehicleTemplate.Complete(root, new Chair
        {
            _selfRigidbody = root.Require<Body>(),
            _collisionObserver = root.Add(new CollisionObserver { collidingLayerMask = GameLayers.Placement, _useCooldown = false }),
            _characterKnockOutConfig = new BikeCharacterKnockOutConfig { ImpulseThreshold = 9f, ImpulseAngleThreshold = 50f },
            _driverSetup = Driving.AddTo(root),
            TPVCamera = VehicleTemplate.ChaseCamera(root, height: 1.1f, distance: 6.5f, pitch: 16f),
            FPVCamera = VehicleTemplate.CockpitCamera(root, Driving.Eye),
        });
        chair._characterModel = AddFigure(root);
        // The top is kept for the driver: of the 14 outer faces of the three cells, 11 remain.
        return WithSnapPoints(chair, Faces(1, 1, 3).Where(face => face.Normal != Vector3.Up));
    }

    /// <summary>The test driver: a mannequin, fixed in the pose of one who drives.</summary>
    private static Transform AddFigure(SceneObject seat)
    {
        // The pose is measured from the figure's own origin, below the hips, so the wrist is made
        // relative to it before the hands are placed.
        Vector3 origin = Driving.Hips + Vector3.Down * StandingHipHeight;
        Vector3 wrist = Driving.Wrist - origin;
        var pose = new SolvedPose(Posture.Rest.Legs(forward: 108, outward: 7, knee: 48).Hands(wrist.X, wrist.Y, wrist.Z).Grip(0.8f));

        SceneObject figure = seat.AddChild("Test driver", origin);
        Transform[] bones = PersonSkeleton.Build(figure);
        for (int i = 0; i < bones.Length; i++)
            bones[i].SetLocalPose(pose.Positions[i], pose.Rotations[i]);

        Mannequin.Plain.Body.AddTo(figure.AddChild(Mannequin.BodyName), bones);
        figure.SetActive(false);
        return figure.Transform;
    }
}
