/*
 * Builds the flight test scene: the airfield with a radar and a balloon, the instructions, and
 * four aircraft to choose from. Aeroplane and Helicopter each make a craft, let Group put it in a
 * group with a camera, and then add the means to follow it and its screen. The groups go to a
 * DemoSceneControl, which switches between them by number key. Only the first starts active, so
 * that one main camera and one listener are at work at a time.
 */
namespace Tarnwick.Data.Demos.FlightKit;

using Corvane.AircraftPhysics;
using HelicopterPhysics.Cameras;
using HelicopterPhysics.Inputs;
using HelicopterPhysics.Physics;
using Tarnwick.Data.App;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>
/// The flight test on the airfield. Each aircraft is in a group with its own camera and screen, and the number keys choose the group.
/// </summary>
internal static class FlightDemo
{
    /// <summary>
    /// Where the aeroplanes start. Its height is also given to them as their resetAltitude.
    /// </summary>
    private static readonly Vector3 Threshold = V(0, 0.05f, -400);
    private static readonly Vector3 Helipad = V(-51, 0.25f, -296);

    /// <summary>
    /// Only stores the builder under its name; the scene is not built by this call.
    /// </summary>
    public static void Register() => SideScenes.Register("flight-demo", Build);

    private static void Build()
    {
        Scenery.Airfield.Build();
        AddRadar(V(-30, 0, -250));
        AddWeatherBalloon(V(-36, 0, -235));

        // These texts are not derived from the bindings, so they have to be changed together with
        // the keys and the aircraft slots of DemoSceneControl.
        Node instructions = Hud.HelpPanel(("1", "Stunt plane"), ("2", "Jet"), ("3", "Helicopter, chased"), ("4", "Helicopter, watched"),
            ("F7", "Start again"), ("F1", "Quit"), ("Enter", "Hide this")).At(Spot.TopLeft, Hud.Margin);
        Ui.Screen("Instructions", instructions);
        // The slots follow the number keys. The fifth is left empty, so its key does nothing.
        new SceneObject("Flight test").Add(new DemoSceneControl
        {
            instructionsGUI = instructions,
            aircraft1 = Aeroplane(Aeroplanes.PropellerAirframe("Stunt plane"), Aeroplanes.PropellerSeat, distance: 11f, hasSticks: true),
            aircraft2 = Waiting(
                Aeroplane(Aeroplanes.JetAirframe("Jet").WithAllSystems(), Aeroplanes.JetSeat, distance: 14f, hasSticks: false)),
            aircraft3 = Waiting(Helicopter(
                "Helicopter", HelicopterModels.Civil, new HeliFollowCamera { Height = 5.5f, Distance = 13f, CameraSpeed = 0.3f })),
            aircraft4 = Waiting(Helicopter(
                "Gunship", HelicopterModels.Armed, new AdvancedHeliCamera { Height = 5f, MinDistance = 12f, MaxDistance = 22f })),
        });
    }

    /// <summary>
    /// Switches the object off and returns it, so that it can wrap an argument or a list item.
    /// </summary>
    private static SceneObject Waiting(SceneObject group)
    {
        group.SetActive(false);
        return group;
    }

    private static (SceneObject Group, SceneObject View) Group(SceneObject craft, Vector3 place)
    {
        var group = new SceneObject($"{craft.Name} flight");
        // Reaches only the parts that the craft has by now; the camera mounts and the watched
        // point are added later and keep their own layer.
        craft.SetLayerOfTree(Layers.PhysicalObject);
        craft.Transform.SetParent(group.Transform);
        craft.Transform.Position = place;

        // The kits' cameras move in physics steps, and would see a body that moves between steps tremble.
        craft.GetAllInChildren<Body>().ForEach(static body => body.Interpolates = false);
        // The camera is a child of the group and not of the craft, so it does not inherit the
        // craft's movement and only its follower moves it.
        SceneObject view = group.AddChild("Camera", place + V(8, 5, -12));
        view.Tag = Camera.MainTag;
        view.Add<Camera>();
        view.Add<SoundListener>();
        return (group, view);
    }

