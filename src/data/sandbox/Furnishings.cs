/*
 * Lists what stands in the plane, the town and the airfield, and places it when a scene is built.
 * Register stores each list under a path made from the location's name; Build loads the list for
 * its scenery by the same path and lets each Furnishing add a spawner below one root. Pins,
 * CratePile and Tower work out the places of groups, which the lists spread among their single
 * entries. Positions are in metres from the location's origin.
 */
namespace Tarnwick.Data.Sandbox;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Creatures;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Vehicles.Armour;
using Tarnwick.Data.Props;

/// <summary>The people, props and vehicles that wait in each location. The scenery guide says where there is room.</summary>
internal static class Furnishings
{
    /// <summary>How far the town's blocks stand above its roads.</summary>
    private const float Kerb = 0.12f;

    /// <summary>
    /// Height of the table's top above its foot. In the town it is added to the kerb, so the melon
    /// and the vase are put down at 0.89.
    /// </summary>
    private const float TableTop = 0.77f;

    /// <summary>
    /// The first pin is at Z 7, five metres beyond the bowling ball, and the back row of four at Z
    /// 8.44, from X -8.825 to -7.175. The first barrel shares the tower's centre and so stands
    /// inside it. The dominoes run from Z 0 to 5.95.
    /// </summary>
    private static Furnishing[] Plane =>
    [
        new(CreaturesContent.Mossback, X: -15f, Z: 3f, Yaw: 120f),
        new(CreaturesContent.Kitewing, X: -22f, Z: -22f, Yaw: 40f),
        new(CharactersContent.Builder, X: 4.5f, Z: 14f, Yaw: 200f),
        new(CharactersContent.Runner, X: -4f, Z: 13f, Yaw: 150f),
        new(TestBalls.Ball, X: -5f, Z: 6f),
        .. Tower(x: 9f, z: 5f, Blocks.BrickWall, Blocks.WindowWall),
        new(ExplosivesContent.RocketLauncher, X: 2f, Z: 2.5f, Yaw: 60f, Height: 0.2f) { Roll = 90f },
        new(Hazards.Barrel, X: 9f, Z: 5f),
        new(Hazards.Barrel, X: 11.5f, Z: 2f),
        new(Playthings.Target, X: 1f, Z: 11f, Yaw: 180f),
        new(Playthings.BowlingBall, X: -8f, Z: 2f),
        .. Pins(x: -8f, z: 7f),
        .. CratePile(x: 6.5f, z: 9.5f),
        .. Enumerable.Range(0, 8).Select(i => new Furnishing(Playthings.Domino, X: -11f, Z: i * 0.85f)),
        new(Cars.Sports, X: -9f, Z: -8f, Yaw: 20f),
        new(RocketChair.Entry, X: 6f, Z: -7f, Yaw: -15f),
    ];

    /// <summary>
    /// Whatever stands on a block needs Kerb as its height. The cones and the vehicles have none,
    /// as they are put down at road level. The cones stand at X 10, 14, 18, 22 and 26.
    /// </summary>
    private static Furnishing[] Town =>
    [
        new(CreaturesContent.Nibbet, X: -13f, Z: 4f, Yaw: 150f, Height: Kerb),
        new(CharactersContent.Citizen, X: 4f, Z: -11f, Yaw: 200f, Height: Kerb),
        new(CharactersContent.Granny, X: -4f, Z: -9f, Yaw: 160f, Height: Kerb),
        new(CharactersContent.Chef, X: 9f, Z: -6f, Yaw: 230f, Height: Kerb),
        new(TestBalls.Ball, X: -6f, Z: -13f, Height: Kerb),
        new(Breakables.Table, X: 11f, Z: -10f, Height: Kerb),
        new(Breakables.Melon, X: 11.3f, Z: -10f, Height: Kerb + TableTop),
        new(Breakables.Vase, X: 10.6f, Z: -10f, Height: Kerb + TableTop),
        new(Breakables.Chair, X: 11f, Z: -11f, Height: Kerb),
        new(Breakables.Chair, X: 11f, Z: -9f, Yaw: 180f, Height: Kerb),
        new(Hazards.GasBottle, X: 12.5f, Z: -9f, Height: Kerb),
        new(Clutter.Dustbin, X: -12f, Z: -12f, Height: Kerb),
        new(Playthings.BeachBall, X: 2f, Z: -8f, Height: Kerb),
        .. Enumerable.Range(0, 5).Select(i => new Furnishing(Clutter.TrafficCone, X: 10f + i * 4f, Z: -28f)),
        new(Motorbikes.Racer, X: 4f, Z: -23.5f, Yaw: 90f),
        new(Motorbikes.Scrambler, X: 32f, Z: -20f, Yaw: 90f),
        new(Cars.Police, X: -1f, Z: -24f, Yaw: 90f),
        new(Cars.Taxi, X: 9f, Z: -24f, Yaw: 90f),
        new(Cars.Hatchback, X: -24f, Z: 6f, Yaw: 180f),
        new(Cars.Van, X: -32f, Z: -8f),
        new(Cars.Sports, X: 24f, Z: -8f),
        new(Cars.Pickup, X: 32f, Z: 8f, Yaw: 180f),
    ];

