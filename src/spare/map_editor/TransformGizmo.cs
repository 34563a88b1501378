/*
 * Runs the handles around a target from one loop, EachFrame. It rebuilds the handle group when the
 * type or axes change, casts the pointer's ray to find a handle, highlights it, and passes the
 * drag to it through StartInteraction, Interact and EndInteraction. The handles write to the
 * target themselves, and the gizmo then moves to the target's new pose. Callers change the public
 * settings at any time, and the next frame picks them up.
 */
namespace SceneGizmo;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Handles around one target, by which a finger or the mouse moves, turns or scales it.</summary>
public sealed partial class TransformGizmo : Component
{
    /// <summary>With <see cref="autoScale"/>, the gizmo has its own size at this distance from the camera.</summary>
    private const float NaturalDistance = 15f;

    public HandleAxes axes = HandleAxes.XYZ;
    public HandleSpace space = HandleSpace.LOCAL;
    public HandleType type = HandleType.POSITION;
    public HandleSnappingType snappingType = HandleSnappingType.RELATIVE;

    /// <summary>As for the other two steps, 0 is off.</summary>
    public Vector3 positionSnap;
    /// <summary>
    /// In degrees.
    /// </summary>
    public float rotationSnap;
    public Vector3 scaleSnap;

    /// <summary>Keeps the gizmo's size on the screen.</summary>
    public bool autoScale;
    public float autoScaleFactor = 1f;

    /// <summary>The main camera, unless one is given before the gizmo starts.</summary>
    public Camera handleCamera = null!;
    public bool disableWhenNoTarget;

    /// <summary>The gizmo's own transform stands for no target.</summary>
    public Transform target = null!;

    public Callback startedDraggingHandle = new();
    public Callback isDraggingHandle = new();
    public Callback endedDraggingHandle = new();

    private Vector3 _previousMousePosition;
    /// <summary>
    /// The handle found under the pointer last frame, kept so that its color can be restored.
    /// </summary>
    private HandleBase? _previousAxis;
    private HandleBase? _draggingHandle;
    private HandleGroup? _handles;
    /// <summary>
    /// The settings that the present handles were made for. A difference from the current ones
    /// triggers a rebuild.
    /// </summary>
    private (HandleType Type, HandleAxes Axes) _builtFor;

    /// <summary>
    /// Holding a dragged handle is not enough: a RotationAxis gripped on its far half refuses to
    /// start.
    /// </summary>
    public bool IsInteracting => _draggingHandle is { IsInteracting: true };

    public bool IsDraggingHandleInteracting => IsInteracting;

    public bool IsPointerOverHandle { get; private set; }

    public static TransformGizmo Create(Transform target, HandleType handleType) =>
        new SceneObject("Gizmo").Add(new TransformGizmo { target = target, type = handleType });

    public void SetTarget(Transform newTarget)
    {
        target = newTarget;
        // The gizmo is switched on again when it is given a target other than itself.
        if (disableWhenNoTarget)
            SceneObject.SetActive(target != Transform);
    }

    public void SetTarget(SceneObject? newTarget) => SetTarget(newTarget?.Transform ?? Transform);

    public void SetHandleMode(int mode) => type = (HandleType)mode;

    public void SetHandleMode(HandleType mode) => type = mode;

    public void EnableXAxis(bool enable) => EnableAxis(HandleAxes.X, enable);

    public void EnableYAxis(bool enable) => EnableAxis(HandleAxes.Y, enable);

    public void EnableZAxis(bool enable) => EnableAxis(HandleAxes.Z, enable);

    public void SetAxis(HandleAxes newAxes) => axes = newAxes;

    /// <summary>Where one of the handles' axes points in the world.</summary>
    internal Vector3 ToWorld(Vector3 axis) => space == HandleSpace.LOCAL ? target.Rotation * axis : axis;

    protected override void WhenStarted()
    {
        handleCamera ??= Camera.Main!;
        SetTarget(target ?? Transform);
    }

