/*
 * Assembles drivable vehicles in code: cars, team racers, a pickup with a tow ball, a trailer and
 * a motorbike. Cars go through CarBuilder, while the trailer and bike are put together here from a
 * root object, models, colliders, wheels and a controller. Wheels are split into a mount on the
 * root, which carries the suspension, and a visible tyre linked through WheelView. The tow ball
 * and trailer share one hitch height and one hitch layer. Layers are set last, because they are
 * applied to the whole tree.
 */
namespace Tarnwick.Data.Demos.CarKit;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Kestrow;
using Tarnwick.Data.Demos.BikeKit;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>The vehicles of the car kit's own scenes, each standing over the origin.</summary>
internal static class KitVehicles
{
    /// <summary>
    /// Ties both halves of the hitch together: the tractor's connector mask looks for this layer
    /// and the trailer's trigger is put on it.
    /// </summary>
    private const int HitchLayer = Layers.NoRay;
    /// <summary>
    /// Used for the tow ball and for the trailer's coupling, so that the two meet at the same
    /// level.
    /// </summary>
    private const float HitchHeight = 0.5f;
    private const float TrailerMass = 380f;
    private const float TrailerWheelRadius = 0.3f;
    private const float BikeMass = 260f;

    /// <summary>
    /// Keeps one car body for each paint colour, so racers of the same team share it. Entries stay
    /// for the life of the program.
    /// </summary>
    private static readonly Dictionary<Color, CarBody> RacerBodies = [];
    private static readonly Vector3 Coupling = V(0, HitchHeight, 2.6f);

    /// <summary>
    /// Each vehicle is passed as a function for Template.Build to call, the three cars first and
    /// the bike last.
    /// </summary>
    public static List<VehicleController> Templates() =>
        [.. new[] { Cars.Sports, Cars.Hatchback, Cars.Taxi }.Select(make => Template.Build(() => Car(make))), Template.Build(Bike)];

    public static CarController Car(VehicleEntity make)
    {
        (CarDesign design, CarBody body) = Cars.MakeOf(make);
        return new CarBuilder(design, body).BuildForKit();
    }

    /// <summary>The sports car in a team's colour.</summary>
    public static CarController Racer(string name, Color paint)
    {
        // The with expression makes a copy, so the sports car's own design keeps its name and
        // colours.
        CarDesign design = Cars.MakeOf(Cars.Sports).Design with { Name = name, Paint = paint, Bumpers = paint.Darker(0.1f) };
        // The body is built from the first design seen in this paint and reused for later ones,
        // but the builder still gets the new design. Anything that should differ between two
        // racers of one colour must therefore not depend on the body.
        if (!RacerBodies.TryGetValue(paint, out CarBody? body))
            RacerBodies[paint] = body = new CarBody(design);

        return new CarBuilder(design, body).BuildForKit();
    }

    public static CarController Tractor()
    {
        CarController pickup = Car(Cars.Pickup);
        SceneObject ball = pickup.SceneObject.AddModel("Tow ball", () =>
            (Sphere(0.045f) + Tube([V(0, 0, 0), V(0, -0.07f, 0.05f), V(0, 0.04f, 0.4f)], 0.03f)).Metal(Steel));
        // Puts the ball 0.35 behind the tail. Its bar runs 0.4 forwards, so it ends 0.05 inside
        // the bodywork and looks attached.
        ball.Transform.LocalPosition = V(0, HitchHeight, Cars.MakeOf(Cars.Pickup).Design.Shape.Tail - 0.35f);
        (pickup.TrailerConnectorPosition, pickup.TrailerConnectorMask) = (ball.Transform, LayerMask.Of(HitchLayer));
        return pickup;
    }