    /// <summary>
    /// The four barrels go towards -X in steps of 2.6, from -61 to -68.8.
    /// </summary>
    private static Furnishing[] Airfield =>
    [
        new(CharactersContent.Builder, X: -55f, Z: -329f, Yaw: 210f),
        new(TestBalls.Ball, X: -61f, Z: -329f),
        .. Tower(x: -72f, z: -312f, Blocks.WoodWall, Blocks.GlassWall),
        new(ExplosivesContent.Javelin, X: -56f, Z: -332f, Yaw: 70f, Height: 0.2f) { Roll = 90f },
        new(Playthings.Target, X: -62f, Z: -304f, Yaw: 180f),
        new(Breakables.Pallet, X: -68f, Z: -323f),
        new(Clutter.OilDrum, X: -68f, Z: -321.5f),
        new(Clutter.Tyre, X: -69.5f, Z: -324f),
        .. CratePile(x: -65f, z: -322f),
        .. Enumerable.Range(0, 4).Select(i => new Furnishing(Hazards.Barrel, X: -61f - i * 2.6f, Z: -315f)),
        new(FlyingContent.Helicopter, X: -51f, Z: -296f, Yaw: 120f, Height: 0.2f),
        new(FlyingContent.Gunship, X: -60f, Z: -374f, Yaw: 70f),
        new(FlyingContent.Plane, X: -9f, Z: -325f),
        new(FlyingContent.Jet, X: 7f, Z: -345f),
        new(Motorbikes.Scrambler, X: -53f, Z: -337f, Yaw: 80f),
        new(ArmourContent.BattleTank, X: -76f, Z: -334f, Yaw: 75f),
        new(ArmourContent.HunterTank, X: -84f, Z: -343f, Yaw: 75f),
        new(ArmourContent.FieldCannon, X: -51f, Z: -326f, Yaw: 340f),
        new(Cars.Pickup, X: -66f, Z: -340f, Yaw: 30f),
    ];

    /// <summary>
    /// Register and Build both get their key here, so a location finds its list only if its name is
    /// the same in both.
    /// </summary>
    public static string PathOf(string location) => $"Furnishings/{location}";

    public static void Register()
    {
        // The lambda puts off reading the list, and with it the entities that it names, until the
        // path is loaded.
        Assets.ByPath.Register(PathOf(Scenery.Plane.Name), () => Plane);
        Assets.ByPath.Register(PathOf(Scenery.Town.Name), () => Town);
        Assets.ByPath.Register(PathOf(Scenery.Airfield.Name), () => Airfield);
    }

    /// <summary>Adds the location's spawners to the scene that is being built.</summary>
    public static void Build(Scenery scenery)
    {
        var root = new SceneObject("Furnishings");
        // A location without a list gives null, which counts as an empty list; only the bare root
        // is then made.
        foreach (Furnishing furnishing in Assets.ByPath.Load<Furnishing[]>(PathOf(scenery.Name)) ?? [])
            furnishing.AddTo(root);
    }

    /// <summary>Ten pins, with the first towards -Z.</summary>
    private static IEnumerable<Furnishing> Pins(float x, float z) =>
        from row in Enumerable.Range(0, 4)
        from pin in Enumerable.Range(0, row + 1)
        select new Furnishing(Playthings.BowlingPin, x + (pin - row / 2f) * 0.55f, z + row * 0.48f);

    /// <summary>
    /// Six crates in layers of three, two and one. Half a crate's step per layer centres each on
    /// the one below: offsets of -0.86, 0 and 0.86, then -0.43 and 0.43, then 0. The layers start
    /// at heights 0, 0.805 and 1.61.
    /// </summary>
    private static IEnumerable<Furnishing> CratePile(float x, float z) =>
        from layer in Enumerable.Range(0, 3)
        from crate in Enumerable.Range(0, 3 - layer)
        select new Furnishing(Breakables.Crate, x + (crate + layer / 2f - 1f) * 0.86f, z, Height: layer * 0.805f);

    /// <summary>Two storeys to knock down, with the door towards -Z.</summary>
    private static IEnumerable<Furnishing> Tower(float x, float z, BuildEntity lowerWall, BuildEntity upperWall)
    {
        // One module is both the width of a wall and the height of a storey, so the tower is a
        // square of one module.
        const float Storey = PieceTemplate.Module;
        foreach (float yaw in new[] { 0f, 90f, 180f, 270f })
        {
            // Turns the way to -Z by the wall's yaw and goes half a module along it, from the
            // tower's centre to the middle of that side. At yaw 0 this is the side towards -Z,
            // which gets the door.
            Vector3 side = Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Back * (Storey / 2f);
            yield return new(yaw == 0f ? Blocks.DoorWall : lowerWall, x + side.X, z + side.Z, yaw);
            // Stands right above the lower wall, one storey up; the upper storey has no door.
            yield return new(upperWall, x + side.X, z + side.Z, yaw, Storey);
        }

        // The wooden floor parts the two storeys and the stone one is the roof. With the eight
        // walls that makes ten pieces, and none is laid on the ground.
        yield return new(Blocks.WoodFloor, x, z, Height: Storey);
        yield return new(Blocks.StoneFloor, x, z, Height: 2f * Storey);
    }
}
