/*
 * Photographs a scene object with a temporary camera and keeps the picture as a texture and a
 * sprite. Options are set first; Create then loads the camera, isolates the target on one render
 * layer, finds its box, places the camera and takes the screenshot. Afterwards the camera is
 * destroyed and the layers are put back, whatever the outcome. The target, the camera and the box
 * are shared state that the measuring and logging methods read, so those work only once Create has
 * set them.
 */
using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Engine.UI;

/// <summary>Takes one picture of a scene object, from a fixed angle and with the object filling the frame.</summary>
public sealed partial class PreviewCreator
{
    /// <summary>
    /// In an orthographic view the distance does not change the size of the picture; it only has to
    /// keep the object in front of the camera.
    /// </summary>
    private const float OrthographicDistance = 50f;
    private const float HeadMarkerSize = 0.06f;
    /// <summary>
    /// A lower limit for the orthographic half height and for the divisor of the perspective
    /// distance, so that neither reaches zero.
    /// </summary>
    private const float SmallestSpread = 0.01f;

    /// <summary>
    /// The layer of each node before isolation. TryApplyIsolation fills it and ClearIsolation
    /// empties it.
    /// </summary>
    private readonly List<(SceneObject Object, int Layer)> _isolationObjectOriginalLayerPairs = [];
    private LayerMask _isolationCameraOriginalCullingMask;

    public SceneObject TargetObject { get; set; } = null!;

    public bool CameraIsOrthographic { get; set; } = true;

    public bool FocusHorizontalOnlyFitIsEnabled { get; set; }

    public bool FocusBothHaveToFitIsEnabled { get; set; }

    /// <summary>
    /// The share of the frame that the object may fill, as a fraction: 0.99 leaves about one
    /// hundredth free. It divides the extent in an orthographic view and narrows the angle in a
    /// perspective one. It must not be zero.
    /// </summary>
    public float FocusVerticalAnglePercent { get; set; } = 0.99f;

    public float FocusHorizontalAnglePercent { get; set; } = 0.99f;

    public Vector3 CameraLookAngle { get; set; }

    public Quaternion CameraLookRotation => Quaternion.FromAngles(CameraLookAngle);

    public bool IsolationIsEnabled { get; set; } = true;

    public int IsolationRenderLayer { get; set; } = Layers.NoRay;

    /// <summary>Parts that are drawn, but need not fit into the picture.</summary>
    public List<SceneObject> ObjectsToExcludeFromBoundsCalculation { get; } = [];

    public bool DebugLoggingIsEnabled { get; set; }

    public Camera Camera { get; private set; } = null!;

    public Bounds TargetBounds { get; private set; }

    public (int Width, int Height) ResultTextureSize { get; set; } = (512, 512);

    /// <summary>None when a character could not be framed.</summary>
    public Texture? ResultTexture { get; private set; }

    public Sprite? ResultSprite { get; private set; }

    /// <summary>
    /// The cast comes before the division; with whole numbers 512 by 1024 would give 0 instead of
    /// 0.5.
    /// </summary>
    private float Aspect => (float)ResultTextureSize.Width / ResultTextureSize.Height;

    public static PreviewCreator Make() => new();

    public static Vector2 CalculateProjectedBoundsSize(Bounds box, Transform camera) =>
        BoundsUtility.CalculateProjectedSize([box], camera, box.Center, out _);

    public PreviewCreator Create(SceneObject target)
    {
        TargetObject = target;
        Create();
        return this;
    }

    public void Create()
    {
        SceneObject studio = AssetUtility.LoadPreviewCameraPrefab().Instantiate();
        // The finally block also covers the early return and any exception, so the target does not
        // stay on the isolation layer.
        try
        {
            Camera = studio.Require<Camera>();
            TryApplyIsolation();
            // A character is posed and boxed by its head; anything else gets the box of its
            // renderers. A null box ends the work before a picture is taken.
            Bounds? framed = TargetObject.Get<Being>() is { } being ? HeadBox(being) : BoundsUtility.CalculateWithRenderers(TargetObject);
            if (framed is not { } box)
                return;

            TargetBounds = box;
            Frame();
            ResultTexture = ScreenshotUtility.TakeScreenshot(Camera, ResultTextureSize.Width, ResultTextureSize.Height);
            ResultSprite = Sprite.From(ResultTexture);
        }
        finally
        {
            studio.Destroy();
            ClearIsolation();
        }
    }

    public void TryApplyIsolation()
    {
        if (!IsolationIsEnabled)
            return;

        // The old mask and layers are recorded before they are overwritten. Both changes are
        // needed: the mask limits the camera to one layer, and the move puts the whole tree on it.
        // Other objects already on that layer are still drawn.
        _isolationCameraOriginalCullingMask = Camera.VisibleLayers;
        Camera.VisibleLayers = LayerMask.Of(IsolationRenderLayer);
        _isolationObjectOriginalLayerPairs.AddRange(
            TargetObject.Transform.Tree().Select(node => (node.SceneObject, node.SceneObject.Layer)));
        TargetObject.SetLayerOfTree(IsolationRenderLayer);
        Log.Warning("Using layers to isolate objects for preview creation, watch out.");
    }

