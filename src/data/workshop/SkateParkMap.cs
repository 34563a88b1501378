/*
 * Describes a square skate park on a lawn ringed by hills, and registers it as a workshop map.
 * Register, called from WorkshopContent, hands over the map's entry together with its Scenery. The
 * Scenery holds the Model method, which yields the shapes of the place one by one: ground first,
 * then the stunts, then the woods.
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

/// <summary>The starter pack's map. It comes with the game, locked.</summary>
internal static class SkateParkMap
{
    /// <summary>
    /// Fixed, and given to a new Random on each run of Model, so that the trees stand in the same
    /// places every time.
    /// </summary>
    private const int Seed = 21;
    /// <summary>
    /// Half widths, measured from the centre: the paved square is 100 m across. The clearing for
    /// trees and the lawn's inner edge follow from this one.
    /// </summary>
    private const float HalfPark = 50f;
    private const float HalfLawn = 110f;
    private const float HalfWorld = 600f;

    private static Scenery Scenery { get; } = new("Skate Park", Model)
    {
        Start = new Pose(V(0f, 0f, -30f), Quaternion.Identity),
        CardView = View(from: V(17f, 13f, -40f), at: V(-3f, 1f, 4f)),
    };

    /// <summary>
    /// The entry takes its name from the Scenery, so the two can't drift apart.
    /// </summary>
    public static void Register() => SandboxScenes.Register(
        new WorkshopMapEntity
        {
            ID = "7be2504c91fa4d36b08c3e6a5d17f942",
            Name = Scenery.Name,
            Description = "A half pipe, jumps and a long way down.",
            SceneTag = SceneTag.WorkshopSandbox,
            ResourceState = ResourceState.Locked,
            Stars = 4,
            Likes = 310,
            Downloads = 2450,
        },
        Scenery);

    private static IEnumerable<Shape> Model()
    {
        // The hills start 10 m beyond the lawn's edge, at 120 m. The same height function goes to
        // the woods below, so that trees and ground agree.
        Func<float, float, float> hills = Nature.HillsAround(HalfLawn + 10f, HalfLawn + 10f, 80f);
        yield return Site.LawnAround(HalfPark, HalfLawn);
        yield return Site.Ground(HalfPark, HalfPark, Color.Hex(0xC9D0D6), Finishes.Chequered, Effects.Surfaces.Stone);
        yield return Nature.Hills(HalfWorld, HalfWorld, hills, snowLine: 95f);

        yield return Gate("SKATE PARK", 13f, 5f, Pink).At(0f, 0f, -14f) + Chevron(2.4f, Yellow).At(0f, 0f, -21f).Row(3, 0f, 0f, 3f);
        yield return Jump(8f, 1.4f, 6f, 5f, Orange, hasGap: false).At(0f, 0f, 4f);
        yield return CurvedRamp(40f, 9f, 80f, Purple).At(0f, 0f, 34f);
        // The half pipe. The ramp is mirrored while still near the origin, which makes two that
        // face each other; only then is the pair turned and moved. Mirroring after the move would
        // put the second ramp across the park.
        yield return CurvedRamp(22f, 5f, 84f, Teal).At(0f, 0f, 3f).MirrorZ().Yaw(90f).At(-24f, 0f, 6f);
        yield return Jump(6f, 2.2f, 8f, 6f, Red, hasGap: true).At(18f, 0f, 6f) + StuntRing(2.6f, 4.6f, Yellow).At(18f, 0f, 6f);
        yield return StairTower(6, Blue, Slate).At(34f, 0f, 22f) + Target(5f).At(34f, 0f, 11f);
        yield return Railing(V(9f, 0f, -6f), V(9f, 0f, 12f), Yellow).MirrorX();
        yield return Flag(Red).At(23f, 0f, 36f).MirrorX() + StreetFurniture.Bench.At(12f, 0f, -20f).MirrorX();

        // Measures from the centre by the larger of the two distances, which gives a square. The
        // limit is 56 m: (55, 10) is refused and (57, 0) is allowed, so no tree stands on the
        // paving or within 6 m of it.
        static bool IsClear(float x, float z) => MathF.Max(MathF.Abs(x), MathF.Abs(z)) > HalfPark + 6f;
        foreach (Shape plant in Nature.Woods(new Random(Seed), 50, new Vector2(HalfLawn + 40f), hills, IsClear))
            yield return plant;
    }
}
