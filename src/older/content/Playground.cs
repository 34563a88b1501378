/*
 * Describes a sandbox of machines inside the railway loop and registers it with OlderScenes. The
 * work is split in two: Model yields the still shapes of the place, and Furnish adds what acts,
 * such as the trains, the crane and the placed hazards. Both read the same position fields, so a
 * machine and the painted ring around it move together. Furnish is passed to the sandbox builder,
 * which calls it after the scenery is built.
 */
namespace Tarnwick.Data.Older;

using Game.InteractiveSystem;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A sandbox location full of machines to play with, inside a loop of railway.</summary>
internal static class Playground
{
    public static readonly Vector3 Crane = V(13f, 0, 8f);
    public static readonly Vector3 Portal = V(-7f, 0, -6f);
    public static readonly Vector3 Gears = V(-20f, 0, 12f);
    public static readonly Vector3 Hammer = V(-5f, 0, 12f);
    public static readonly Vector3 Fan = V(-17f, 0, -2f);
    /// <summary>
    /// The middle of the straight at negative z, so the charge lies on the track. It follows
    /// Trains.Radius if the loop is resized.
    /// </summary>
    public static readonly Vector3 Charge = V(0, 0, -Trains.Radius);

    private const int Level = 4;
    /// <summary>
    /// A fixed seed gives the same woods each time the model is made.
    /// </summary>
    private const int Seed = 11;
    private const float HalfFloor = 90f;

    private static readonly Vector3 Titan = V(29f, 0, 2f);
    /// <summary>
    /// Has to stay above Scenery: static initialisers run in textual order, and Scenery's CardView
    /// reads this value. Below it, the camera would be placed at the origin.
    /// </summary>
    private static readonly Vector3 Eye = V(-24f, 13f, -26f);

    private static Scenery Scenery { get; } = new("Playground", Model)
    {
        Start = new Pose(V(0, 0, -16f), Quaternion.Identity),
        CardView = new Pose(Eye, Quaternion.Looking(V(0, 0, 12f) - Eye)),
    };

    public static void Register()
    {
        // Registered here because Furnish places this gun in the scene.
        OlderCatalogue.Register(Attractions.AntiTankGun);
        OlderScenes.Register("older-playground", "8e4d2a71c05b4f96a3d7190be6c2f584", Scenery, "A crane, a train and other attractions.",
            visit: null, Furnish);
    }

    private static IEnumerable<Shape> Model()
    {
        Func<float, float, float> hills = Nature.HillsAround(HalfFloor + 60f, HalfFloor + 60f, 90f);
        yield return Site.LawnAround(HalfFloor, 170f);
        yield return Site.Ground(HalfFloor, HalfFloor, Sand, Finishes.Paved, Surfaces.Stone);
        yield return Nature.Hills(700f, 700f, hills, snowLine: 125f);
        yield return Trains.Track;
        yield return Plot("CRANE", Crane, 4f, Orange) + Plot("GEARS", Gears, 5.8f, Teal) + Plot("HAMMER", Hammer, 5.2f, Purple)
            + Plot("FAN", Fan, 3f, Blue) + Plot("TITAN", Titan, 3f, Red);
        yield return Structures.Container(Red).At(28f, 0, 18f) + Structures.Container(Teal).Yaw(20f).At(34f, 0, 14f);
        yield return Structures.StairTower(4, Red, Silver).Yaw(-90f).At(-36f, 0, 4f);
        yield return Structures.Flag(Yellow).At(0, 0, 26f).Row(5, 10f, 0, 0) + Landmarks.Balloon(Red, White).At(-30f, 40f, 90f);

        // Takes the larger of the two distances, which makes the bare area a square. With a floor
        // of 90 the limit is 94: a plant at (95, 0) is allowed, one at (80, 80) is not.
        bool IsOffTheFloor(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > HalfFloor + 4f;
        foreach (Shape plant in Nature.Woods(new Random(Seed), 60, new Vector2(HalfFloor + 70f), hills, IsOffTheFloor))
            yield return plant;
    }

    /// <summary>
    /// Marks a machine's ground with a hoop and its name. The name lies 1.1 beyond the hoop towards
    /// negative z: the crane's radius of 4 puts it at -5.1 from the centre. Both are built around
    /// the origin and moved together.
    /// </summary>
    private static Shape Plot(string name, Vector3 place, float radius, Color color) =>
        (Structures.Hoop(radius, 0.25f, color) + Lettering.Flat(name, 0.9f).At(0, 0.02f, -radius - 1.1f).Matte(color)).At(place);

    private static void Furnish()
    {
        new SceneObject("Level").Add(new LevelStartAnalitycs { _levelID = Level });
        Trains.Build();
        // The crane has no registered entity to place, so its template is built on the spot and
        // instantiated. Its resource name comes from OlderHazards.Crane.
        Template.Build(() => CraneTemplate.Build(OlderHazards.Crane.ResourceName).With(new Indestructible()))
            .Instantiate(Crane, Quaternion.Identity);
        Attractions.AddGears(Gears);
        Attractions.AddHammer(Hammer);
        Attractions.AddFan(Fan);
        Attractions.AddTitan(Titan);
        Attractions.AddPortal(Portal, OlderScenes.TownId, "TO TOWN");
        // Stands 4 to the side and 10 inwards from the charge, at (4, 0, -22), and is given the
        // charge's place to tie the two together.
        Attractions.AddDetonator(Charge + V(4f, 0, 10f), Charge);
        // Measured from the crane, so the crate stays under the middle of the trolley's range if
        // the crane is moved.
        WaveArena.Place(OlderProps.Crate, Crane + V(0, 0.45f, CraneTemplate.TrolleyMiddle));
        WaveArena.Place(Attractions.AntiTankGun, V(1.5f, 0.3f, -13f), yaw: 60f);
        WaveArena.Place(OlderHazards.Dodgem, V(6f, 0.05f, -10f), yaw: -30f);
        WaveArena.Place(OlderHazards.JumpPad, V(12f, 0, -6f));
        WaveArena.Place(OlderHazards.Walkway, V(3f, 0, -2f));
        WaveArena.Place(OlderHazards.Booster, V(20f, 0, -14f), yaw: 90f);
        WaveArena.Place(OlderHazards.LaserGate, V(-13f, 0, -15f), yaw: 90f);
        WaveArena.Place(OlderCharacters.Dummy, V(3f, 0, 6f), yaw: 180f);
    }
}
