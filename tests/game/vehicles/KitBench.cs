/*
 * Builds a small physics scene in which car kit vehicles can be driven by code. Creating the bench
 * starts an engine and lays the floor; Add then assembles a vehicle as a template, spawns it and
 * lets it settle. Cars made this way share the one Pedals object, so setting it steers every car
 * on the bench.
 */
namespace Tarnwick.Tests.Vehicles;

using Kestrow;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;

/// <summary>An engine with a floor, and bare vehicles of the car kit to put on it.</summary>
internal sealed class KitBench : IDisposable
{
    public KitBench()
    {
        // Property initializers run before this body, so the engine is already running when
        // content is registered and the floor is made.
        VehiclesContent.Register();
        Floor = new SceneObject("Floor");
        // The box is 1 high and centred 0.5 down, which puts its top at y = 0.
        Floor.Add(new BoxCollider { Center = Vector3.Down * 0.5f, Size = new Vector3(600f, 1f, 600f) });
    }

    public TestEngine Engine { get; } = TestEngine.Start();

    public SceneObject Floor { get; }

    public Pedals Pedals { get; } = new();

    /// <summary>
    /// Flat curves and fixed ratios take the dependence on engine speed and velocity out of the
    /// results. Call it before Add, which builds the template from the same object.
    /// </summary>
    public static T Tuned<T>(T car) where T : CarController
    {
        car.Engine.MotorTorqueFromRpmCurve = Curve.Constant(1f);
        car.Gearbox = new GearboxConfig { GearsRatio = [3f, 2f], MainRatio = 3f, ReversGearRatio = 3f };
        car.Steer.SteerLimitCurve = Curve.Constant(1f);
        car.Steer.SteerChangeSpeedToVelocity = car.Steer.SteerChangeSpeedFromVelocity = Curve.Constant(100f);
        return car;
    }

    /// <summary>A box of 1 by 0.5 by 2 m, on four wheels or on two.</summary>
    public T Add<T>(T vehicle, float z = 0f, float track = 0.8f, Action<SceneObject>? dress = null) where T : VehicleController
    {
        T template = Template.Build(() =>
        {
            var root = new SceneObject(typeof(T).Name);
            root.Add(new Body { Mass = 600f });
            root.Add(new BoxCollider { Size = new Vector3(1f, 0.5f, 2f) });
            Shapes.Box(1f, 0.5f, 2f).Subdivide(0.2f).AddAsChild(root, "Model");
            // A track of 0 gives one wheel per axle on the centre line, hence two wheels in all.
            float[] sides = track > 0f ? [-track, track] : [0f];
            // Wheels and COM are filled in before the vehicle joins the root, and dress runs last
            // so that it can find the finished vehicle.
            vehicle.Wheels = [.. new[] { 1f, -1f }.SelectMany(axle => sides.Select(side => AddWheel(root, side, axle)))];
            vehicle.COM = root.AddChild("COM").Transform;
            root.Add(vehicle);
            dress?.Invoke(root);
            return vehicle;
        });
        T made = template.Instantiate(new Vector3(0f, 0.5f, z), Quaternion.Identity);
        (made as CarController)?.CarControl = Pedals;
        // The vehicle starts at y = 0.5 with wheels of radius 0.35, so it needs a moment to come
        // to rest on the floor.
        Engine.Run(0.3f);
        return made;
    }

    public void Dispose() => Engine.Dispose();

    private static Wheel AddWheel(SceneObject root, float x, float z)
    {
        SceneObject mount = root.AddChild("Wheel", new Vector3(x, 0f, z));
        mount.Add(new WheelCollider { Radius = 0.35f });
        return mount.Add(new Wheel
        {
            WheelView = mount.AddChild("View").Transform,
            DriveWheel = z < 0f,
            SteerPercent = z > 0f ? 1f : 0f,
            MaxBrakeTorque = 2000f,
        });
    }
}

/// <summary>Controls that a test sets.</summary>
internal sealed class Pedals : ICarControl
{
    public float Acceleration { get; set; }

    public float BrakeReverse { get; set; }

    public float Horizontal { get; set; }

    public float Pitch { get; set; }

    public bool HandBrake { get; set; }

    public bool Boost { get; set; }
}
