/*
 * Draws the showroom through the real engine and takes pictures of it, once for the whole yard and
 * once for off-screen capture. The first scenario moves the comet, steps through the quality
 * levels and ends at night; the second checks pixels of a captured texture before hanging another
 * capture in the scene. Each starts its own engine before building a showroom.
 */
namespace Tarnwick.Scenarios.Showroom;

using Tarnwick.Engine.Rendering;

public sealed class DrawingScenarios
{
    [Scenario("drawing")]
    public void EverythingThatCanBeDrawn()
    {
        using var engine = TestEngine.Start();
        var showroom = new DrawingShowroom();
        showroom.Look(from: new Vector3(0f, 3f, -8.5f), at: new Vector3(0f, 2.2f, 3f));
        // One frame runs for each move, so the trail grows from 150 close points. At 0.06 radians
        // a frame the comet makes about 1.4 turns.
        for (int frame = 0; frame < 150; frame++)
        {
            showroom.Comet.Transform.Position = new Vector3(MathF.Cos(frame * 0.06f) * 2f - 3f, MathF.Sin(frame * 0.06f) + 5f, 6f);
            engine.RunFrames();
        }

        Assert.True(showroom.Comet.IsVisible);
        // Level 2 comes last because the close and night pictures below are taken at whatever
        // level the loop leaves behind.
        foreach (int level in (int[])[0, 1, 3, 2])
        {
            DrawingQuality.Level = level;
            engine.Picture($"quality-{level}");
        }

        showroom.Look(from: new Vector3(-2.6f, 1.7f, -2.2f), at: new Vector3(-2f, 0.9f, 3f));
        engine.Picture("close");

        showroom.FallNight();
        showroom.Look(from: new Vector3(0f, 3f, -8.5f), at: new Vector3(0f, 2.2f, 3f));
        engine.Picture("night");
    }

    [Scenario("drawing-capture")]
    public void ACaptureShowsOnlyItsLayerOnAClearBackdrop()
    {
        const int Layer = 2;
        using var engine = TestEngine.Start();
        var showroom = new DrawingShowroom();
        showroom.Put(ShowroomShapes.Cube, new Vector3(0.5f, 0.5f, 0f), new Material { Color = Color.Red }).SceneObject.Layer = Layer;
        Camera camera = new SceneObject("Photographer").Add(new Camera
        {
            DrawsToScreen = false,
            IsOrthographic = true,
            HalfHeight = 1f,
            VisibleLayers = LayerMask.Of(Layer),
            Backdrop = CameraBackdrop.Color,
            UsesStudioLight = true,
        });
        camera.Transform.Position = new Vector3(0f, 0f, -50f);

        Texture photo = camera.Capture(64, 64);

        // The view spans -1 to 1 both ways and the cube covers 0 to 1, so it fills one quarter.
        // Pixel 48 of 64 lies near 0.5, inside the cube, and pixel 16 near -0.5, outside it.
        Assert.True(photo[48, 48] is { R: > 0.7f, G: < 0.3f, A: 1f }, $"The top right is {photo[48, 48]}.");
        Assert.All([photo[16, 48], photo[16, 16], photo[48, 16]], pixel => Assert.Equal(0f, pixel.A));

        showroom.Look(from: new Vector3(0f, 3f, -8.5f), at: new Vector3(0f, 2.2f, 3f));
        var poster = new Material { Texture = showroom.Camera.Capture(512, 288), IsLit = false };
        Drawing.ShowOnce(ShowroomShapes.Cube, poster, Matrix4x4.CreateScale(3.2f, 1.8f, 0.1f) * Matrix4x4.CreateTranslation(0f, 3f, -3f));
        engine.Picture("poster");
    }
}
