namespace Tarnwick.Data.Sandbox;

using Tarnwick.Data.Locations;

/// <summary>The people, props and vehicles that wait in each location. docs/guide/effects-and-scenery.md says where there is room.</summary>
internal static class Furnishings
{
    private static Furnishing[] Plane =>
    [
        new(TestBalls.Ball, X: -5f, Z: 7f),
    ];

    private static Furnishing[] Town =>
    [
        new(TestBalls.Ball, X: -6f, Z: -12f, Height: 0.12f),
    ];

    private static Furnishing[] Airfield =>
    [
        new(TestBalls.Ball, X: -52f, Z: -328f),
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
}
