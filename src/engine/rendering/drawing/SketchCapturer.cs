namespace Tarnwick.Engine.Rendering;

/// <summary>Captures without a GPU: every mesh in view is a flat rectangle of its colour, which is enough to judge the framing.</summary>
internal sealed class SketchCapturer : ICameraCapturer
{
    private const int BoxCorners = 8;

    public Texture Capture(Camera camera, int width, int height)
    {
        var picture = new Texture(width, height) { Repeats = false };
        picture.Fill(camera.Backdrop == CameraBackdrop.Sky ? (Atmosphere.Active?.Sky ?? SkyMaterial.Day).Horizon : camera.BackdropColor);

        var viewpoint = camera.ViewpointFor((float)width / height);
        var volume = new ViewVolume(viewpoint);
        var farthestFirst = Visual.All.OfType<SurfaceVisual>()
            .Where(visual => camera.VisibleLayers.Contains(visual.SceneObject.Layer) && volume.Touches(visual.WorldBounds))
            .OrderByDescending(visual => viewpoint.ToViewport(visual.WorldBounds.Center).Z);

        foreach (var visual in farthestFirst)
            Sketch(picture, viewpoint, visual);

        return picture;
    }

    private static void Sketch(Texture picture, Viewpoint viewpoint, Visual visual)
    {
        var box = visual.WorldBounds;
        var (min, max) = (Vector3.One, Vector3.Zero);
        for (var corner = 0; corner < BoxCorners; corner++)
        {
            var seen = viewpoint.ToViewport(box.Min + box.Size * new Vector3(corner & 1, (corner >> 1) & 1, corner >> 2));
            (min, max) = (Vector3.Min(min, seen), Vector3.Max(max, seen));
        }

        var pixel = Pixel.From(visual.MaterialAt(0).Color * visual.Tint);
        var (left, right) = (ToPixels(min.X, picture.Width), ToPixels(max.X, picture.Width));
        for (var y = ToPixels(min.Y, picture.Height); y < ToPixels(max.Y, picture.Height) && left < right; y++)
            Array.Fill(picture.Pixels, pixel, y * picture.Width + left, right - left);
    }

    private static int ToPixels(float share, int size) => (int)MathF.Round(Math.Clamp(share, 0f, 1f) * size);
}
