/*
 * Surrounds a piece with triggers that mark where the next one may be placed. PlacesAround lists
 * the places for the piece's type in its own space, each with the type it accepts, a position, a
 * yaw and a target box. AddTo turns each into a child with a trigger collider and a BuildTrigger.
 * The target box is relative to that child, so it turns with the yaw.
 */
namespace Tarnwick.Data.Building;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Engine.Physics;

/// <summary>
/// Where neighbours can go, for each kind of piece. A floor's origin is its middle, a wall's the middle of its foot, and a stair's the
/// middle of the floor that it rises from, towards +Z.
/// </summary>
internal static class SnapPoints
{
    private const float Module = PieceTemplate.Module;
    private const float Half = Module / 2f;
    private const float Thin = 0.3f;

    /// <summary>
    /// The two boxes follow the pieces' origins: a floor's is centred on it, while a wall's is
    /// raised by 1.5 because its origin is at the foot.
    /// </summary>
    private static readonly Bounds FloorPlace = new(Vector3.Zero, new Vector3(Module, Thin, Module));
    private static readonly Bounds WallPlace = new(Vector3.Up * Half, new Vector3(Module, Module, Thin));

    /// <summary>Low, so that a floor's nearest edge does not hide its others.</summary>
    private static readonly Bounds WallFoot = new(Vector3.Up * 0.3f, new Vector3(Module, 0.6f, 1f));

    /// <summary>
    /// A type without places, such as None, still gets the group, only empty.
    /// </summary>
    public static SceneObject AddTo(SceneObject piece, BuildType type)
    {
        SceneObject points = piece.AddChild("Snap points");
        points.Layer = Layers.BuildTrigger;
        foreach ((BuildType accepted, Vector3 position, float yaw, Bounds target) in PlacesAround(type))
        {
            SceneObject point = points.AddChild($"{accepted} place", position, Quaternion.FromAngles(0f, yaw, 0f));
            point.Add(new BoxCollider { Center = target.Center, Size = target.Size, IsTrigger = true });
            point.Add(new BuildTrigger { BuildType = accepted });
        }

        return points;
    }

    /// <summary>
    /// A floor gets 4 × 4 places, a wall 2 × 3 + 1 and a stair 4. Above a stair, a floor and the
    /// next flight share the position (0, 3, 3), so the flight's target is moved back to stand
    /// upright over the top step, at z = 1.5.
    /// </summary>
    private static IEnumerable<(BuildType, Vector3, float, Bounds)> PlacesAround(BuildType type) => type switch
    {
        BuildType.Floor => new[] { 0f, 90f, 180f, 270f }.SelectMany(AtFloorEdge),
        BuildType.Wall => new[] { -1f, 1f }.SelectMany(BesideWall).Append((BuildType.Wall, Vector3.Up * Module, 0f, WallPlace)),
        BuildType.Stairs =>
        [
            (BuildType.Floor, new Vector3(0f, Module, Module), 0f, FloorPlace),
            (BuildType.Stairs, new Vector3(0f, Module, Module), 0f, WallPlace with { Center = new Vector3(0f, Half, -Half) }),
            (BuildType.Stairs, Vector3.Left * Module, 0f, FloorPlace),
            (BuildType.Stairs, Vector3.Right * Module, 0f, FloorPlace),
        ],
        _ => [],
    };

    /// <summary>
    /// A floor needs no yaw, being square, but walls and stairs turn with their edge. The last
    /// place is the same point for all four edges and differs only in yaw, one for each way that
    /// stairs can climb from this floor.
    /// </summary>
    private static (BuildType, Vector3, float, Bounds)[] AtFloorEdge(float yaw)
    {
        Vector3 outward = Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Forward;
        return
        [
            (BuildType.Floor, outward * Module, 0f, FloorPlace),
            (BuildType.Wall, outward * Half, yaw, WallFoot),
            (BuildType.Stairs, outward * Module, yaw, FloorPlace),
            (BuildType.Stairs, Vector3.Zero, yaw, FloorPlace),
        ];
    }

    /// <summary>
    /// The side counts along X for the next wall, but along Z for the floors, which lie before and
    /// behind it at head and foot. Their centres are 1.5 away, so that their edges meet the wall.
    /// </summary>
    private static (BuildType, Vector3, float, Bounds)[] BesideWall(float side) =>
    [
        (BuildType.Wall, Vector3.Right * side * Module, 0f, WallPlace),
        (BuildType.Floor, new Vector3(0f, Module, side * Half), 0f, FloorPlace),
        (BuildType.Floor, new Vector3(0f, 0f, side * Half), 0f, FloorPlace),
    ];
}
