/*
 * Assembles a motorbike that is run by the kit's BikeController. Build makes the root body, hangs
 * the handlebar, fork and swing arm on it, and then adds the controller that Tuning has
 * configured. AddWheel splits each wheel in two: a visible tyre on the fork or swing arm, and a
 * suspension mount on the root. The controller gets transforms of these children, so they have to
 * exist before its fields are filled.
 */
namespace Tarnwick.Data.Demos.CarKit;

using Kestrow;
using Tarnwick.Data.Demos.BikeKit;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.MotorbikeModels;

/// <summary>The car kit's own motorbike, which looks like the sports bike and is driven like a car.</summary>
internal static class KitBike
{
    private const string Name = "Racing bike";
    private const float Mass = 260f;
    private const float AngularDamping = 1.5f;
    private const float TyreForceHeight = 0.3f;
    private const float MostSteerAngle = 28f;

    /// <summary>About the axes of pitch, yaw and roll.</summary>
    private static readonly Vector3 Inertia = V(110f, 110f, 400f);

    private static readonly Vector3 SwingArmPivot = V(0, WheelRadius, -0.25f);
    private static readonly Vector3 CentreOfMass = V(0, 0.4f, 0);
    /// <summary>
    /// The two shifted centres of mass mirror each other, 0.55 ahead and behind, and lie higher
    /// than the normal one, at 0.7 against 0.4.
    /// </summary>
    private static readonly Vector3 WeightForwards = V(0, 0.7f, 0.55f);
    private static readonly Vector3 WeightBack = V(0, 0.7f, -0.55f);

    public static BikeController Build()
    {
        MotorbikeDesign design = Motorbikes.Road;
        SceneObject root = VehicleTemplate.Root(Name, Mass);
        Body body = root.Require<Body>();
        (body.Inertia, body.InertiaAxes, body.AngularDamping) = (Inertia, Quaternion.Identity, AngularDamping);
        root.AddModel("Model", design.Frame);
        Solids().AddSolidsTo(root);

        // The handlebar's own up axis is laid along the line from the front hub to the steering
        // head, so a turn about that axis steers about the line of the fork.
        SceneObject handlebar = root.AddChild("Handlebar", SteeringHead, Quaternion.FromTo(Vector3.Up, SteeringHead - FrontHub));
        SceneObject fork = handlebar.AddModel("Fork", design.Fork);
        // Cancels the offset and tilt inherited from the handlebar, because the fork is modelled
        // in the coordinates of the whole bike.
        fork.Transform.Pose = Pose.Identity;
        SceneObject swingArm = root.AddChild("Swing arm", SwingArmPivot);
        Riders.Seat(root, design.Seating with { Held = handlebar.Transform }, Riders.Racer);
        CarBuilder.AddSounds(root, Cars.MakeOf(Cars.Sports).Design.EngineSound);

        BikeController bike = root.Add(Tuning());
        bike.Wheels = [AddWheel(root, fork, FrontHub), AddWheel(root, swingArm, RearHub)];
        (bike.Handlebar, bike.FrontFork, bike.RearFork) = (handlebar.Transform, fork.Transform, swingArm.Transform);
        bike.COM = root.AddChild("COM", CentreOfMass).Transform;
        bike.FrontComPosition = root.AddChild("Weight forwards", WeightForwards).Transform;
        bike.RearComPosition = root.AddChild("Weight back", WeightBack).Transform;
        // All children of the root but the first are ignored, so the order in which children are
        // added matters. The list is taken at this moment, and a child added further down would
        // not be in it.
        root.Add(new VehicleDamageController
        {
            DamageFactor = 0.3f,
            IgnoreFindInChildsMeshesAndColliders = [.. root.Transform.Children.Skip(1)]
        });
        // Comes after the last child is added, since it sets the layer of the tree as it stands.
        root.SetLayerOfTree(Layers.PhysicalObject);
        return bike;
    }

    /// <summary>The curves of steering and roll are over the speed, in metres a second.</summary>
    private static BikeController Tuning()
    {
        // Starts from the steering of the cars and replaces three of its settings.
        SteerConfig steer = CarBuilder.Steering();
        steer.MaxSteerAngle = MostSteerAngle;
        steer.HelpDriftIntensity = 0.8f;
        // Straight lines join the points, so at 12 m/s, halfway between 8 and 16, the curve gives
        // (0.5 + 0.22) / 2 = 0.36.
        steer.SteerLimitCurve = Curve.Linear((0f, 1f), (8f, 0.5f), (16f, 0.22f), (40f, 0.1f));
        // The roll curve stays at 0 up to 5 m/s, so the bike does not lean at walking pace. At 9.5
        // m/s it is halfway to the next point and gives 14.
        return new BikeController
        {
            VehicleName = Name,
            StartEngineInAwake = true,
            Engine = new EngineConfig { MaxMotorTorque = 60f, MotorTorqueFromRpmCurve = Curve.Smooth((0f, 0.7f), (5f, 1f), (7f, 0.8f)) },
            Gearbox = new GearboxConfig { GearsRatio = [2.6f, 1.8f, 1.3f, 1f], MainRatio = 4.4f, ReversGearRatio = 2.6f },
            Steer = steer,
            Bike = new BikeConfig
            {
                SpeedRollAngle = Curve.Linear((0f, 0f), (5f, 0f), (14f, 28f), (30f, 38f)),
                RollAngualrLimit = Curve.Linear((0f, 0f), (30f, 3f)),
                CrashRollRate = 2.5f,
            },
        };
    }

    private static Wheel AddWheel(SceneObject root, SceneObject carrier, Vector3 hub)
    {
        // An exact comparison works because Build passes the FrontHub value itself. A hub that was
        // computed or adjusted would count as the rear one, which drives, takes the hand brake and
        // does not steer.
        bool isFront = hub == FrontHub;
        // The tyre hangs on the carrier and so follows the fork or swing arm, while the mount with
        // the suspension and the wheel component stays a direct child of the root.
        SceneObject tyre = carrier.AddModel("Tyre", Motorbikes.Road.Wheel);
        tyre.Transform.Position = hub;
        SceneObject mount = root.AddChild("Wheel", hub);
        // Each wheel is sprung for half of the mass, 130. The rear has more grip than the front,
        // 1.7 against 1.4.
        mount.Add(VehicleParts.Suspension(WheelRadius, travel: 0.18f, Mass / 2f, springRate: 13f, grip: isFront ? 1.4f : 1.7f))
            .ForceHeight = TyreForceHeight;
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
}
