/*
 * Defines three fights on the lake as Mission values, each pairing a function for the standing
 * shapes with one that furnishes the scene and returns the win condition. The two ranges share
 * Shoot, which lays a gun on the bench and gathers the targets; the brawl lays out its own weapons
 * and wins through its zombie spawners. Posts and Rails feed both the scenery and the targets, so
 * a support and its target move together when an entry is edited.
 */
namespace Tarnwick.Data.Older;

using Game.Older;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Older.Lake;

/// <summary>The shooting ranges and the brawl.</summary>
internal static class Fights
{
    private const float BenchHeight = 0.8f;

    private static readonly Vector3[] Posts =
        [V(-4, Deck, 11), V(3, Deck, 12), V(-1, Deck + 1, 17), V(8, Deck + 0.5f, 18), V(-9, Deck + 1.5f, 20), V(3.5f, Deck + 3, 26)];

    /// <summary>
    /// Foot is one end of the slide and the sign of Travel gives its direction: -7 with 6 runs from
    /// x = -7 to -1, and 7 with -6 mirrors it.
    /// </summary>
    private static readonly (Vector3 Foot, float Travel, float Seconds)[] Rails =
    [
        (V(-7, Deck, 11), 6, 3f), (V(7, Deck, 11), -6, 2.4f), (V(-8, Deck + 1.6f, 17), 16, 5f), (V(-10, Deck + 3.6f, 23), 9, 2.6f),
        (V(10, Deck + 3.6f, 23), -9, 2f),
    ];

    public static Mission Range { get; } = new(
        "49c7e1f2b8d34a06a5f2c93e7b0d8146", "Shooting range", "Take the pistol from the bench (G) and knock down all six targets.",
        () => [FiringLine(), .. Posts.Select(post => Pier(-0.8f, 0.8f, 1.6f, Blue, post.Y).At(post with { Y = 0 }))],
        root => Shoot(root, OlderWeapons.Pistol, Posts.Select(post => MovingProps.Target(root, post))))
    { View = (V(4, 6.5f, 1), V(-1, 4, 17)) };

    public static Mission DucksInARow { get; } = new(
        "e60b8a3d57c249f1b7a41d6f2c98e035", "Ducks in a row", "Five targets, and none of them keeps still.",
        () => [FiringLine(), .. Rails.Select(rail => Track(rail.Foot, rail.Travel))],
        root => Shoot(root, OlderWeapons.Rifle, Rails.Select(rail => MovingProps.Target(root, rail.Foot, rail.Travel, rail.Seconds))))
    { View = (V(-4, 6.5f, 1), V(1, 5, 17)) };

    public static Mission LastOneStanding { get; } = new(
        "82f5d6c1e03a47b9960e4b7a5d1c3f28", "Last one standing", "Beat all three zombies, or send them swimming.",
        () => [Start(), Bench(), Pier(4, 9, 3, Blue), Arena().At(0, 0, 16)],
        root =>
        {
            Arm(root, OlderWeapons.Bat, OlderWeapons.Sword);
            // A second dry volume beside the player's own bounds, so that zombies who leave it
            // count as beaten too.
            Mission.DryLand(root, "Drowning").Add<OutOfBoundsCharacterKiller>();
            Vector3[] corners = [V(-1.2f, Deck, 18), V(0, Deck, 21), V(1.2f, Deck, 18)];
            return root.Add(new AllAliveCharactersDeadCompleteCondition
            {
                _entitySpawners = [.. corners.Select(corner => Mission.Spawn(root, OlderCharacters.Zombie, corner, yaw: 180f))],
            });
        })
    { CountsFor = TaskID.DemolitonBegin, View = (V(10, 9, 2), V(0, 3, 14)) };

    /// <summary>
    /// The 30 degree turn puts the six flags at 30, 90, 150 degrees and so on, which leaves the
    /// side facing the pier open.
    /// </summary>
    private static Shape Arena() => Drum(7.5f, Red) + Structures.Flag(Yellow).Scale(0.6f).At(0, Deck, 7).Yaw(30).Around(6);

    private static Shape FiringLine() =>
        Pier(-4, 4, 12, Green) + Bench() + Structures.Railing(V(-5.8f, Deck, 3.8f), V(5.8f, Deck, 3.8f), White).Scale(1, 0.9f, 1);

    private static Shape Bench() =>
        (Box(1.2f, 0.1f, 2.6f).At(0, BenchHeight - 0.05f, 0).Paint(Wood, Finishes.Planks)
         + Structures.Block(1f, BenchHeight - 0.1f, 0.15f).At(0, 0, 1).MirrorZ().Matte(DarkWood)).Floor().At(2, Deck, 2.2f);

    /// <summary>
    /// The pier stops 0.1 below the foot and the steel bar fills that gap, so the target stands on
    /// the bar. The middle lies half the travel from the foot: for x = -7 and travel 6 the deck is
    /// 7.6 wide around x = -4.
    /// </summary>
    private static Shape Track(Vector3 foot, float travel) =>
        (Pier(-0.6f, 0.6f, MathF.Abs(travel) + 1.6f, Teal, foot.Y - 0.1f)
         + Box(MathF.Abs(travel) + 1, 0.1f, 0.12f).At(0, foot.Y - 0.05f, 0).Metal(Steel))
        .At(foot.X + travel / 2, 0, foot.Z);

    /// <summary>
    /// Weapons lie one metre apart from z = 1.7, a little above the bench top. The bench ends at z
    /// = 3.5, so a third weapon, at 3.7, would miss it.
    /// </summary>
    private static void Arm(SceneObject root, params ResourceEntity[] weapons)
    {
        foreach ((int place, ResourceEntity weapon) in weapons.Index())
            Mission.Spawn(root, weapon, V(2, Deck + BenchHeight + 0.25f, 1.7f + place));
    }

    /// <summary>
    /// The targets arrive as a lazy query that builds them in the scene while it is read, so it
    /// must be read just once, as the spread does here.
    /// </summary>
    private static IMissionCompleteCondition Shoot(SceneObject root, ResourceEntity gun, IEnumerable<TargetTrap> targets)
    {
        Arm(root, gun);
        return root.Add(new AllTargetsHittedCompleteCondition { _targets = [.. targets] });
    }
}