    public static TrailerController Trailer()
    {
        SceneObject root = VehicleTemplate.Root("Trailer", TrailerMass);
        root.AddModel("Model", TrailerShape);
        (Box(1.5f, 0.5f, 2.6f).At(0, 0.75f, 0) + Box(1.1f, 0.5f, 1.7f).At(0, 1.2f, 0)).AddSolidsTo(root);
        // The support leg is an object of its own because the controller moves it between a
        // lowered and a raised position.
        SceneObject leg = root.AddModel(
            "Leg", () => (Cylinder(0.025f, 0.7f).At(0, 0.35f, 0) + Cylinder(0.08f, 0.02f).At(0, 0.01f, 0)).Metal(Silver));
        leg.Add(new BoxCollider { Center = Vector3.Up * 0.3f, Size = V(0.14f, 0.6f, 0.14f) });
        // Sets the position and keeps it as the lowered one; the raised position is 0.32 above it.
        Vector3 foot = leg.Transform.LocalPosition = V(0, 0, 1.8f);
        // A side of -1 is the left and 1 the right, which decides both the lamp's position and
        // which turn signal it becomes.
        foreach (float side in new[] { -1f, 1f })
        {
            AddTrailerLamp(root, CarLightType.Brake, side * 0.5f, Red);
            AddTrailerLamp(root, side < 0f ? CarLightType.TurnLeft : CarLightType.TurnRight, side * 0.66f, Orange);
        }

        // The initialiser runs before the outer Add, so the wheels, centre of mass, coupling and
        // lighting are already on the root when the controller joins it.
        TrailerController trailer = root.Add(new TrailerController
        {
            VehicleName = root.Name,
            Wheels = [AddTrailerWheel(root, -1f), AddTrailerWheel(root, 1f)],
            COM = root.AddChild("COM", V(0, 0.5f, 0.1f)).Transform,
            TrailerConnectorPosition = root.AddChild("Coupling", Coupling).Transform,
            TrailerSupportObject = leg,
            DisconnectedSupportPosition = foot,
            ConnectedSupportPosition = foot + Vector3.Up * 0.32f,
            CarLighting = root.Add<CarLighting>(),
        });
        // Must come before the hitch trigger gets its own layer, or this pass over the tree would
        // overwrite it and the tractor's mask would no longer match.
        root.SetLayerOfTree(Layers.PhysicalObject);
        trailer.TrailerConnectorPosition.SceneObject.Add(new SphereCollider { Radius = 1.2f, IsTrigger = true }).SceneObject.Layer =
            HitchLayer;
        return trailer;
    }

    public static BikeController Bike()
    {
        MotorbikeDesign design = Motorbikes.Road;
        SceneObject root = VehicleTemplate.Root("Racing bike", BikeMass);
        Body body = root.Require<Body>();
        (body.Inertia, body.InertiaAxes, body.AngularDamping) = (V(110f, 110f, 400f), Quaternion.Identity, 1.5f);
        root.AddModel("Model", design.Frame);
        Solids().AddSolidsTo(root);

        // The handlebar's up axis is laid along the line from the front hub to the steering head,
        // so a turn about that axis steers round the slanted fork.
        SceneObject handlebar = root.AddChild("Handlebar", SteeringHead, Quaternion.FromTo(Vector3.Up, SteeringHead - FrontHub));
        SceneObject fork = handlebar.AddModel("Fork", design.Fork);
        // Clears the offset and tilt that come from the handlebar, since the fork is modelled in
        // the bike's own space.
        fork.Transform.Pose = Pose.Identity;
        SceneObject swingArm = root.AddChild("Swing arm", V(0, WheelRadius, -0.25f));
        // The rider's Held is the handlebar's transform, so the grip is tied to the part that
        // steers.
        Riders.Seat(root, design.Seating with { Held = handlebar.Transform }, Riders.Racer);
        CarBuilder.AddSounds(root, Cars.MakeOf(Cars.Sports).Design.EngineSound);

        BikeController bike = root.Add(BikeTuning());
        bike.Wheels = [AddBikeWheel(root, fork, FrontHub), AddBikeWheel(root, swingArm, RearHub)];
        (bike.Handlebar, bike.FrontFork, bike.RearFork) = (handlebar.Transform, fork.Transform, swingArm.Transform);
        bike.COM = root.AddChild("COM", V(0, 0.4f, 0)).Transform;
        bike.FrontComPosition = root.AddChild("Weight forwards", V(0, 0.6f, 0.45f)).Transform;
        bike.RearComPosition = root.AddChild("Weight back", V(0, 0.7f, -0.55f)).Transform;
        // The ignore list is a snapshot of the root's children, leaving out the first. It has to
        // be taken once the children are in place, and the frame must remain the first child added
        // if it is to stay open to damage.
        root.Add(new VehicleDamageController
        {
            DamageFactor = 0.3f,
            IgnoreFindInChildsMeshesAndColliders = [.. root.Transform.Children.Skip(1)]
        });
        root.SetLayerOfTree(Layers.PhysicalObject);
        return bike;
    }

    private static BikeController BikeTuning()
    {
        // Begins with the settings used for cars and replaces those that differ for the bike.
        SteerConfig steer = CarBuilder.Steering();
        (steer.MaxSteerAngle, steer.HelpDriftIntensity) = (28f, 0.8f);
        // The limit falls quickly at first and then levels off: 1 at 0, 0.5 at 8, 0.36 at 12 and
        // 0.1 at 40.
        steer.SteerLimitCurve = Curve.Linear((0f, 1f), (8f, 0.5f), (16f, 0.22f), (40f, 0.1f));
        return new BikeController
        {
            VehicleName = "Racing bike",
            StartEngineInAwake = true,
            Engine = new EngineConfig { MaxMotorTorque = 60f, MotorTorqueFromRpmCurve = Curve.Smooth((0f, 0.7f), (5f, 1f), (7f, 0.8f)) },
            Gearbox = new GearboxConfig { GearsRatio = [2.6f, 1.8f, 1.3f, 1f], MainRatio = 4.4f, ReversGearRatio = 2.6f },
            Steer = steer,
            Bike = new BikeConfig
            {
                SpeedRollAngle = Curve.Linear((0f, 0f), (5f, 0f), (14f, 28f), (30f, 38f)),
                RollAngualrLimit = Curve.Linear((0f, 0f), (30f, 3f)),
            },
        };
    }

