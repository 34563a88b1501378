namespace Tarnwick.Data.Sandbox;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Building;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Locations;

/// <summary>The people, props and vehicles that wait in each location. docs/guide/effects-and-scenery.md says where there is room.</summary>
internal static class Furnishings
{
    /// <summary>How far the town's blocks stand above its roads.</summary>
    private const float Kerb = 0.12f;

    private static Furnishing[] Plane =>
    [
        new(CharactersContent.Builder, X: 4f, Z: 6f, Yaw: 200f),
        new(CharactersContent.Runner, X: -3f, Z: 9f, Yaw: 150f),
        new(TestBalls.Ball, X: -5f, Z: 6f),
        .. Tower(x: 9f, z: 5f, Blocks.BrickWall, Blocks.WindowWall),
    ];

    private static Furnishing[] Town =>
    [
        new(CharactersContent.Citizen, X: 4f, Z: -11f, Yaw: 200f, Height: Kerb),
        new(CharactersContent.Granny, X: -4f, Z: -9f, Yaw: 160f, Height: Kerb),
        new(CharactersContent.Chef, X: 9f, Z: -6f, Yaw: 230f, Height: Kerb),
        new(TestBalls.Ball, X: -6f, Z: -13f, Height: Kerb),
    ];

    private static Furnishing[] Airfield =>
    [
        new(CharactersContent.Builder, X: -55f, Z: -329f, Yaw: 210f),
        new(TestBalls.Ball, X: -61f, Z: -329f),
        .. Tower(x: -72f, z: -312f, Blocks.WoodWall, Blocks.GlassWall),
    ];

    public static string PathOf(string location) => $"Furnishings/{location}";

    public static void Register()
    {
        Assets.ByPath.Register(PathOf(Scenery.Plane.Name), () => Plane);
        Assets.ByPath.Register(PathOf(Scenery.Town.Name), () => Town);
        Assets.ByPath.Register(PathOf(Scenery.Airfield.Name), () => Airfield);
    }

    /// <summary>Adds the location's spawners to the scene that is being built.</summary>
    public static void Build(Scenery scenery)
    {
        var root = new SceneObject("Furnishings");
        foreach (Furnishing furnishing in Assets.ByPath.Load<Furnishing[]>(PathOf(scenery.Name)) ?? [])
            furnishing.AddTo(root);
    }

    /// <summary>Two storeys to knock down, with the door towards -Z.</summary>
    private static IEnumerable<Furnishing> Tower(float x, float z, BuildEntity lowerWall, BuildEntity upperWall)
    {
        const float Storey = PieceTemplate.Module;
        foreach (float yaw in new[] { 0f, 90f, 180f, 270f })
        {
            Vector3 side = Quaternion.FromAngles(0f, yaw, 0f) * Vector3.Back * (Storey / 2f);
            yield return new(yaw == 0f ? Blocks.DoorWall : lowerWall, x + side.X, z + side.Z, yaw);
            yield return new(upperWall, x + side.X, z + side.Z, yaw, Storey);
        }

        yield return new(Blocks.WoodFloor, x, z, Height: Storey);
        yield return new(Blocks.StoneFloor, x, z, Height: 2f * Storey);
    }
}
