/*
 * Checks that a model of plainly named nodes can be turned into a working car. BlankCar builds the
 * raw object: a body, a controller, named boxes under "Model", empty roots for each kind of part,
 * and the templates that setup copies. One test runs SetupVehicle inside Template.Build,
 * instantiates the result and drives the engine, so the setup has to survive copying. The other
 * calls the seat-fitting steps by hand and checks inside the build callback.
 */
namespace Tarnwick.Tests.Vehicles;

using Core.Systems.InteractableSystem;
using Game.InteractiveSystem;
using Kestrow;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class CarSetupTests
{
    /// <summary>
    /// Shared by BlankCar and the tests so that Assert.Same can recognise it by reference after
    /// materials are swapped.
    /// </summary>
    private static readonly Material Primary = new();

    /// <summary>
    /// Setup has little but these names and places to go by. Negative X is the left side, and the
    /// wheels sit at 0.3, the tyre's radius, so they rest on the ground.
    /// </summary>
    private static readonly (string Name, float X, float Y, float Z)[] Nodes =
    [
        ("chassis", 0, 0.7f, 0), ("windscreen", 0, 1.4f, 1), ("door_dside", -1, 0.8f, 0), ("bonnet", 0, 1, 1.7f), ("boot", 0, 1, -1.7f),
        ("bumper_front", 0, 0.6f, 2), ("wing_left", -1, 1, 1.5f), ("steeringwheel", 0, 1.2f, 0.5f),
        ("wheel_lf", -0.8f, 0.3f, 1), ("wheel_rf", 0.8f, 0.3f, 1), ("wheel_lr", -0.8f, 0.3f, -1), ("wheel_rr", 0.8f, 0.3f, -1),
        ("headlight", 0.6f, 0.8f, 2), ("brakelight", 0.6f, 0.8f, -2), ("taillight", -0.6f, 0.8f, -2), ("indicator", -0.6f, 0.8f, 2),
    ];

    [Fact]
    public void AnImportedModelBecomesACarThatStandsOnItsWheels()
    {
        using var bench = new KitBench();
        Car template = Template.Build(() =>
        {
            Car blank = BlankCar();
            blank.SetupVehicle();
            return blank;
        });
        Car car = template.Instantiate();
        bench.Engine.Run(1f);

        Wheel[] wheels = car.Require<CarController>().Wheels;
        // Front wheels come first, and left ones have their visual mirrored by an X scale of -1.
        // The steering value of 1 shows that the front pair was made from the _wheelRear template,
        // so don't swap the two by name.
        Assert.Equal([(1f, -1f), (1f, 1f), (0f, -1f), (0f, 1f)],
            wheels.Select(wheel => (wheel.SteerPercent, wheel.WheelView.Children[0].LocalScale.X)));
        Assert.All(wheels, wheel => Assert.True(wheel.IsGrounded && MathF.Abs(wheel.Radius - 0.3f) < 0.01f));
        Assert.Equal([60f, 300f, 300f], car.GetAllInChildren<PhysicalDoor>().Select(door => door._openAngles.Y));
        // Just one node is called a bumper; the second PhysicalBumper comes from the wing.
        Assert.Equal(2, car.GetAllInChildren<PhysicalBumper>().Count);
        Assert.Equal(
            [CarLightType.Brake, CarLightType.Reverse, CarLightType.Main, CarLightType.TurnLeft],
            car.GetAllInChildren<LightObject>().Select(light => light.CarLightType));
        Assert.Same(Primary, car.Transform.Find("Model/chassis")!.Require<MeshVisual>().Material);
        // The steering wheel has moved from the model to its own root, with its ".col" twin now
        // nested below it as a collider.
        Assert.NotNull(car.Transform.Find("SteerWheel/steeringwheel/steeringwheel.col")!.Get<MeshCollider>());

        DamageableGlass window = car.GetInChildren<DamageableGlass>()!;
        // The pane must hold for three hits and break on the fourth, although four hits of 0.1 add
        // up to 0.4 against a configured Health of 10.
        for (int hit = 1; hit <= 4; hit++)
        {
            window.GetInChildren<DamageSender>()!.TakeDamage(new Damage(0.1f));
            Assert.Equal(hit == 4, window.IsShattered);
        }

        // Restoring must both show the pane again and give back the material it had before the
        // damage stages.
        car.RestoreAllWindows();
        Assert.True(window.Require<MeshVisual>() is { IsEnabled: true } glass && glass.Material == Primary);
    }

    [Fact]
    public void AnImportedSeatIsFoundByItsBonesAndFittedToTheWheel()
    {
        using var bench = new KitBench();
        Template.Build(() =>
        {
            Car car = BlankCar();
            // Set on the seat beforehand, this exit must win over the "exitPoint" bone that is
            // also present.
            Transform ownExit = car.SceneObject.AddChild("Own exit").Transform;
            Transform eyes = car.SceneObject.AddChild("FPVCameraTarget").Transform;
            SceneObject armature = car.SceneObject.AddChild("Armature", Vector3.Up);
            // The bones are added without offsets, so the left and right positions checked below
            // have to come from the fitting.
            foreach (string bone in new[] { "pelvisIK", "leftLegIK", "rightLegIK", "leftHandIK", "rightHandIK", "exitPoint" })
                armature.AddChild(bone);

            // Order matters: the bones are found first, the seat takes its limb roots from them,
            // and then those roots are positioned.
            armature.Add<SkeletonData>().FindBones();
            DriverSetup seat = car._driverSetup = new DriverSetup { ExitPoint = ownExit };
            car.FixDriverSetup();
            car.FixIKPositions();

            Assert.Same(ownExit, seat.ExitPoint);
            Transform[] limbs = [seat.LeftHandIKRoot!, seat.RightHandIKRoot!, seat.LeftLegIKRoot!, seat.RightLegIKRoot!];
            // Each string packs parent, name and side: hands must hang from the steering wheel,
            // legs from the pelvis, with the left ones at negative X.
            Assert.Equal(
                ["SteerWheel/leftHandIK -1", "SteerWheel/rightHandIK 1", "pelvisIK/leftLegIK -1", "pelvisIK/rightLegIK 1"],
                limbs.Select(limb => $"{limb.Parent!.Name}/{limb.Name} {MathF.Sign(limb.Position.X)}"));
            // The hands must be tilted as mirror images, so flipping X on the right one's up
            // vector gives the left one's.
            VectorAssert.Near(limbs[1].Up with { X = -limbs[1].Up.X }, limbs[0].Up, within: 0.001f);
            Assert.True(eyes.Parent == car.Transform && eyes.Position.Y > 1.5f);
            return car;
        });
    }

    /// <summary>
    /// Returns the car before any setup, so callers choose which steps to run. Nodes are added in
    /// pairs, a visible box and a ".col" twin at the same place.
    /// </summary>
    private static Car BlankCar()
    {
        var root = new SceneObject("Imported");
        root.Add(new Body { Mass = 800f });
        root.Add(KitBench.Tuned(new CarController { COM = Child("COM") }));
        Transform model = Child("Model");
        foreach ((string name, float x, float y, float z) in Nodes)
        {
            Add(name, new Vector3(x, y, z));
            Add($"{name}.col", new Vector3(x, y, z));
        }

        var doors = new CarDoorConfig { Health = 10f, Mass = 10f, BreakForce = 20f, JointParameters = new ConfigurableJointParameters() };
        var glow = new SceneObject("Glow");
        var lamp = new SceneObject("Lamp");
        // The cylinder is turned along X so that it rolls like a wheel on an axle. Its radius of
        // 0.3 is what the finished wheels must report.
        SceneObject tyre = Shapes.Cylinder(0.3f, 0.2f).AlongX().AddTo(new SceneObject("Tyre")).SceneObject;
        return root.Add(new Car
        {
            _setupRoot = model,
            _wheelsRoot = Child("Wheels"),
            _doorsRoot = Child("Doors"),
            _bumpersRoot = Child("Bumpers"),
            _windowsRoot = Child("Windows"),
            _lightsRoot = Child("Lights"),
            _steerWheelRoot = Child("SteerWheel"),
            _vehicleBasicMaterialsStorage =
                new VehicleBasicMaterialsStorage { GenericSmallSpecMapPRIMARY = Primary, GenericWHEEL = new Material() },
            _doorConfigLeft = doors,
            _doorConfigRight = doors,
            _windowConfig =
                new WindowConfig { Health = 10f, DamageStates = CarGlass.Stages, GlassDestroyParticles = ParticleEffects.Shards },
            _redLightParticle = glow,
            _whiteLightParticle = glow,
            _yellowLightParticle = glow,
            _lightTemplate = lamp.Add(new LightObject { LightRoot = lamp.AddChild("Root") }),
            _bumperTemplate = new SceneObject("Bumper").Add<PhysicalBumper>(),
            _wheelRear = WheelTemplate(steerPercent: 1f),
            _wheelNormal = WheelTemplate(steerPercent: 0f),
            _wheelRearVisual = tyre,
            _wheelNormalVisual = tyre,
        });

        Transform Child(string name) => root.AddChild(name).Transform;

        // The chassis collider is a full-sized body of 1.6 × 0.4 × 3.6; the other nodes are small
        // cubes. Each gets its own Material, whose name carries the tags that setup matches to a
        // stored material such as Primary.
        void Add(string name, Vector3 place) =>
            (name == "chassis.col" ? Shapes.Box(1.6f, 0.4f, 3.6f) : Shapes.Box(0.2f, 0.2f, 0.2f))
            .AddAsChild(model.SceneObject, name, place).Material = new Material { AssetName = "smallspecmap [WHEEL] [PRIMARY]" };
    }

    /// <summary>
    /// Each call makes a separate mount, so the two templates share no collider or view.
    /// </summary>
    private static Wheel WheelTemplate(float steerPercent)
    {
        var mount = new SceneObject("Wheel");
        mount.Add<WheelCollider>();
        return mount.Add(new Wheel { WheelView = mount.AddChild("View").Transform, SteerPercent = steerPercent });
    }
}
