namespace Tarnwick.Data.Older;

using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Older.Lake;
using static Tarnwick.Data.Older.MovingProps;

/// <summary>The obstacle courses.</summary>
internal static class Courses
{
    public static Mission IslandHopping { get; } = new(
        "b52e7d90c4a1486f93d8f61a0e7c25b4", "Island hopping", "Jump the gaps, then ride the ferry and the lift to the finish.",
        () =>
        [
            Start(), Pier(5.5f, 9.5f, 4, Blue), Pier(11, 15, 3.4f, Purple), Pier(16.5f, 22.5f, 6, Teal), Pier(35.5f, 40.5f, 5, Coral),
            Goal(44.5f, Deck + 3),
        ],
        root =>
        {
            Raft(root, 24.5f, travel: V(0, 0, 9), seconds: 3f);
            Raft(root, 42.5f, travel: V(0, 3, 0), seconds: 1.8f);
            return Finish(root, 44.5f, Deck + 3);
        });

    public static Mission HammerTime { get; } = new(
        "7f04c3e8a96b4d15b2e9d58c1a3f6072", "Hammer time", "Cross the bridge. Wait for your moment.",
        () => [Start(), Pier(4, 44, 3, Blue), RamHouse(9, 1), RamHouse(15, -1), Gantry(21), Gantry(27), Gantry(33), Gantry(39), Goal(44)],
        root =>
        {
            Ram(root, 9, side: 1, rest: 1.8f);
            Ram(root, 15, side: -1, rest: 1.3f);
            Axe(root, 21, rest: 1f);
            Axe(root, 27, rest: 0.7f);
            Hammer(root, 33, rest: 0.6f);
            Hammer(root, 39, rest: 0.2f);
            return Finish(root, 44);
        })
    { View = (V(9, 8, 8), V(0, 5, 27)) };

    public static Mission SpinCycle { get; } = new(
        "d1a96b45f7e0432c8c3b07e2d94f5a68", "Spin cycle", "Jump the bars, and ride the bridge round.",
        () =>
        [
            Start(), Pier(4, 6.5f, 2.5f, Blue), Drum(4.5f, Pink).At(0, 0, 10.5f), Pier(14.5f, 18.5f, 2.5f, Blue),
            Drum(4.5f, Purple).At(0, 0, 22.5f), Pier(26.5f, 30, 2.5f, Blue), Goal(41),
        ],
        root =>
        {
            Sweeper(root, 10.5f, radius: 4.3f, degreesASecond: 50f);
            Sweeper(root, 22.5f, radius: 4.3f, degreesASecond: -80f);
            Turntable(root, 35.5f, length: 10.6f, degreesASecond: 24f);
            return Finish(root, 41);
        })
    { CountsFor = TaskID.EverestConqueror };

    /// <summary>The far half of a <see cref="Goal"/>.</summary>
    private static IMissionCompleteCondition Finish(SceneObject root, float from, float height = Deck) =>
        Mission.Finish(root, V(0, height, from + 6), V(8, 4, 4));
}
