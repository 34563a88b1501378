/*
 * Turns subjects into pictures for the mods, with a SeedPicture as the delegate that takes a
 * picture by index and size. OnStage wraps the subject in a stage, chooses the camera poses and
 * hands both to Of, which asks PictureStudio for the image. The subject is a function, so the
 * scene is not built when the delegate is made. Stickman and FaceOf prepare a model that wears a
 * given texture, and View makes the poses used here and for the maps.
 */
namespace Tarnwick.Data.Workshop;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Stickmen;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>Photographs the seed mods for their logos and galleries.</summary>
internal static class SeedPictures
{
    private const int WidestOnSlowMachines = 800;

    /// <summary>
    /// The first pose is close to the face, and the other two aim at the middle of the body.
    /// </summary>
    private static readonly Pose[] PersonViews =
    [
        View(from: V(0.35f, 1.5f, 0.9f), at: V(0f, 1.56f, 0f)),
        View(from: V(-1.2f, 1.3f, 2.2f), at: V(0f, 0.95f, 0f)),
        View(from: V(1.5f, 1.7f, -1.8f), at: V(0f, 0.95f, 0f)),
    ];

    private static readonly Pose[] CraftViews =
    [
        View(from: V(2.7f, 2f, 2.7f), at: V(0f, 0.7f, 0f)),
        View(from: V(-2.6f, 2.2f, -3f), at: V(0f, 0.7f, 0f)),
        View(from: V(3.9f, 1.1f, 0f), at: V(0f, 0.8f, 0f)),
    ];

    /// <summary>
    /// The direction is the target minus the camera position, so the two points must differ.
    /// </summary>
    public static Pose View(Vector3 from, Vector3 at) => new(from, Quaternion.Looking(at - from));

    /// <summary>
    /// Three views answer indexes 0 to 2. From 3 on the result is null, and neither subject nor
    /// stage is built.
    /// </summary>
    public static SeedPicture Of(Func<SceneObject> subject, IReadOnlyList<Pose> views) => (index, size) =>
        index < views.Count ? PictureStudio.Take(new Portrait { Subject = subject, View = views[index], ViewWidth = WidthFor(size) }) : null;

    /// <summary>On a round stage in a sunburst of one colour.</summary>
    public static SeedPicture OnStage(Func<SceneObject> subject, Color backdrop, bool isPerson) =>
        Of(() => Stage(subject(), backdrop, isPerson ? 0.9f : 2.5f), isPerson ? PersonViews : CraftViews);

    /// <summary>
    /// Makes a new body on each call, so the new material goes on the copy and not on the loaded
    /// asset.
    /// </summary>
    public static SceneObject Stickman(Texture face)
    {
        SceneObject body = Assets.ByAddress.Load<SceneObject>(StickmenContent.BodyAddress)!.Instantiate();
        Transform head = body.Require<Humanoid>()._faceTransform;
        head.SceneObject.SetActive(true);
        // Inactive children are included because the sides of the face may be switched off, and a
        // plain search would pass them over. Both the object and its visual must be on for a side
        // to show.
        foreach (MeshVisual side in head.GetAllInChildren<MeshVisual>(includeInactive: true))
        {
            side.SceneObject.SetActive(true);
            (side.IsEnabled, side.Material) = (true, FaceOf(face));
        }

        return body;
    }

    /// <summary>
    /// Unlit, so the drawing keeps its colours in any light, and transparent, so the head shows
    /// through where the texture is clear.
    /// </summary>
    public static Material FaceOf(Texture face) => new() { Texture = face, Blending = Blending.Transparent, IsLit = false };

    /// <summary>
    /// The value of a PictureSize is its width in pixels. Without fine shading a width of 1000
    /// becomes 800, while 640 stays.
    /// </summary>
    private static int WidthFor(PictureSize size) =>
        DrawingQuality.Current.HasFineShading ? (int)size : Math.Min((int)size, WidestOnSlowMachines);

    private static SceneObject Stage(SceneObject subject, Color backdrop, float radius)
    {
        // Rays repeat every 25.7 degrees and are about 12.8 wide, so light and dark bands come out
        // nearly equal. Another count needs another ray width to keep that.
        const int Rays = 14;
        var stage = new SceneObject("Stage");
        subject.Transform.SetParent(stage.Transform);
        subject.SetActive(true);

        // The round stage is 0.15 thick around y = -0.075, which puts its top at 0, where the
        // subject stands. The rays lie just above the floor's top at -0.15, or the floor would
        // hide them.
        Shape floor = Cylinder(60f, 0.1f).At(0f, -0.2f, 0f).Matte(backdrop)
                      + ExtrudeY([(0f, 0f), (6.5f, 58f), (-6.5f, 58f)], 0.02f, bevel: 0f)
                          .At(0f, -0.14f, 0f).Around(Rays).Matte(backdrop.Lighter())
                      + Cylinder(radius, 0.15f).At(0f, -0.075f, 0f).Matte(Palette.White);
        floor.AddAsChild(stage, "Floor");
        // Shines down and mostly towards -Z, so it lights the front that the first view shows.
        stage.AddChild("Sun", localRotation: Quaternion.FromAngles(38f, 165f, 0f)).Add(new Light { Kind = LightKind.Sun });
        // The fog is full at 45 and the floor reaches 60, so its rim is lost in the haze.
        stage.Add(new Atmosphere
        {
            FogStart = 8f,
            FogEnd = 45f,
            Sky = new SkyMaterial { Zenith = backdrop.Darker(), Horizon = backdrop.Lighter(), Nadir = backdrop.Lighter(), CloudCover = 0f },
        });
        return stage;
    }
}