    public void ClearIsolation()
    {
        if (IsolationIsEnabled)
            Camera?.VisibleLayers = _isolationCameraOriginalCullingMask;

        // Layers are restored from the list and not by the flag, so they return even if isolation
        // has been switched off since. As the list is then cleared, a second call moves nothing.
        foreach ((SceneObject moved, int layer) in _isolationObjectOriginalLayerPairs)
            moved.Layer = layer;

        _isolationObjectOriginalLayerPairs.Clear();
    }

    private static Bounds? HeadBox(Being being)
    {
        if (being.GetInChildren<RigAnimator>() is not { IsHuman: true } animator)
        {
            Log.Error($"Character {being.SceneObject.Name} does not have a valid humanoid animator.");
            return null;
        }

        // The idle pose has to be applied before the bone is read, because the pose decides where
        // the head is.
        animator.Show(AssetUtility.LoadCharacterIdleAnimationClip());
        if (BoneUtility.GetBone(animator, HumanBone.Head) is not { } head)
        {
            Log.Error($"Could not find head bone for character: {being.SceneObject.Name}.");
            return null;
        }

        var marker = new Bounds(head.Position, new Vector3(HeadMarkerSize));
        // The small marker guarantees a box even without a ragdoll collider; if the head has some,
        // the first one enlarges it.
        return being.RagdollAnimator.Bone(HumanBone.Head)?.Colliders is [var skull, ..] ? marker.Including(skull.Bounds) : marker;
    }

    private void Frame()
    {
        Camera.IsOrthographic = CameraIsOrthographic;
        if (DebugLoggingIsEnabled)
            LogRenderersDebug("BEFORE exclusion");

        Transform view = Camera.Transform;
        // The rotation comes before the measuring, because width and height are taken along the
        // camera's own axes. The offset is then applied along the same axes to find the point to
        // look at.
        view.Rotation = CameraLookRotation;
        Vector2 size = MeasureWithoutExcluded(out Vector2 offset);
        Vector3 middle = TargetBounds.Center + view.Right * offset.X + view.Up * offset.Y;
        if (!CameraIsOrthographic)
        {
            view.Position = middle - view.Forward * PerspectiveDistance(size);
            return;
        }

        // Both values are half heights, the unit of the orthographic camera, so the width is first
        // divided by the aspect. A 4 by 2 object in a square picture at 0.99 gives about 2.02 and
        // 1.01. Fitting both takes 2.02; the default takes 1.01, which fits the height and lets
        // the sides run out of the frame.
        Vector2 halfHeights = new Vector2(size.X / FocusHorizontalAnglePercent / Aspect, size.Y / FocusVerticalAnglePercent) / 2f;
        view.Position = middle - view.Forward * OrthographicDistance;
        Camera.HalfHeight = MathF.Max(Fitting(halfHeights.X, halfHeights.Y), SmallestSpread);
        if (DebugLoggingIsEnabled)
            LogOrthographicResult(size, offset, halfHeights);
    }

    private Vector2 MeasureWithoutExcluded(out Vector2 offset)
    {
        // This only reports the unsupported case; the measuring goes on.
        if (ObjectsToExcludeFromBoundsCalculation.Exists(excluded => !excluded.IsActive))
            Log.Error("[PreviewCreator] Switched-off objects in the exclusion list are not supported yet.");

        IEnumerable<Bounds> boxes = TargetObject.GetAllInChildren<Visual>().Where(Counts).Select(visual => visual.WorldBounds);
        return BoundsUtility.CalculateProjectedSize(boxes, Camera.Transform, TargetBounds.Center, out offset);
    }

    /// <summary>
    /// Covers the excluded object's whole subtree, not just the object itself.
    /// </summary>
    private bool IsExcluded(Visual visual) =>
        ObjectsToExcludeFromBoundsCalculation.Exists(excluded => visual.Transform.IsWithin(excluded.Transform));

    private bool Counts(Visual visual) =>
        visual.SceneObject.IsActiveInScene && BoundsUtility.CountsTowardBounds(visual) && !IsExcluded(visual);

    private float PerspectiveDistance(Vector2 size)
    {
        // The distance at which an extent fills an angle: 2 units at 90 degrees need 2 / (2 * tan
        // 45°) = 1. A smaller angle moves the camera back.
        static float DistanceFor(float extent, float radians) => extent / MathF.Max(2f * MathF.Tan(radians / 2f), SmallestSpread);

        float vertical = Camera.FieldOfView * Maths.DegreesToRadians;
        // The camera gives the vertical angle only. The aspect scales its tangent, not the angle:
        // 90 degrees at aspect 2 becomes about 127, not 180.
        float horizontal = 2f * MathF.Atan(Aspect * MathF.Tan(vertical / 2f));
        return Fitting(
            DistanceFor(size.X, horizontal * FocusHorizontalAnglePercent), DistanceFor(size.Y, vertical * FocusVerticalAnglePercent));
    }

    /// <summary>
    /// Serves half heights and distances alike, since a larger value shows more in both cases; that
    /// is why the maximum makes both directions fit. That flag wins over the horizontal one, and
    /// with neither set the height decides.
    /// </summary>
    private float Fitting(float horizontal, float vertical) =>
        FocusBothHaveToFitIsEnabled ? MathF.Max(horizontal, vertical) : FocusHorizontalOnlyFitIsEnabled ? horizontal : vertical;
}
