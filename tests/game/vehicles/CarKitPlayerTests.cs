/*
 * Tests what steers, films and feeds input to a car: AI paths and drivers, the chase camera,
 * second-player bindings, gamepad choice and limb IK. xUnit builds a new instance for each test,
 * so each gets its own KitBench, whose engine is stepped by hand and torn down in Dispose. AddPath
 * and AddCar place the usual actors, after which a test advances simulated time and reads the
 * result.
 */
namespace Tarnwick.Tests.Vehicles;

using Kestrow;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Testing;
using Wendleby;

public sealed class CarKitPlayerTests : IDisposable
{
    private readonly KitBench _bench = new();

    private TestEngine Engine => _bench.Engine;

    public void Dispose() => _bench.Dispose();

    [Fact]
    public void ALoopedPathWrapsAndAnOpenOneEnds()
    {
        // Sides are 10 long: three make the open length of 30, and the closing side brings the
        // loop to 40. Distance 45 on the loop therefore wraps to 5, while 35 on the open path
        // stops at the last corner with no direction.
        Vector3[] square = [new(0, 0, 0), new(0, 0, 10), new(10, 0, 10), new(10, 0, 0)];
        (AIPath loop, AIPath open) = (AddPath(isLooped: true, square), AddPath(isLooped: false, square));

        Assert.Equal((40f, 30f), (loop.Length, open.Length));
        VectorAssert.Near(loop.GetRoutePoint(5f).Position, loop.GetRoutePoint(45f).Position);
        VectorAssert.Near(Vector3.Forward, loop.GetRoutePoint(5f).Direction, within: 0.02f);
        Assert.Equal((square[3], Vector3.Zero), (open.GetRoutePoint(35f).Position, open.GetRoutePoint(35f).Direction));
        Assert.Same(loop, AIPath.FirstPath);
    }

    [Fact]
    public void ARacerParksAtTheEndOfAnOpenPath()
    {
        AddPath(isLooped: false, Vector3.Zero, Vector3.Forward * 20f);
        RaceAIControl driver = AddCar().SceneObject.Add<RaceAIControl>();

        Engine.RunUntil(() => driver.Finished, 15f);
        // The controls are read after two further steps, giving the driver time to act on having
        // finished.
        Engine.RunSteps(2);
        Assert.Equal((true, 0f), (driver.HandBrake, driver.Acceleration));
    }

    [Fact]
    public void AStuckDriverReversesThenResetsButNotUnderAPlayer()
    {
        // A kinematic body cannot be driven forward, which makes the car look stuck. The counter
        // starts at zero here and also covers the six seconds before a driver is added, when
        // standing still must not cause a reset.
        CarController car = AddCar();
        (car.RB.IsKinematic, int resets) = (true, 0);
        car.AfterResetVehicleAction += () => resets++;
        Engine.Run(6f);
        PursuitAIControl driver = car.SceneObject.Add(new PursuitAIControl { TargetRB = AddCar(z: 20f).RB, AIConfigAsset = new() });

        Engine.Run(3f);
        Assert.Equal((true, 1f, 0), (driver.Reverse, driver.BrakeReverse, resets));
        // About 6.5 seconds after the driver arrived, reversing has failed too, so one reset has
        // fired and Reverse is off again.
        Engine.Run(3.5f);
        Assert.Equal((false, 1), (driver.Reverse, resets));

        // With player input attached, ten more seconds of standing still must not add a reset.
        new SceneObject("Input").Add<CarControllerInput>().Initialize(car);
        Engine.Run(10f);
        Assert.Equal(1, resets);
    }

    [Fact]
    public void TheCameraSurvivesABadStoredViewAndKeepsOutOfWalls()
    {
        // Nine is out of range for two presets; the camera must fall back to the first.
        Preferences.SetInt("CameraIndex0", 9);
        var rig = new SceneObject("Rig");
        Transform yaw = rig.AddChild("Yaw").Transform, pitch = yaw.SceneObject.AddChild("Pitch").Transform;
        Camera lens = pitch.SceneObject.AddChild("Mount").Add<Camera>();
        var chase = new CameraPreset
        {
            CheckObstacles = true,
            MinCameraLocalPosition = rig.AddChild("Marker", Vector3.Back * 8f).Transform
        };
        CameraController camera = rig.Add(new CameraController
        {
            CameraPresets = [chase, new CameraPreset()],
            HorizontalRotation = yaw,
            VerticalRotation = pitch,
            CameraParentTransform = lens.Transform,
            MainCamera = lens,
            ObstacleMask = LayerMask.All,
        });
        // The trigger spans z -4 to -3 and must be ignored. The wall's near face is at -5, so a
        // camera wanting to sit at -8 stops 0.1 short of it, at -4.9.
        new SceneObject("Zone").Add(new BoxCollider { IsTrigger = true, Center = Vector3.Back * 3.5f, Size = new Vector3(9f, 9f, 1f) });
        new SceneObject("Wall").Add(new BoxCollider { Center = Vector3.Back * 5.5f, Size = new Vector3(9f, 9f, 1f) });

        camera.Initialize(AddCar());
        Engine.Run(0.5f);
        Assert.Same(chase, camera.ActivePreset);
        Assert.Equal(-4.9f, lens.Transform.Position.Z, 0.02f);
    }

