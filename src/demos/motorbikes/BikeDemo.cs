/*
 * Builds the test ride in code: first the park, then the crash trigger at the bales, the camera,
 * the four bikes and the screens. One VehicleSelect ties these together, as it holds each bike
 * with the transform to watch, the camera scripts, the gauges and the choice screen. It is filled
 * before AddScreens, whose buttons call its methods. Model yields the park's shapes and shares
 * BaleWall with the trigger.
 */
namespace Tarnwick.Data.Demos.BikeKit;

using Tarnwick.Data.App;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Huds;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;
using Wendleby;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The motorbike kit's test ride: four bikes to choose from, in a park of jumps, with a low bar and a wall of bales.</summary>
internal static class BikeDemo
{
    /// <summary>
    /// The trigger, the bales and the target behind them are all placed from this point, so they
    /// move together.
    /// </summary>
    private static readonly Vector3 BaleWall = V(0, 0, 120);
    private static readonly Scenery Park = new("Bike park", Model);

    public static void Register() => SideScenes.Register("bike-demo", Build);

    private static void Build()
    {
        Park.Build();
        // The visible bales are scenery; this trigger carries the crash tag. It spans 24 across
        // and rises from the ground to 1.1, which is 0.3 above the bale tops.
        var bales = new SceneObject("Bales") { Tag = KitMotorbikeBuilder.CrashTag, Layer = Layers.NoRay };
        bales.Add(new BoxCollider { IsTrigger = true, Center = BaleWall + Vector3.Up * 0.55f, Size = V(24, 1.1f, 2.4f) });

        var view = new SceneObject("Main Camera") { Tag = Camera.MainTag };
        view.Add<Camera>();
        view.Add<SoundListener>();
        view.Transform.SetPose(V(3.2f, 1.7f, 5f), Quaternion.FromAngles(13f, 205f, 0f));

        // The shortcuts leave the cursor free until their currentBike is set, so the menu can be
        // clicked first.
        var select = new VehicleSelect
        {
            cameraScript = view.Add(new ThirdPersonCamera { distance = 4.8f, minYAngle = 30f, MaxYAngle = 150f, mouseSens = 0.4f }),
            shortCutScript = view.Add<KeyBoardShortCuts>(),
        };
        (select.motocross, select.motocrossRiderCamFollowPos) = LineUp(DemoBikes.Motocross(), 3f);
        (select.moped, select.mopedRiderCamFollowPos) = LineUp(DemoBikes.Moped(), 1f);
        (select.chopper, select.chopperRiderCamFollowPos) = LineUp(DemoBikes.Chopper(), -1f);
        (select.bicycle, select.bicycleRiderCamFollowPos) = LineUp(DemoBikes.Bicycle(), -3f);
        AddScreens(select);
    }

    // The camera watches the rider, and so stays with a rider who is thrown.
    private static (SceneObject Bike, Transform Watched) LineUp(SceneObject bike, float x)
    {
        // The four calls stand the bikes in a row, 2 apart, from 3 down to -3.
        bike.Transform.Position = Vector3.Right * x;
        // Each bike must have a RagdollManager on it or below it, or the build fails here.
        return (bike, bike.GetInChildren<RagdollManager>()!.Transform);
    }

    private static void AddScreens(VehicleSelect select)
    {
        (select.speedo, select.nitrousUI) = (new Speedometer(), new NitrousUI());
        // The gauges are built from the same two objects that are then added to the screen, so
        // what select holds is what is shown.
        Ui.Screen("Gauges",
            Hud.HelpPanel(("W S", "Throttle, brake"), ("A D", "Steer"), ("Ctrl", "Lean back"), ("Shift", "Lean forwards"),
                ("Space", "Front brake"), ("N", "Nitrous"), ("F", "Get back on"), ("R", "Start again"), ("Mouse", "Look")),
            Hud.Gauges(MotorbikeHud.Gauges(select.speedo, select.nitrousUI))).With(select.speedo).With(select.nitrousUI);

        // The menu itself is added to the choice screen, along with the need for a cursor.
        select.canvas = Ui.Screen("Choice", Ui.Panel(
                Ui.Title("Choose a bike").Centered(),
                Ui.Row(
                    Choice("Motocross", static menu => menu.SelectMotocross()),
                    Choice("Moped", static menu => menu.SelectMoped()),
                    Choice("Chopper", static menu => menu.SelectChopper()),
                    Choice("Bicycle", static menu => menu.SelectBicycle()))).At(Spot.Top, Hud.Margin))
            .With(new NeedsCursor()).With(select);

        // Passing select along with the action lets the static lambdas above work without
        // capturing anything.
        Node Choice(string name, Action<VehicleSelect> choose) => Ui.Button(name, Icons.Motorbike).OnClick(select, choose);
    }

    private static IEnumerable<Shape> Model()
    {
        const float HalfSide = 150;
        // The hills and the woods get the same height function, so that the plants stand on the
        // slopes.
        Func<float, float, float> hills = Nature.HillsAround(200, 200, 80);
        yield return Site.Ground(HalfSide, HalfSide, Sand, Finishes.Chequered, Surfaces.Stone) + Site.LawnAround(HalfSide, 200);
        yield return Nature.Hills(700, 700, hills, snowLine: 150);
        yield return Gate("BIKE PARK", 14, 4.5f, Teal).At(0, 0, 14) + Chevron(3, White).Row(3, 0, 0, 5).At(0, 0, 24);
        yield return Jump(12, 1.2f, 9, 6, Orange, hasGap: false).At(0, 0, 50) + Jump(8, 2.5f, 12, 10, Blue, hasGap: true).At(-24, 0, 55);
        yield return CurvedRamp(8, 20, 28, Red).At(-48, 0, 40) + CurvedRamp(24, 9, 70, Purple).Yaw(180).At(0, 0, -60);
        // The logs have a radius of 1.2 and their axes 0.95 below the ground, so 0.25 of each
        // shows as a bump.
        yield return Cylinder(1.2f, 8, 20).AlongX().Row(7, 0, 0, 5).At(48, -0.95f, 50).Matte(Soil).Floor();
        // The ten stripes are each 1 wide, with middles from -4.5 to 4.5, and so fill the 10
        // between the posts. The bar's underside is at 1.65 - 0.15 = 1.5.
        yield return (Block(0.25f, 1.9f, 0.25f).At(5, 0, 0).MirrorX().Matte(White)
            + Stripes(10, Red, White, i => Box(1, 0.3f, 0.3f).At(i - 4.5f, 1.65f, 0))).At(24, 0, 40).Wall(Surfaces.Metal);
        // Twelve bales at steps of 2 make up the 24 of the trigger's width; change one with the
        // other.
        yield return Box(1.9f, 0.8f, 1, 0.12f).Row(12, 2, 0, 0).At(BaleWall + Vector3.Up * 0.4f).Matte(Yellow).Wall(Surfaces.Earth)
            + Target(5).At(BaleWall + Vector3.Forward * 12);
        // The four flags stand at x = -12, -7, -2 and 3.
        yield return Merge(new[] { Red, Yellow, Blue, Green }.Select((color, i) => Flag(color).At(i * 5 - 12, 0, -9)));
        // The fixed seed gives the same woods on each build. The test holds where x or z is more
        // than 165 from the middle, 15 beyond the edge of the ground, which keeps the riding area
        // clear.
        foreach (Shape plant in Nature.Woods(new Random(5), 90, new Vector2(260), hills, (x, z) =>
            MathF.Max(MathF.Abs(x), MathF.Abs(z)) > 165))
            yield return plant;
    }
}