    protected override void EachFrame()
    {
        // The handles read the target's pose, so the gizmo becomes its own target before anything
        // else runs.
        if (!target.IsAlive())
        {
            _draggingHandle = null;
            SetTarget(Transform);
        }

        // At distance 30 with a factor of 1 the scale is 2, which makes up for the gizmo looking
        // half as large.
        if (autoScale)
            Transform.LocalScale = new Vector3(
                Vector3.Distance(handleCamera.Transform.Position, Transform.Position) * autoScaleFactor / NaturalDistance);

        if (_handles is null || _builtFor != (type, axes))
            CreateHandles();

        (HandleBase? handle, Vector3 hitPoint) = GetHandle();
        HandleOverEffect(handle, hitPoint);
        Drag(handle, hitPoint);
        // Stored after Drag, so that handles are given last frame's position. The frame of the
        // press stores one too, which spares the first Interact a jump from zero.
        _previousMousePosition = GetMousePosition();
        FollowTarget();
    }

    /// <summary>
    /// Turning Y off in XYZ leaves XZ.
    /// </summary>
    private void EnableAxis(HandleAxes axis, bool enable) => axes = enable ? axes | axis : axes & ~axis;

    private void CreateHandles()
    {
        // References to the old handles are dropped along with them, which also abandons a drag in
        // progress.
        _handles?.Remove();
        (_draggingHandle, _previousAxis, _builtFor) = (null, null, (type, axes));
        _handles = type switch
        {
            HandleType.ROTATION => SceneObject.Add<RotationHandle>(),
            HandleType.SCALE => SceneObject.Add<ScaleHandle>(),
            _ => SceneObject.Add<PositionHandle>(),
        };
        _handles.Initialize(this);
    }

    private (HandleBase? Handle, Vector3 HitPoint) GetHandle()
    {
        // Nothing is found without a press, so a mouse that merely hovers highlights no handle.
        if (!PointerIsDown())
            return default;

        Ray ray = PointerRay;
        // Hits are taken nearest first, and colliders that belong to no handle or to another
        // gizmo's are skipped. If none is left, the default pair has a null handle.
        return Cast.RayAll(ray.Origin, ray.Direction, mask: LayerMask.Of(HandleBase.HandleLayer)).OrderBy(hit => hit.Distance)
            .Select(hit => (Handle: hit.Collider.GetInParents<HandleBase>(), hit.Point))
            .FirstOrDefault(picked => picked.Handle?.Gizmo == this);
    }

    private void HandleOverEffect(HandleBase? handle, Vector3 hitPoint)
    {
        IsPointerOverHandle = _draggingHandle is null && handle is not null && handle.CanInteract(hitPoint);
        // During a drag no colors are changed here, even if the pointer slides over another
        // handle.
        if (_draggingHandle is null)
            _previousAxis?.SetDefaultColor();
        if (IsPointerOverHandle)
            handle!.SetColor(HandleBase.Highlight);

        _previousAxis = handle;
    }

    private void Drag(HandleBase? handle, Vector3 hitPoint)
    {
        // Moving comes before starting, so the frame of the press only begins the drag and the
        // first Interact falls on a later frame.
        if (PointerIsDown() && IsInteracting)
        {
            _draggingHandle!.Interact(_previousMousePosition);
            isDraggingHandle.Invoke();
        }

        if (GetPointerDown() && handle is not null)
        {
            _draggingHandle = handle;
            handle.StartInteraction(hitPoint);
            startedDraggingHandle.Invoke();
        }

        // Checked last, so a press and release within one frame still start and end the drag.
        if (GetPointerUp() && _draggingHandle is { } dragged)
        {
            dragged.EndInteraction();
            _draggingHandle = null;
            endedDraggingHandle.Invoke();
        }
    }

    private void FollowTarget()
    {
        // Scaling works along the target's own axes, so its handles turn with the target even in
        // world space.
        var pose = new Pose(
            target.Position, space == HandleSpace.LOCAL || type == HandleType.SCALE ? target.Rotation : Quaternion.Identity);

        // Moving the handles' colliders is not free.
        if (pose != Transform.Pose)
            Transform.Pose = pose;
    }
}