    [Fact]
    public void BoostIsInEverySchemeAndTheSecondPlayerHasTheKeypad()
    {
        using var second = new P2Input();
        // Under the gamepad mask Numpad3 still gives boost but Numpad8 gives no acceleration.
        // Lifting the mask later lets Numpad4 steer.
        second.bindingMask = new ActionBinding { Groups = second.GamepadScheme.BindingGroup };
        second.Enable();
        Engine.KeyDown(Key.Numpad3);
        Engine.KeyDown(Key.Numpad8);
        Engine.RunFrames();
        Assert.Equal((1f, 0f), (second.Input.Boost.Value, second.Input.Acceleration.Value));

        second.bindingMask = null;
        Engine.Hold(Key.Numpad5, 0.1f);
        Engine.KeyDown(Key.Numpad4);
        Engine.RunFrames();
        Assert.Equal(-1f, second.Input.Steer.Value);
    }

    [Fact]
    public void OnePadCannotServeBothPlayers()
    {
        Pad.Name = "Pad";
        var menu = new Menu { GamepadPlayer1 = Toolkit.UI.Ui.Dropdown(), GamepadPlayer2 = Toolkit.UI.Ui.Dropdown() };
        // One pad is present, so the stored 4 for player one is out of range and becomes 0, while
        // player two keeps pad 1.
        Preferences.SetInt("GamePadP1", 4);
        Preferences.SetInt("GamePadP2", 1);
        menu.OfferGamepads();
        Pad.Name = null;
        Assert.Equal((0, 1), (CarControllerInput.GamepadP1no, CarControllerInput.GamepadP2no));

        // Giving pad 1 to player one takes it from player two, in the live value and in the saved
        // preference.
        menu.GamepadPlayer1.Value = 1;
        Assert.Equal((1, 0, 0), (CarControllerInput.GamepadP1no, CarControllerInput.GamepadP2no, Preferences.GetInt("GamePadP2")));
    }

    [Fact]
    public void ALimbBendsTowardsItsPoleAndStraightensForWhatItCannotReach()
    {
        SceneObject knee = new SceneObject("Hips").AddChild("Thigh").AddChild("Calf", new Vector3(0f, -1f, 0.01f));
        // No target is assigned here, so IK has to provide its own for the next line to work.
        IK foot = knee.AddChild("Foot", new Vector3(0f, -1f, -0.01f)).Add(new IK { pole = new SceneObject("Pole").Transform });
        (foot.pole!.Position, foot.target!.Position) = (Vector3.Right * 5f, Vector3.Down * 1.2f);
        Engine.RunFrames();
        // Two bones of length 1 span 1.2, so the knee lies 0.6 down and √(1 - 0.36) = 0.8 towards
        // the pole.
        VectorAssert.Near(new Vector3(0.8f, -0.6f, 0f), knee.Transform.Position, within: 0.02f);

        // Nine is beyond the limb's reach of 2, so it stretches straight and the foot ends 2 units
        // out.
        foot.target.Position = Vector3.Forward * 9f;
        Engine.RunFrames();
        VectorAssert.Near(Vector3.Forward * 2f, foot.Transform.Position);

        Engine.ExpectError("The chain value is longer than the ancestor chain!");
        foot.chainLength = 3;
        Engine.RunFrames(2);
    }

    private static AIPath AddPath(bool isLooped, params Vector3[] points)
    {
        var root = new SceneObject("Path");
        return root.Add(new AIPath
        {
            LoopedPath = isLooped,
            AIConfigAsset = new BaseAIConfigAsset(),
            Waypoints = [.. points.Select(point => new WaypointData(root.AddChild("Point", point).Transform, 1f, 1f, SpeedLimit: 8f))],
        });
    }

    private CarController AddCar(float z = 0f) => _bench.Add(KitBench.Tuned(new CarController { StartEngineInAwake = true }), z);
}
