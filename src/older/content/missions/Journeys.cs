/*
 * Defines the two missions that need a vehicle: a taxi jump over a gap in the road, and a
 * helicopter flight to a tower. Each places its vehicle near the start and wins through
 * Mission.Finish, a trigger volume whose place has to agree with the scenery built beside it. Road
 * makes the stretches on both sides of the gap.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using static Tarnwick.Data.Locations.Structures;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Older.Lake;

/// <summary>The missions that cannot be done on foot.</summary>
internal static class Journeys
{
    private const float RoadWidth = 12f;
    /// <summary>
    /// Sets the pier's height, the markings on its roof and the floor of the finish volume, which
    /// must stay level with one another.
    /// </summary>
    private const float TowerHeight = 18f;
    private const float TowerDistance = 110f;

    /// <summary>
    /// The road stops at z = 70 and resumes at 78, which leaves eight metres of water. The finish
    /// volume is six deep around 133, so it begins at the gate, at 130.
    /// </summary>
    public static Mission TheLeap { get; } = new(
        "1c7a4f85d2e9406bb83f5a90c6d17e42", "The leap", "Get in the taxi (F). The bridge is out, so take it fast.",
        () =>
        [
            Road(-5, 70), Ramp(RoadWidth, 1.8f, 10, Orange).At(0, Deck, 60), Road(78, 165),
            Gate("FINISH", RoadWidth - 1, 6, Red).At(0, Deck, 130),
        ],
        root =>
        {
            Mission.Spawn(root, OlderVehicles.Taxi, V(0, Deck + 0.2f, 4.5f));
            for (int cone = -3; cone <= 3; cone++)
                Mission.Spawn(root, OlderProps.TrafficCone, V(cone * 1.2f, Deck, 118));

            return Mission.Finish(root, V(0, Deck, 133), V(RoadWidth, 8, 6));
        })
    { View = (V(22, 12, 48), V(0, 3, 76)) };

    public static Mission Rooftop { get; } = new(
        "95d3b0e67a1f4c28a4c6e2f81b7d5093", "Rooftop", "Get in the helicopter (F) and fly it to the top of the tower.",
        () =>
        [
            Pier(-4, 18, 22, Green), Hoop(6, 0.4f, White).At(2, Deck + PaintLift, 7),
            StuntRing(8, 16, Orange).At(0, 0, 55),
            Pier(TowerDistance - 12, TowerDistance + 12, 24, Navy, TowerHeight),
            (Target(9).At(0, PaintLift, 0) + Flag(Yellow).At(11, 0, 11).MirrorX().MirrorZ()).At(0, TowerHeight, TowerDistance),
        ],
        root =>
        {
            // To one side, so that the way from the start leads to its door and not into its tail.
            Mission.Spawn(root, OlderVehicles.Gunship, V(2, Deck + 0.2f, 7));
            return Mission.Finish(root, V(0, TowerHeight, TowerDistance), V(22, 6, 22));
        })
    { View = (V(22, 22, 18), V(0, 14, 80)) };

    /// <summary>
    /// Builds the road around its own middle and then shifts it into place. Dashes come every five
    /// metres and the count is cut to a whole number: 78 to 165 is 87 long and gets 17.
    /// </summary>
    private static Shape Road(float from, float to)
    {
        float length = to - from;
        Shape kerbs = Block(0.4f, 0.7f, length).At(RoadWidth / 2 - 0.2f, 0, 0).MirrorX().Matte(White).Wall();
        Shape dashes = Marking(0.25f, 2.5f, Yellow).Row((int)(length / 5), 0, 0, 5);
        return (Block(RoadWidth, Deck, length).Paint(Asphalt, Finishes.Tarmac).Floor() + (kerbs + dashes).At(0, Deck, 0))
            .At(0, 0, from + length / 2);
    }
}