    /// <summary>
    /// The tyre hangs from the fork or swing arm so that it follows that part, while the suspension
    /// mount stays on the root. Each wheel is sprung for half the bike's mass.
    /// </summary>
    private static Wheel AddBikeWheel(SceneObject root, SceneObject carrier, Vector3 hub)
    {
        // The front wheel is recognised by its position, so callers must pass FrontHub itself; any
        // other hub gets the rear set-up, with drive and handbrake but no steering.
        bool isFront = hub == FrontHub;
        SceneObject tyre = carrier.AddModel("Tyre", Motorbikes.Road.Wheel);
        // Position is used because the hub is given in the bike's space, not relative to the
        // carrier, which has an offset of its own.
        tyre.Transform.Position = hub;
        SceneObject mount = root.AddChild("Wheel", hub);
        mount.Add(VehicleParts.Suspension(WheelRadius, travel: 0.18f, BikeMass / 2f, springRate: 13f, grip: isFront ? 1.4f : 1.7f))
            .ForceHeight = 0.3f;
        return mount.Add(new BikeWheel
        {
            WheelView = tyre.Transform,
            SteerPercent = isFront ? 1f : 0f,
            DriveWheel = !isFront,
            HandBrakeWheel = !isFront,
            MaxBrakeTorque = isFront ? 600f : 300f,
            BrakeSpeed = 6f,
        });
    }

    private static Wheel AddTrailerWheel(SceneObject root, float side)
    {
        SceneObject mount = root.AddChild("Wheel", V(side * 0.88f, TrailerWheelRadius, -0.2f));
        mount.Add(VehicleParts.Suspension(TrailerWheelRadius, travel: 0.16f, TrailerMass / 2f, springRate: 12f, grip: 1.3f)).ForceHeight =
            0.3f;
        // The tyre, rim and nuts are modelled lying flat and turned together by AlongX, so that
        // the axle points sideways.
        SceneObject tyre = mount.AddModel("Tyre", () =>
            (Torus(0.21f, 0.09f).Matte(Rubber) + Cylinder(0.16f, 0.14f).Metal(Silver)
                + Cylinder(0.015f, 0.16f).At(0.08f, 0, 0).Around(4).Matte(Black))
            .AlongX());
        return mount.Add(new Wheel { WheelView = tyre.Transform, MaxBrakeTorque = 500f });
    }

    /// <summary>
    /// The lamp's place is built into its shape, while its object stays at the root's origin. It
    /// starts with the unlit material and is given the glowing one for when it is switched on.
    /// </summary>
    private static void AddTrailerLamp(SceneObject root, CarLightType type, float x, Color color)
    {
        SceneObject lamp = root.AddModel($"Lamp {x}", () => Box(0.14f, 0.1f, 0.05f).At(x, 0.6f, -1.32f).Gloss(color));
        lamp.Require<MeshVisual>().Material = CarGlass.UnlitLamp;
        lamp.Add(new LightObject { CarLightType = type, OnLightMaterial = Finishes.Glow });
    }

    /// <summary>
    /// The drawbar beams stop 0.3 short of the coupling, and the box covers their ends and reaches
    /// just past it. The mudguards repeat the x and z used in AddTrailerWheel, so move them with
    /// the wheels. Row stacks four tyres and MirrorZ adds a second stack, eight in total.
    /// </summary>
    private static Shape TrailerShape() =>
        Box(1.5f, 0.08f, 2.6f).At(0, 0.54f, 0).Paint(Wood, Finishes.Planks)
        + (Box(0.05f, 0.42f, 2.6f).At(0.73f, 0.76f, 0).MirrorX() + Box(1.5f, 0.42f, 0.05f).At(0, 0.76f, 1.28f).MirrorZ()).Gloss(Green)
        + Mudguard(0.37f, 10, 170).Scale(1.7f, 1, 1).At(0.88f, TrailerWheelRadius, -0.2f).MirrorX().Metal(Silver)
        + (Beam(V(0.55f, 0.48f, 1f), Coupling - V(0, 0, 0.3f), 0.06f, 0.06f).MirrorX()
        + Box(0.1f, 0.08f, 0.45f).At(Coupling - V(0, 0, 0.15f)))
        .Metal(Gunmetal)
        + Torus(0.27f, 0.11f).Row(4, 0, 0.22f, 0).At(0, 1.02f, 0.5f).MirrorZ().Matte(Rubber);
}
