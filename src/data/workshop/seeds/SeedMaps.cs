/*
 * Lays out three maps from boxes, cylinders and cones, with a stair and a monster spawner in one
 * of them. A public method creates a MapPlan with its floor, sky and three camera views, adds
 * shapes around a middle point ahead of the start, and returns the plan. Shapes are placed by the
 * middle of their foot, so stacking means adding the height of what lies below. AddWall and
 * AddTower do the repeated work of the keep.
 */
namespace Tarnwick.Data.Workshop;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Maps;
using static SeedPictures;
using static Tarnwick.Data.Maps.MapMaterials;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The saved maps of the seed mods. The player starts at the origin, looking along +Z.</summary>
internal static class SeedMaps
{
    /// <summary>
    /// Walls, stair and landing share this height, so the top step stays level with the wall top
    /// when it changes.
    /// </summary>
    private const float WallHeight = 5f;
    /// <summary>
    /// From the middle of the yard to the middle line of a wall. A wall has a fixed length of 22
    /// and so reaches 11 to either side, and the corner towers, of radius 2.6 at 12, cover the
    /// rest. A larger value alone would open gaps.
    /// </summary>
    private const float KeepHalfWidth = 12f;

    /// <summary>The row nearest the start comes last.</summary>
    private static readonly string[] MazeRows =
    [
        "#############",
        "#.....#.....#",
        "#.###.#.###.#",
        "#.#.......#.#",
        "#.#.##.##.#.#",
        "#...#...#.#.#",
        "###.#...#.###",
        "#...#...#...#",
        "#.#########.#",
        "#.....#...#.#",
        "#.###.#.#.#.#",
        "#...#...#...#",
        "######.######",
    ];

    public static MapPlan TrollKeep()
    {
        // Out of the troll's sight from the start.
        Vector3 yard = V(0f, 0f, 63f);
        var map = new MapPlan("Troll Keep", GrassFloor, MapSkies.Sunset,
            View(yard + V(19f, 8f, -29f), yard + V(0f, 6f, -3f)),
            View(yard + V(1.5f, 1.7f, -24f), yard + V(0f, 7f, 0f)),
            View(yard + V(24f, 27f, 16f), yard));
        // A quarter turn carries one wall and one corner tower round the yard, so four passes
        // close the square. The yaw comes straight from these literals, which is why the exact
        // comparison with 0 works.
        foreach (float yaw in (float[])[0f, 90f, 180f, 270f])
        {
            var turn = Quaternion.FromAngles(0f, yaw, 0f);
            // At yaw 0 the wall stands at z = 63 - 12 = 51, the side towards the start, and that
            // one gets the gate.
            AddWall(map, yard + turn * V(0f, 0f, -KeepHalfWidth), yaw, hasGate: yaw == 0f);
            AddTower(map, yard + turn * V(KeepHalfWidth, 0f, KeepHalfWidth), radius: 2.6f, storeys: 2, Red);
        }

        AddTower(map, yard + V(0f, 0f, 5f), radius: 3.6f, storeys: 3, Purple);
        var stairs = new StairParams { Width = 2f, Height = WallHeight, Depth = 9f, StepCount = 20f };
        map.Add(MapShapes.Stair, stairs, Planks, yard + V(-10f, 0f, -1f));
        // The landing spans x = -11 to -9 from the middle of the yard. The left wall is 2 thick
        // around -12, so its inner face at -11 touches the landing.
        map.Box(V(2f, WallHeight, 2f), Planks, yard + V(-10f, 0f, 4.5f));
        map.Box(V(4f, 0.1f, 10f), Planks, yard + V(0f, 0f, -18f));
        // ResourceID picks the kind of spawner and AdditionalData the character it brings. The
        // half turn makes the troll face -Z, towards the gate.
        map.Spawners.Add(new InteractableObjectSaveData
        {
            ResourceID = MapSpawners.Character.ID,
            AdditionalData = SeedMonsters.BogTroll.ID,
            Scale = Vector3.One,
            Position = yard + V(0f, 0f, -4f),
            Rotation = Quaternion.FromAngles(0f, 180f, 0f),
        });
        return map;
    }

