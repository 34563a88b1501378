/*
 * Registers a side scene for trying out vehicles without a player. When the scene is built, it
 * lays out the plane, puts a helicopter with keyboard input at the start and lets a camera follow
 * it. Beside the helicopter a turntable carries a car shell with a deformable bonnet and
 * detachable bumpers. An icon on the screen is tied to a mark above that shell.
 */
namespace Tarnwick.Data.Older;

using Core.Systems.InteractableSystem;
using HelicopterPhysics.Inputs;
using Tarnwick.Data.App;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.UI;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A test ground with no player: a helicopter to fly, and a car's bare shell on a turntable to bump into.</summary>
internal static class VehicleTrials
{
    private const float TableRadius = 3.2f;
    private const float TableHeight = 0.3f;
    private const float ViewDistance = 15f;

    public static void Register() => SideScenes.Register("older-vehicle-trials", Build);

    private static void Build()
    {
        Scenery.Plane.Build();
        Pose start = Scenery.Plane.Start;
        SceneParts.MainCamera(start);
        SceneObject helicopter = Template.Build(BuildHelicopter).Instantiate(start.Position + Vector3.Up * 0.1f, start.Rotation);
        // The engine is set to 1 here because the scene starts in the air controls: the help panel
        // lists keys for lift, movement and turning, but none for the engine.
        helicopter.Require<KeyboardHeliInput>()._engine = 1f;
        Follow(helicopter.Transform);

        // The offset is turned by the start's rotation, so the table stands 6 to the side and 7
        // ahead whichever way the start faces, about 9.2 away.
        Vector3 table = start.Position + start.Rotation * V(6f, 0, 7f);
        Template.Build(BuildTurntable).Instantiate(table, Quaternion.Identity);
        // The disc spans heights 0 to 0.3, so lifting the shell by TableHeight sets its origin
        // level with the top.
        SceneObject shell = Template.Build(BuildShell).Instantiate(table + Vector3.Up * TableHeight, Quaternion.Identity);

        Node marker = Ui.Icon(Icons.ChevronDown, 36f).Colored(Theme.Accent).Named("Marker").At(Spot.Center);
        Node help = Hud.HelpPanel(("Space Shift", "Up, down"), ("W S", "Forwards, back"), ("A D", "Turn"));
        // The mark is a child of the shell, 2.2 above its origin, so the target moves along when
        // the shell is turned or pushed.
        Ui.Screen("Trials", marker, help.At(Spot.TopLeft, Hud.Margin))
            .With(new TestUISetter { uiTest = marker.Rect, _target = shell.AddChild("Mark", Vector3.Up * 2.2f).Transform });
    }

    private static SceneObject BuildHelicopter()
    {
        Game.InteractiveSystem.InteractableObject helicopter = OlderAircraft.Gunship("Gunship");
        return helicopter.SceneObject.Add(new HelicopterInput { _interactableObject = helicopter }).SceneObject;
    }

    // The camera lags a long way, and is dragged along at the end of its leash.
    private static void Follow(Transform helicopter)
    {
        var view = new SceneObject("Following camera");
        view.Add(new OrbitAim { Pitch = new OrbitAxis { Min = -20f, Max = 75f, Value = 14f } });
        view.Add(new FramingStage { TrackedOffset = Vector3.Up * 3f, Distance = ViewDistance, Damping = 1f });
        // The virtual camera is added to the same object while this initialiser runs. The leash is
        // 15 × 1.6 = 24 long, against a normal viewing distance of 15.
        view.Add(new CameraMaxDistanceChanger
        {
            _virtualCamera = view.Add(new VirtualCamera { Follow = helicopter }),
            _maxDistance = ViewDistance * 1.6f,
        });
    }

    private static SceneObject BuildTurntable()
    {
        var table = new SceneObject("Turntable");
        // Twelve yellow strips ring the disc. Each is centred 2.8 out and 0.6 long, so it covers
        // 2.5 to 3.1 and stays inside the 3.2 rim. Its centre lies at the disc's top, so half its
        // 0.02 thickness shows.
        Shape disc = Cylinder(TableRadius, TableHeight, sides: 32).At(0, TableHeight / 2f, 0);
        (disc.Metal(Palette.Steel) + Box(0.25f, 0.02f, 0.6f).At(0, TableHeight, TableRadius - 0.4f).Around(12).Matte(Palette.Yellow))
            .AddTo(table);
        // The collider is made from the disc alone, so the strips are only seen and add no bumps.
        table.Add(new MeshCollider { Mesh = disc.ToMesh(), IsConvex = true });
        // A kinematic body is not pushed by what hits it, so the table's motion is left to
        // TestRBRotation.
        table.Add(new TestRBRotation { _rb = table.Add(new Body { IsKinematic = true, Interpolates = true }), _speed = 25f });
        return table;
    }

    private static SceneObject BuildShell()
    {
        (CarDesign design, CarBody body) = Cars.MakeOf(Cars.Hatchback);
        SceneObject shell = VehicleTemplate.Root("Shell", design.Mass / 2f);
        // The hull gives the shell its collision shape, while the visible body, bonnet and bumpers
        // are separate models. Only the bonnet's mesh is handed over for deforming.
        shell.Add(new MeshCollider { Mesh = body.Kept("Hull", body.Hull).Mesh, IsConvex = true });
        shell.AddModel("Body", body.Shell);
        MeshVisual bonnet = shell.AddModel("Bonnet", body.Bonnet).Require<MeshVisual>();
        shell.Add(new VehicleDeforming
        {
            meshFilters = [bonnet],
            vehicleDetachableParts = [Bumper("Front bumper", design.Shape.Nose), Bumper("Rear bumper", design.Shape.Tail)],
            detachRadius = 1.2f,
            minVelocity = 3f,
        });
        VehicleTemplate.MoveToLayerOfThings(shell);
        return shell;

        VehicleDetachablePart Bumper(string name, float end)
        {
            // The bumper is modelled at its end of the car, so it is first shifted back by that
            // distance and its object is then moved out by the same amount. With an end of 2, the
            // mesh moves by -2 and the object by +2: the bumper looks unmoved, but its pivot lies
            // at the bumper and not at the car's centre.
            SceneObject bumper = shell.AddModel(name, () => body.Bumper(end).At(0, 0, -end));
            bumper.Transform.LocalPosition = Vector3.Forward * end;
            return bumper.Add<VehicleDetachablePart>();
        }
    }
}
