/*
 * Registers a side scene in which capture and export tools can be tried by hand. Build sets a
 * figure, a ball and a textured box on a stage, adds the tool components to the studio, the stage
 * or the shape they work on, and ties each button to one method of one component. The Add helpers
 * prepare the tools and samples that need more setting up, and point the output paths they set at
 * Host.DataFolder.
 */
namespace Tarnwick.Data.Demos;

using CodeBase.Utilities;
using Core.Systems.InteractableSystem;
using Game.InteractiveSystem.Testing;
using Tarnwick.Data.App;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.UI;

/// <summary>A stage with a button for each tool that writes a picture or a model. All of them write into the data folder.</summary>
internal static class CaptureStudio
{
    public static void Register() => SideScenes.Register("capture-studio", Build);

    private static void Build()
    {
        Scenery.MenuBackdrop.Build();
        Camera view = SceneParts.MainCamera(Scenery.MenuBackdrop.CardView);

        var studio = new SceneObject("Studio");
        SceneObject stage = studio.AddChild("Stage", Scenery.MenuBackdrop.Start.Position, Scenery.MenuBackdrop.Start.Rotation);
        RigAnimator figure = Mannequin.Plain.AddTo(stage.AddChild("Figure"));
        SceneObject ball = Playthings.BeachBallShape().AddAsChild(stage, "Ball").SceneObject;
        ball.Transform.LocalPosition = new Vector3(1.3f, 0.5f, 0f);
        ball.Add(new MeshOptimizerTester { QualityPingPongSpeed = 25f, QualityUpdateThreshold = 2f });

        MeshVisual sample = AddSample(stage);
        // The arguments run from top to bottom: the Avatar line adds the AvatarsCreator that the
        // Offer line then requires, so keep them in this order.
        Node tools = Ui.Panel(
            Ui.Heading("Write to the data folder"),
            Tool("Screenshot", Icons.Camera, AddScreenshotCamera(studio, view), static camera => camera.TakeScreenshot()),
            Tool("Avatar", Icons.Picture, studio.Add(Avatars()), static avatars => avatars.CreateAvatar()),
            Tool("Offer", Icons.Picture, studio.Require<AvatarsCreator>(), static avatars => avatars.CreateOffer()),
            Tool("Material", Icons.File, studio.Add(new ShaderMaterialToPNGExporter { shaderGraphMaterial = sample.Material }),
                static exporter => exporter.RenderAndSave()),
            Tool("Texture", Icons.File, sample.SceneObject.Add<TestTextureExport>(), static exporter => exporter.Export()),
            Tool("Damage mask", Icons.File, studio.Add(new ExportDamageAsTexture { _texture = Stain() }), static mask => mask.Export()),
            Tool("Stump masks", Icons.Ragdoll, AddPainter(studio, figure), static painter => painter.ExportAllButton()),
            Tool("FBX model", Icons.Export, stage.Add<TestExport>(), static exporter => exporter.Export()));
        Node lastFile = Ui.Row(Ui.Text("Nothing is written yet.").As(out Label line))
            .Padding(Theme.LargeGap, Theme.SmallGap).Background(Theme.Glass).At(Spot.BottomLeft, Theme.HugeGap);
        Ui.Screen("Tools", tools.Width(300f).At(Spot.Left, Theme.HugeGap), lastFile)
            .With(new NeedsCursor()).With(new LastCaptureLine { _line = line });
    }

    /// <summary>
    /// Pairs a button with one component. The tool is handed to the callback as its own type, so
    /// the lambdas can be static and capture nothing.
    /// </summary>
    private static Node Tool<T>(string name, Sprite icon, T tool, Action<T> use) where T : Component =>
        Ui.Button(name, icon).Along(Align.Start).OnClick(tool, use);

    /// <summary>
    /// An empty _projectFolder would make the path relative to the working folder; this puts the
    /// pictures under DataFolder, still within the subfolders that AvatarsCreator appends.
    /// </summary>
    private static AvatarsCreator Avatars() => new() { _projectFolder = Host.DataFolder };

    /// <summary>
    /// Added disabled, and its button calls TakeScreenshot without enabling it.
    /// </summary>
    private static ScreenshotCamera AddScreenshotCamera(SceneObject studio, Camera view) => studio.Add(new ScreenshotCamera
    {
        IsEnabled = false,
        _camera = view,
        _screenshotWidth = 960,
        _screenshotHeight = 540,
        _scale = 2,
        _savePath = Host.DataFolder,
    });

    private static MeshVisual AddSample(SceneObject stage)
    {
        var planks = new TexturePainter(128, Palette.Orange).Grain(boards: 4, shade: 0.25f).ToTexture("Planks");
        MeshVisual sample = Shapes.Box(0.7f, 0.7f, 0.7f).At(-1.2f, 0.35f, 0f).AddAsChild(stage, "Sample");
        // Gives the box a material of its own, which the Material tool exports; vertex colours are
        // ignored so that they do not tint the planks.
        sample.Material = new Material { Texture = planks, VertexColors = VertexColorUse.Ignored };
        sample.SceneObject.Add<TestUV2>();
        // The copy keeps the new coordinates off a mesh that other shapes might share.
        sample.Mesh = sample.Mesh!.Copy();
        // Projects the texture from the sides: a face across Z gets X along its width, a face
        // across X gets Z, and Y is the height on both. A point at (0.2, 0.3, 0.1) gets (0.3,
        // 0.3).
        sample.Mesh.Uvs = [.. sample.Mesh.Positions.Select(place => new Vector2(place.X + place.Z, place.Y))];
        return sample;
    }

    private static Texture Stain() =>
        new TexturePainter(64, Color.Clear).Disc(new Vector2(0.5f, 0.5f), 0.3f, Palette.Red, softness: 0.1f).ToTexture("Stain");

    private static InjuryPainter AddPainter(SceneObject studio, RigAnimator figure)
    {
        // Searched from the animator's parent, so the skin is found even when it lies beside the
        // animator and not under it.
        SceneObject body = figure.Transform.Parent!.GetInChildren<SkinnedVisual>()!.SceneObject;
        body.Add<RecalculateSkinnedMeshData>();
        return studio.AddChild("Injury painter").Add(new InjuryPainter
        {
            _animator = figure,
            _targetPaintable = body.GetOrAdd<PaintSurface>(),
            _decals = [new PaintBrush(Palette.Red, radius: 0f)],
            _radius = 0.14f,
            _exportName = "Mannequin",
            _exportDirectoryPath = Path.Combine(Host.DataFolder, "Masks"),
        });
    }
}
