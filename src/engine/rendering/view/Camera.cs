namespace Tarnwick.Engine.Rendering;

/// <summary>What a camera starts its picture with. None draws over the cameras before it.</summary>
public enum CameraBackdrop { Sky, Color, None }

/// <summary>
/// Looks along its object's +Z. Screen points are pixels and viewport points run from 0 to 1, both from the bottom left; their z
/// is metres in front of the camera.
/// </summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    private static readonly List<Camera> Running = [];

    static Camera() => Runtime.OnReset(Running.Clear);

    /// <summary>The running camera tagged <see cref="MainTag"/>, or else the first one on screen.</summary>
    public static Camera? Main =>
        Running.Find(static camera => camera.SceneObject.Tag == MainTag) ?? Running.Find(static camera => camera.DrawsToScreen);

    public static IReadOnlyList<Camera> All => Running;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60f;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of an orthographic view, in metres.</summary>
    public float HalfHeight { get; set; } = 5f;

    public float Near { get; set; } = 0.1f;

    public float Far { get; set; } = 1500f;

    /// <summary>Replaces the lens while it is set, as during a blend between two kinds of projection.</summary>
    public Matrix4x4? CustomProjection { get; set; }

    public LayerMask VisibleLayers { get; set; } = LayerMask.All;

    public CameraBackdrop Backdrop { get; set; }

    /// <summary>Used with <see cref="CameraBackdrop.Color"/>. Its alpha is kept in captures.</summary>
    public Color BackdropColor { get; set; }

    /// <summary>Off for a camera that only takes captures.</summary>
    public bool DrawsToScreen { get; set; } = true;

    /// <summary>Cameras draw from the lowest order to the highest.</summary>
    public int Order { get; set; }

    /// <summary>Ignores the scene's sky and lights in favour of a fixed, even light, so that a thumbnail looks the same at night.</summary>
    public bool UsesStudioLight { get; set; }

    public float Aspect => Host.ScreenSize.X / Math.Max(Host.ScreenSize.Y, 1f);

    private static Vector3 ScreenScale => new(Host.ScreenSize, 1f);

    public Viewpoint ViewpointFor(float aspect) => new(
        Transform.Position,
        Transform.Rotation,
        CustomProjection ?? (IsOrthographic
            ? Viewpoint.Orthographic(HalfHeight, aspect, Near, Far)
            : Viewpoint.Perspective(FieldOfView, aspect, Near, Far)));

    public Vector3 WorldToViewport(Vector3 point) => ViewpointFor(Aspect).ToViewport(point);

    public Vector3 ViewportToWorld(Vector3 point) => ViewpointFor(Aspect).FromViewport(point);

    public Vector3 WorldToScreen(Vector3 point) => WorldToViewport(point) * ScreenScale;

    public Vector3 ScreenToWorld(Vector3 point) => ViewportToWorld(point / ScreenScale);

    /// <summary>The ray through a point of the viewport, starting on the near plane.</summary>
    public Ray RayThroughViewport(Vector2 point)
    {
        Viewpoint viewpoint = ViewpointFor(Aspect);
        Vector3 ahead = viewpoint.FromViewport(new Vector3(point, Far));
        return new Ray(viewpoint.FromViewport(new Vector3(point, Near)), -viewpoint.DirectionToEye(ahead));
    }

    public Ray RayThroughScreen(Vector2 point) => RayThroughViewport(point / Host.ScreenSize);

    public bool Sees(Bounds box) => new ViewVolume(ViewpointFor(Aspect)).Touches(box);

    /// <summary>Draws what the camera sees right now into a new texture, without the UI. The camera need not be running.</summary>
    public Texture Capture(int width, int height) => Drawing.Capturer.Capture(this, width, height);

    internal static bool AnySees(Bounds box, int layer)
    {
        foreach (Camera camera in Running)
        {
            if (camera.DrawsToScreen && camera.VisibleLayers.Contains(layer) && camera.Sees(box))
                return true;
        }

        return false;
    }

    protected override void WhenEnabled() => Running.Add(this);

    protected override void WhenDisabled() => Running.Remove(this);
}
