/*
 * Describes one stunt location and adds it to the sandbox scenes. Register hands over the
 * catalogue entry together with Scenery, which holds the name, the start pose, the card view and
 * the Model method. Model yields the ground first, then the track and the plants, as the caller
 * walks through it. The track runs towards -Z: from the high platform down the long ramp, over a
 * short one, through three rings to the target.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.App;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static SeedPictures;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A whole location that is listed once its mod is installed.</summary>
internal static class StuntValleyMap
{
    /// <summary>
    /// A fixed seed gives the same woods each time the model is built.
    /// </summary>
    private const int Seed = 8;
    private const float HalfWorld = 600f;
    private const float HalfLawn = 130f;
    /// <summary>
    /// Ramp, platforms and stairs share this height so that their tops meet without a step.
    /// </summary>
    private const float DropHeight = 22f;

    /// <summary>
    /// Must stay above Scenery. Static initialisers run in the order they are written, and Scenery
    /// reads Views[0].
    /// </summary>
    public static Pose[] Views { get; } =
    [
        View(from: V(27f, 9f, 6f), at: V(-2f, 11f, 44f)),
        View(from: V(3f, 27f, 106f), at: V(0f, 6f, 30f)),
        View(from: V(-14f, 9f, -22f), at: V(-30f, 2f, 14f)),
    ];

    public static Scenery Scenery { get; } =
        new("Stunt Valley", Model) { Start = new Pose(V(12f, 0f, -6f), Quaternion.Identity), CardView = Views[0] };

    public static void Register() => SandboxScenes.Register(
        new WorkshopMapEntity
        {
            ID = "d4a19c7e3b6f4082a5e8c1f70b9d2e36",
            Name = Scenery.Name,
            Description = "One enormous run-up, and three rings.",
            SceneTag = SceneTag.WorkshopSandbox,
            IsFromModIo = true,
            ModIdReleaseSpace = $"{SeedCatalogue.StuntValley}",
            ModIdTestSpace = $"{SeedCatalogue.StuntValley}",
            Stars = 5,
            Likes = 460,
            Downloads = 3180,
        },
        Scenery);

    private static IEnumerable<Shape> Model()
    {
        Func<float, float, float> hills = Nature.HillsAround(HalfLawn + 10f, HalfLawn + 10f, 110f);
        yield return Site.LawnAround(60f, HalfLawn);
        yield return Site.Ground(60f, 60f, Sand, Finishes.Chequered, Effects.Surfaces.Stone);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 95f);

        // The ramp starts at z = 56 and is 48 long, so it ends at 104. There the platform begins,
        // being 12 deep around 110.
        yield return Ramp(12f, DropHeight, 48f, Orange).At(0f, 0f, 56f);
        yield return (Platform(16f, DropHeight, 12f, Navy) + Gate("GO", 11f, 6f, Yellow).At(0f, DropHeight, -5f)).At(0f, 0f, 110f);
        // Placed back by its own length, the stair also ends at z = 104, whatever DropHeight is.
        // At 3 wide around x = -9.5, its edge at -8 meets the side of the big platform.
        yield return Stairs(3f, DropHeight, Blue).At(-9.5f, 0f, 104f - StairLength(DropHeight))
            + Platform(3f, DropHeight, 6f, Blue).At(-9.5f, 0f, 107f);
        // Turned round, it rises from z = 50 to its lip at 39, which throws whatever comes down
        // the long ramp towards the rings.
        yield return Ramp(12f, 3.5f, 11f, Red).Yaw(180f).At(0f, 0f, 50f);
        yield return StuntRing(5f, 6.6f, Yellow).At(0f, 0f, 33f)
            + StuntRing(5f, 6.8f, Pink).At(0f, 0f, 24f)
            + StuntRing(5f, 6.2f, Teal).At(0f, 0f, 15f);
        yield return Target(8f).At(0f, 0f, -4f);
        // The order of these steps matters, since each works on the result of the one before. The
        // shift of 5 has to precede the mirroring about z = 0.
        yield return CurvedRamp(30f, 7f, 84f, Purple).At(0f, 0f, 5f).MirrorZ().Yaw(90f).At(-34f, 0f, 16f);
        yield return Flag(Red).At(8f, 0f, 38f).MirrorX();
        yield return Landmarks.Balloon(Red, White).At(-38f, 30f, 66f) + Landmarks.Balloon(Teal, Yellow).At(30f, 46f, 130f);

        // Keeps plants off the track. A spot at (0, 100) is refused, while (70, 100) and (0, 130)
        // are clear.
        bool IsClear(float x, float z) => MathF.Abs(x) > 66f || z is < -66f or > 125f;
        foreach (Shape plant in Nature.Woods(new Random(Seed), 60, new Vector2(HalfLawn + 60f), hills, IsClear))
            yield return plant;
    }
}