    private static SceneObject Aeroplane(AeroplaneBuilder plane, Seating seat, float distance, bool hasSticks)
    {
        TestPlanes.AddWreck(plane);
        (SceneObject group, SceneObject view) = Group(plane.Root, Threshold);
        (plane.Flight.resetAltitude, plane.Flight.brakeSND) = (Threshold.Y, CarSounds.BlowOff);

        // A gear that cannot be seen to fold is a fixed one.
        plane.Flight.useLandingGear = plane.Flight.useAnimationGear;
        // Both mounts move the same camera, so the cockpit view waits switched off. With both
        // active, they would pull it to two places in each step.
        plane.Flight.cameras = [Mount("Chase view", V(0, 4f, -distance), pitch: 7f), Waiting(Mount("Cockpit view", seat.Eye, pitch: 2f))];
        FlightScreens.Aeroplane(plane.Flight, hasSticks).Into(group.Transform);
        return group;

        // The mount is a child of the plane, so its offset turns with the plane: the chase view of
        // the stunt plane lies 4 up and 11 behind, tilted by 7 degrees.
        SceneObject Mount(string name, Vector3 place, float pitch) => plane.Root.AddChild(name)
            .Add(new CameraFollow { cameraGO = view, positionOffSet = place, rotationOffSet = Vector3.Right * pitch }).SceneObject;
    }

    private static SceneObject Helicopter(string name, Func<Shape> model, BaseHeliCamera camera)
    {
        // The machine gets its keys and engine sound before it is grouped. The camera's body and
        // target are set after that, but before the camera joins the view, so that it starts with
        // both in place.
        SceneObject machine = Helicopters.Machine(name, model);
        machine.Add(new HeliKeys { EngineSound = Helicopters.AddEngineSound(machine) });
        (SceneObject group, SceneObject view) = Group(machine, Helipad);
        (camera.Rb, camera.LookatTarget) = (machine.Require<Body>(), machine.AddChild("Watched", Vector3.Up * 2.5f).Transform);
        view.Add(camera);
        FlightScreens.Helicopter(camera.Rb).Into(group.Transform);
        return group;
    }

    private static void AddRadar(Vector3 place)
    {
        var mast = new SceneObject("Radar");
        mast.Transform.Position = place;
        mast.AddModel("Mast", () => Cone(1f, 6f, 0.3f, 8).At(0, 3, 0).Matte(White));
        // Five strips are pushed 4 away from the centre, turned by -28, -14, 0, 14 and 28 degrees,
        // and moved 4 back. Turning them at that distance lays them on an arc with a radius of 4
        // instead of crossing them in one spot.
        SceneObject dish = mast.AddModel("Dish", () =>
            Stripes(5, Red, White, i => Box(1.05f, 1.5f, 0.12f).At(0, 0, -4).Yaw((i - 2) * 14f).At(0, 0.6f, 4))
            + Rod(V(0, 0, 0), V(0, 0.6f, 1.6f), 0.05f).Metal(Steel));
        dish.Transform.LocalPosition = Vector3.Up * 6f;
        // No joint holds the dish to the mast, so gravity is off to keep it from falling, and the
        // damping works against the torque so that the spin does not grow without end.
        dish.Add(new Body { UsesGravity = false, AngularDamping = 1f, Inertia = Vector3.One, Interpolates = true });
        dish.Add(new Torque { TorqueSpeed = 1.2f });
    }

    private static void AddWeatherBalloon(Vector3 place)
    {
        // The height of the balloon above its object's origin, shared by the model, the cord and
        // the collider so that they stay together.
        const float Tether = 14f;
        var balloon = new SceneObject("Weather balloon");
        balloon.Transform.Position = place;
        // The sphere is stretched before it is lifted. The other way round, the stretch would also
        // raise it, from 14 to 16.1.
        balloon.AddModel("Model", () =>
            Sphere(1.6f).Scale(1, 1.15f, 1).At(0, Tether, 0).Gloss(Orange)
                + Rod(Vector3.Zero, Vector3.Up * Tether, 0.025f).Matte(Charcoal));
        // Only the balloon can be hit, not its cord. The collider is a plain sphere, so the
        // stretched model reaches 1.84 above the middle and the collider 1.6.
        balloon.Add(new SphereCollider { Radius = 1.6f, Center = Vector3.Up * Tether });
        balloon.Add(new Body { Mass = 5f, UsesGravity = false, LinearDamping = 0.2f, Interpolates = true });
        // All axes are locked and then the three turns are freed, so the balloon can swing in the
        // push of Forces but cannot drift away.
        balloon.Add(new AxisJoint(AxisFreedom.Locked) { TurnX = AxisFreedom.Free, TurnY = AxisFreedom.Free, TurnZ = AxisFreedom.Free });
        balloon.Add(new Forces { maxSpeed = 60f, movementDirection = V(0.2f, 1f, 0.15f) });
    }
}
