/*
 * Registers a side-on sandbox scene and the player template made for it, tied together by
 * PlayerPath, which Build gives to the installer so that it looks up the template Register filed.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.App;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older.Characters;
using static Tarnwick.Data.Modelling.Palette;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>A strip of ground seen from the side, for the player of the flat sandbox.</summary>
internal static class FlatScene
{
    private const string PlayerPath = "Flat player";
    private const float Depth = Sandbox2DRigidbodyFixer.Depth;

    private static readonly Scenery Strip = new("Flat strip", Model) { Start = new Pose(V(0f, 0f, Depth), Quaternion.Identity) };

    public static void Register()
    {
        Assets.ByPath.Register(PlayerPath, () => PlayerTemplate.Build(new Sandbox2DPlayer()));
        SideScenes.Register("older-2d", Build);
    }

    /// <summary>
    /// Boxes are centred, so the ground, 0.4 high at y -0.2, has its top at 0 and meets the soil at
    /// -0.4. Row's count takes in the first copy: ten trees 6 apart run from x -27 to 27, and three
    /// planks climb from y 0.95 to 2.35.
    /// </summary>
    private static IEnumerable<Shape> Model() =>
    [
        Box(64f, 0.4f, 6f).At(0f, -0.2f, Depth).Matte(Grass).Floor(),
        Box(64f, 8f, 5.8f).At(0f, -4.4f, Depth).Matte(Soil),
        Box(1f, 8f, 6f).At(30f, 4f, Depth).Matte(Brick).Wall().MirrorX(),
        Box(3f, 0.3f, 2f).At(-7.5f, 0.95f, Depth).Matte(Wood).Floor().Row(3, -3f, 0.7f, 0f),
        (Cylinder(0.2f, 2f).At(0f, 1f, 0f).Matte(DarkWood) + Cone(1.2f, 3f).At(0f, 3f, 0f).Matte(Pine))
            .At(-27f, 0f, 3f).Row(10, 6f, 0f, 0f),
    ];

    private static void Build()
    {
        OlderScenes.AddGameplay(Strip.Start).Require<PlayerInstaller>()._templatePath = PlayerPath;
        new SceneObject("Flat sandbox").Add<FlatSandbox>();
        Strip.Build();
        WaveArena.Place(OlderProps.Crate, V(8f, 0.6f, Depth));
        WaveArena.Place(OlderProps.BeachBall, V(10f, 0.6f, Depth));
        WaveArena.Place(OlderCharacters.Dummy, V(-2f, 0f, Depth), yaw: 90f);
    }
}
