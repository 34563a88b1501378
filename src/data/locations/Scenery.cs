namespace Tarnwick.Data.Locations;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Rendering;

/// <summary>Everything in a location that never moves: its meshes, colliders, sun and sky. It is modelled once and then kept.</summary>
public sealed class Scenery
{
    // Larger pieces, such as the ground and the hills, are seen from everywhere and would spoil the culling of any one region.
    private const float LargestLocalPiece = 200;

    private readonly Lazy<Modelled> _modelled;

    internal Scenery(string name, Func<IEnumerable<Shape>> model) => (Name, _modelled) = (name, new(() => Divide(Shapes.Merge(model()))));

    public static Scenery Plane { get; } = new("Plane", PlaneScenery.Model)
    {
        Start = new Pose(Vector3.Zero, Quaternion.Identity),
        CardView = View(from: new(9, 9, -8), at: new(-1, 8, 36)),
    };

    public static Scenery Town { get; } = new("Town", TownScenery.Model)
    {
        Start = new Pose(new Vector3(-9, 0.15f, -18), Quaternion.Identity),
        CardView = View(from: new(24, 15, -31), at: new(-4, 11, 20)),
        RegionSize = 112,
        AddEffects = TownScenery.AddEffects,
    };

    public static Scenery Airfield { get; } = new("Airfield", AirfieldScenery.Model)
    {
        Start = new Pose(new Vector3(-58, 0, -335), Quaternion.FromAngles(0, -25, 0)),
        CardView = View(from: new(-28, 11, -338), at: new(-88, 14, -290)),
        RegionSize = 300,
        FogEnd = 1500,
    };

    /// <summary>Stands behind the main menu, which looks from <see cref="CardView"/> at a round stage at <see cref="Start"/>.</summary>
    public static Scenery MenuBackdrop { get; } = new("Menu backdrop", MenuScenery.Model)
    {
        Start = new Pose(new Vector3(0, MenuScenery.StageHeight, 0), Quaternion.FromAngles(0, 195, 0)),
        CardView = View(from: new(-2.2f, 1.7f, -6), at: new(-1.6f, 1.75f, 0)),
    };

    /// <summary>
    /// The craft editor's yard. Its view is where the builder starts, a metre below the player's eye. It looks back along Z, so that
    /// the craft is also in view for a newcomer, who starts 3 m further that way and looks steeply down.
    /// </summary>
    public static Scenery TestYard { get; } = new("Test yard", TestYardScenery.Model)
    {
        Start = new Pose(Vector3.Zero, Quaternion.Identity),
        CardView = View(from: new(1.3f, 1.5f, 5.7f), at: new(-0.5f, -0.15f, 1.25f)),
    };

    public string Name { get; }

    /// <summary>Where the player's feet start. There is room for a car here.</summary>
    public Pose Start { get; internal init; }

    /// <summary>Where a camera shows the place at its best.</summary>
    public Pose CardView { get; internal init; }

    private float RegionSize { get; init; } = 170;

    private float FogEnd { get; init; } = 1300;

    private Action<SceneObject>? AddEffects { get; init; }

    /// <summary>Models it now. Any thread may, once the <see cref="Effects.Surfaces"/> exist.</summary>
    public void Prepare() => _ = _modelled.Value;

    public SceneObject Build()
    {
        SceneObject root = BuildLooks();
        _modelled.Value.Whole.AddCollidersTo(root.AddChild("Colliders"));
        AddEffects?.Invoke(root);
        return root;
    }

    /// <summary>Without the colliders and effects, for a picture.</summary>
    public SceneObject BuildLooks()
    {
        var root = new SceneObject($"{Name} scenery");
        _modelled.Value.Backdrop.AddTo(root.AddChild("Backdrop")).CastsShadows = false;
        foreach (Model region in _modelled.Value.Regions)
            region.AddTo(root.AddChild(region.Mesh.AssetName));

        root.AddChild("Sun", localRotation: Quaternion.FromAngles(42, -52, 0)).Add(new Light { Kind = LightKind.Sun });
        root.Add(new Atmosphere { FogStart = 160, FogEnd = FogEnd });
        return root;
    }

    private static Pose View(Vector3 from, Vector3 at) => new(from, Quaternion.Looking(at - from));

    private static bool IsBackdrop(Piece piece) => piece.Geometry.Bounds.Transformed(piece.Placement).Size.Length() > LargestLocalPiece;

    private Modelled Divide(Shape whole) => new(
        whole,
        new Shape([.. whole.Pieces.Where(IsBackdrop)]).ToModel("Backdrop"),
        [.. whole.Pieces.Where(piece => !IsBackdrop(piece)).GroupBy(RegionOf)
            .Select(region => new Shape([.. region]).ToModel($"Region {region.Key}"))]);

    private (int X, int Z) RegionOf(Piece piece)
    {
        Vector3 cell = Vector3.Transform(piece.Geometry.Bounds.Center, piece.Placement) / RegionSize;
        return (Maths.RoundToInt(cell.X), Maths.RoundToInt(cell.Z));
    }

    private sealed record Modelled(Shape Whole, Model Backdrop, Model[] Regions);
}
