namespace Tarnwick.Data;

using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Photographs content for its cards, one picture a frame.</summary>
internal static class PictureStudio
{
    /// <summary>Nothing else is on this layer, so the scene that is running stays out of the picture.</summary>
    private const int StageLayer = 31;

    private const int PortraitSide = 256;
    private const float PortraitFieldOfView = 24f;
    private const float PortraitMargin = 1.06f;

    private static readonly Queue<Action> Orders = [];

    static PictureStudio()
    {
        Runtime.OnReset(Orders.Clear);
        FrameLoop.On(FramePhase.End, () =>
        {
            if (Orders.TryDequeue(out Action? order))
                order();
        });
    }

    public static bool IsBusy => Orders.Count > 0;

    /// <summary>A sprite that shows its picture as soon as that is ready.</summary>
    public static Sprite Order(string name, Portrait portrait)
    {
        Texture? picture = PictureAlbum.TryLoad(name);
        if (picture is null)
            Orders.Enqueue(() => PictureAlbum.Keep(name, picture = Take(portrait)));
        return Sprite.OnDemand(() => picture);
    }

    /// <summary>For one who needs a texture at once: it is clear until the picture has been taken into it.</summary>
    public static Texture OrderTexture(Portrait portrait)
    {
        var canvas = new Texture(PortraitSide, PortraitSide) { Repeats = false };
        Orders.Enqueue(() =>
        {
            Take(portrait).Pixels.CopyTo(canvas.Pixels);
            canvas.MarkChanged();
        });
        return canvas;
    }

    /// <summary>Takes the picture at once, so not for use while something is being built or drawn.</summary>
    public static Texture Take(Portrait portrait)
    {
        SceneObject subject = Template.Build(portrait.Subject!).Instantiate(null, null, KeepOnlyLooks);
        Camera camera = new SceneObject("Studio camera")
            .Add(new Camera { DrawsToScreen = false, VisibleLayers = LayerMask.Of(StageLayer) });
        try
        {
            if (portrait.View is { } view)
            {
                camera.Transform.Pose = view;
                return camera.Capture(portrait.ViewWidth, portrait.ViewWidth * 9 / 16);
            }

            Frame(camera, subject, Quaternion.FromAngles(portrait.Angles));
            return camera.Capture(PortraitSide, PortraitSide);
        }
        finally
        {
            camera.SceneObject.DestroyNow();
            subject.DestroyNow();
        }
    }

    private static void KeepOnlyLooks(SceneObject subject)
    {
        subject.SetLayerOfTree(StageLayer);
        foreach (Component component in subject.GetAllInChildren<Component>(includeInactive: true))
        {
            if (component is not (SurfaceVisual or Atmosphere or Light { Kind: LightKind.Sun }))
                component.DestroyComponentNow();
        }

        subject.SetActive(true);
    }

    /// <summary>Backs the camera away until every vertex is in view.</summary>
    private static void Frame(Camera camera, SceneObject subject, Quaternion facing)
    {
        Vector3[] points = [.. subject.GetAllInChildren<SurfaceVisual>().Where(visual => visual.IsRunning)
            .SelectMany(WorldVertices).Select(point => facing.Inverted * point)];
        Vector3 middle = Bounds.Around(points).Center;
        float slope = MathF.Tan(PortraitFieldOfView / 2f * Maths.DegreesToRadians) / PortraitMargin;
        float distance = points.Select(point => point - middle)
            .Select(offset => MathF.Max(MathF.Abs(offset.X), MathF.Abs(offset.Y)) / slope - offset.Z).DefaultIfEmpty(1f).Max();

        camera.Transform.SetPose(facing * (middle + Vector3.Back * distance), facing);
        (camera.FieldOfView, camera.Near, camera.UsesStudioLight) = (PortraitFieldOfView, distance / 10f, true);
        (camera.Backdrop, camera.BackdropColor) = (CameraBackdrop.Color, Color.Clear);
    }

    private static IEnumerable<Vector3> WorldVertices(SurfaceVisual visual) => visual switch
    {
        { Mesh: null } => [],
        SkinnedVisual skin => skin.Snapshot().Positions.Select(skin.Transform.TransformPointUnscaled),
        _ => visual.Mesh.Positions.Select(visual.Transform.PointToWorld),
    };
}