    public static MapPlan SkySpiral()
    {
        // Stones * Rise = 20 is also the height of the four drums of 5 in the middle, so changing
        // either number means changing the drums.
        const int Stones = 40;
        const float Rise = 0.5f;
        MaterialEntity[] rainbow = [Red, Orange, Yellow, Green, Blue, Purple];
        Vector3 middle = V(0f, 0f, 14f);
        var map = new MapPlan("Sky Spiral", SnowFloor, MapSkies.Day,
            View(V(17f, 9f, -2f), middle + V(0f, 11.5f, 0f)),
            View(V(2f, 1.2f, 1f), middle + V(0f, 9f, 0f)),
            View(V(8f, 31f, 9f), middle + V(0f, 10f, 0f)));
        // Neighbours stand 37 degrees apart on a circle of radius 9, about 5.7 between middles,
        // which leaves a gap of about 0.7 between stones of radius 2.5. Stone 10 is at 370
        // degrees, nearly over stone 0 but 5 higher. The colours start again at stone 6.
        for (int stone = 0; stone < Stones; stone++)
            map.Cylinder(
                2.5f, 0.4f, rainbow[stone % rainbow.Length],
                middle + Quaternion.FromAngles(0f, stone * 37f, 0f) * V(0f, stone * Rise, -9f));

        for (int drum = 0; drum < 4; drum++)
            map.Cylinder(2f, 5f, Tiles, middle + V(0f, drum * 5f, 0f));

        map.Cylinder(5f, 0.4f, Hazard, middle + V(0f, Stones * Rise, 0f));
        map.Cone(1f, 3f, Red, middle + V(0f, Stones * Rise + 0.4f, 0f));
        // The remainder binds before the product, so the distances run 19, 24, 29 and then 19
        // again.
        for (int fir = 0; fir < 14; fir++)
            map.Cone(1.8f, 5f, Turf, middle + Quaternion.FromAngles(0f, fir * 19f - 150f, 0f) * V(0f, 0f, 19f + fir % 3 * 5f));

        return map;
    }

    public static MapPlan HedgeMaze()
    {
        const float Cell = 2.5f;
        Vector3 middle = V(0f, 0f, 21f);
        var map = new MapPlan("Hedge Maze", SandFloor, MapSkies.Day,
            View(V(14f, 17f, -1f), middle + V(0f, -1f, -2f)),
            View(V(0.5f, 1.8f, -2f), middle + V(0f, 3f, 0f)),
            View(V(0f, 36f, 14f), middle));
        foreach ((int row, string cells) in MazeRows.Index())
        {
            // Column 6 of 13 lands on x = 0, and row 12 on z = 21 - 6 * 2.5 = 6, so the gap in the
            // last row lies straight ahead of the start. The whole-number halves centre the maze
            // because both counts are odd.
            foreach ((int column, _) in cells.Index().Where(cell => cell.Item == '#'))
                map.Box(V(Cell, 2.4f, Cell), Turf, middle + V(column - cells.Length / 2, 0f, MazeRows.Length / 2 - row) * Cell);
        }

        map.Cylinder(1.4f, 5f, Yellow, middle);
        map.Cone(2f, 3f, Orange, middle + V(0f, 5f, 0f));
        return map;
    }

    /// <summary>
    /// Two pieces of 9 flank a middle piece of 4. The offsets are turned with the wall, so they
    /// follow its own length whichever side it stands on.
    /// </summary>
    private static void AddWall(MapPlan map, Vector3 middle, float yaw, bool hasGate)
    {
        var turn = Quaternion.FromAngles(0f, yaw, 0f);
        map.Box(V(9f, WallHeight, 2f), Stone, middle + turn * V(-6.5f, 0f, 0f), yaw);
        map.Box(V(9f, WallHeight, 2f), Stone, middle + turn * V(6.5f, 0f, 0f), yaw);
        // With a gate, the middle piece starts at 3.6 and is 1.4 high, leaving a way through
        // beneath it. Without one it starts at the ground and fills the full 5.
        float opening = hasGate ? 3.6f : 0f;
        map.Box(V(4f, WallHeight - opening, 2f), Stone, middle + V(0f, opening, 0f), yaw);
        // Nine blocks from -8 to 8. At -0.75 and 0.5 thick they end flush with the wall's outer
        // face at -1.
        for (float along = -8f; along <= 8f; along += 2f)
            map.Box(V(1.1f, 0.9f, 0.5f), Stone, middle + turn * V(along, WallHeight, -0.75f), yaw);
    }

    private static void AddTower(MapPlan map, Vector3 foot, float radius, int storeys, MaterialEntity roof)
    {
        const float Storey = 4.2f;
        for (int storey = 0; storey < storeys; storey++)
            map.Cylinder(radius, Storey, Stone, foot + V(0f, storey * Storey, 0f));

        // The roof starts where the last storey ends, 8.4 up for two storeys, and overhangs the
        // wall by 0.7.
        map.Cone(radius + 0.7f, 4.6f, roof, foot + V(0f, storeys * Storey, 0f));
    }
}
