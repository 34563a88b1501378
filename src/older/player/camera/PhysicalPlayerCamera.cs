/*
 * Keeps a yaw, a pitch and a wanted distance, which the mouse changes once a frame, and turns them
 * into a pose in Place. The update mode decides in which phase Place runs and how much time it is
 * given. Place circles the target of the first-person or third-person parameters, eases the
 * distance towards the wanted one, and shortens it where a sphere cast finds an obstacle. Through
 * the interface only CameraRoot gives a result; the other properties and the setters throw, and
 * look input is ignored.
 */
namespace Core.Player;

using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Orbits a physical character by the mouse, zooms by the wheel and keeps clear of obstacles. It knows no observe setups, so it cannot
/// be a player's camera.
/// </summary>
public sealed class PhysicalPlayerCamera : Component, IPlayerCamera
{
    [Authored] internal CameraParameters _fppParameters = null!;
    [Authored] internal CameraParameters _tppParameters = null!;

    /// <summary>A frame whose up axis the orbit follows.</summary>
    [Authored] internal Transform? rotationSpace;
    [Authored] internal UpdateMode updateMode = UpdateMode.AfterFrame;
    [Authored] internal bool smoothFollow;
    [Authored] internal float followSpeed = 10f;
    [Authored] internal float rotationSensitivity = 3.5f;
    [Authored] internal float yMinLimit = -20f, yMaxLimit = 80f;
    [Authored] internal bool rotateAlways = true;
    [Authored] internal bool rotateOnLeftButton, rotateOnRightButton, rotateOnMiddleButton;
    [Authored] internal float distance = 10f;
    [Authored] internal float zoomSpeed = 10f;
    [Authored] internal float zoomSensitivity = 1f;

    /// <summary>All layers together switch the blocking off.</summary>
    [Authored] internal LayerMask blockingLayers;
    [Authored] internal float blockingRadius = 1f;
    [Authored] internal float blockingSmoothTime = 0.1f;
    [Authored] internal float blockingOriginOffset;

    /// <summary>The share of the radius that is kept clear.</summary>
    [Authored] internal float blockedOffset = 0.5f;

    private float _yaw, _pitch;
    /// <summary>
    /// What the wheel asks for; distance eases towards it and may be held shorter by an obstacle.
    /// </summary>
    private float _distanceTarget;
    private float _blockedDistance = 10f, _blockedDistanceSpeed;
    /// <summary>
    /// Physics time since the last AfterUpdates: two steps of 0.02 seconds make one move of 0.04,
    /// and a frame without a step makes none.
    /// </summary>
    private float _steppedSeconds;
    /// <summary>
    /// The sum of all turns of the rotation space's up axis so far, put in front of the yaw and
    /// pitch.
    /// </summary>
    private Quaternion _upCorrection = Quaternion.Identity;
    private Vector3 _lastUp;
    private Vector3 _smoothPosition;

    public event Action<ObserveMode>? CameraModeChanged;

    /// <summary>
    /// Empty accessors let callers subscribe without an error, though the event is never raised.
    /// </summary>
    event Action<ObserveSetup>? IPlayerCamera.ObserveSetupChanged { add { } remove { } }

    /// <summary>
    /// Setting this alone swaps the parameters but leaves CameraMode as it is and raises no event;
    /// SetCameraMode keeps the two together.
    /// </summary>
    public bool FppMode { get; set; }

    public ObserveMode CameraMode { get; private set; } = ObserveMode.TPP;

    public Transform CameraRoot => Transform;

    Transform IPlayerCamera.Root => throw NoSetups();

    Camera IPlayerCamera.Camera => throw NoSetups();

    Transform IPlayerCamera.Target => throw NoSetups();

    ObserveSetup IPlayerCamera.CurentObserveSetup => throw NoSetups();

    private CameraParameters Parameters => FppMode ? _fppParameters : _tppParameters;

    private bool IsTurning => rotateAlways
        || (rotateOnLeftButton && Mouse.IsHeld(MouseButton.Left))
        || (rotateOnRightButton && Mouse.IsHeld(MouseButton.Right))
        || (rotateOnMiddleButton && Mouse.IsHeld(MouseButton.Middle));

    public void UpdateTransform() => Place(Clock.DeltaTime);

    public void SetCameraMode(ObserveMode mode)
    {
        (CameraMode, FppMode) = (mode, mode == ObserveMode.FPP);
        // Raised after both properties are set, and also when the mode is the same as before.
        CameraModeChanged?.Invoke(mode);
    }

    public void SwitchCameraMode() => SetCameraMode(CameraMode == ObserveMode.FPP ? ObserveMode.TPP : ObserveMode.FPP);

    // The pitch is signed: a view slightly upwards would otherwise read as over 300, and be clamped to straight down.
    public void SetAngles(Quaternion rotation) => SetAngles(rotation.Angles.Y, Maths.DeltaAngle(0f, rotation.Angles.X));

    /// <summary>
    /// Takes the angles as they are; the pitch limits are applied only when the mouse turns the
    /// view.
    /// </summary>
    public void SetAngles(float yaw, float pitch) => (_yaw, _pitch) = (yaw, pitch);

    void IPlayerCamera.LookInput(Vector2 input)
    {
    }

    void IPlayerCamera.SetObserveSetup(ObserveSetup observeSetup) => throw NoSetups();

    void IPlayerCamera.SetFieldOfView(float degrees) => throw NoSetups();

    void IPlayerCamera.ResetObserveSetup() => throw NoSetups();

    protected override void WhenCreated()
    {
        // The orbit takes over the angles, place and distance that the template gives it, so that
        // the first frame does not jump.
        SetAngles(Transform.Rotation);
        (_distanceTarget, _smoothPosition, _lastUp) = (distance, Transform.Position, rotationSpace?.Up ?? Vector3.Up);
    }

    protected override void EachFrame()
    {
        // The mouse is read once a frame whatever the update mode, as the physics steps may run
        // several times a frame or not at all.
        ReadMouse();
        if (updateMode == UpdateMode.PerFrame)
            UpdateTransform();
    }

    protected override void EachPhysicsStep()
    {
        _steppedSeconds += Clock.DeltaTime;
        if (updateMode == UpdateMode.PerPhysicsStep)
            UpdateTransform();
    }

    protected override void AfterUpdates()
    {
        if (updateMode == UpdateMode.AfterFrame)
            UpdateTransform();
        else if (updateMode == UpdateMode.AfterPhysicsFrame && _steppedSeconds > 0f)
            Place(_steppedSeconds);

        _steppedSeconds = 0f;
    }

    private static NotImplementedException NoSetups() => new("The physical orbit camera has no observe setups.");

    private void ReadMouse()
    {
        if (IsTurning)
        {
            Vector2 turn = MouseLook.Delta(rotationSensitivity);
            SetAngles(_yaw + turn.X, Maths.Clamp(_pitch + turn.Y, yMinLimit, yMaxLimit));
        }

        // Only the direction of the wheel counts, so each frame with a scroll changes the distance
        // by zoomSensitivity; scrolling up brings the camera closer.
        float zoom = -MathF.Sign(InputAxes.Read("Mouse ScrollWheel")) * zoomSensitivity;
        // The limits are those of the current view, so a change of view pulls the wanted distance
        // into the new range in the next frame.
        _distanceTarget = Maths.Clamp(_distanceTarget + zoom, Parameters.MinDistance, Parameters.MaxDistance);
    }

    private void Place(float seconds)
    {
        var rotation = Quaternion.FromAngles(_pitch, _yaw, 0f);
        if (rotationSpace is not null)
        {
            // Only the change since the last call is added, which carries the view along with a
            // tilting frame without resetting its yaw.
            _upCorrection = Quaternion.FromTo(_lastUp, rotationSpace.Up) * _upCorrection;
            (rotation, _lastUp) = (_upCorrection * rotation, rotationSpace.Up);
        }

        // At a speed of 10 and 0.02 seconds, a distance of 10 with a goal of 5 becomes 9.
        distance = Maths.Lerp(distance, _distanceTarget, zoomSpeed * seconds);
        _smoothPosition = Maths.Lerp(_smoothPosition, Parameters.Target.Position, smoothFollow ? followSpeed * seconds : 1f);
        Vector3 centre = _smoothPosition + rotation * Parameters.Offcet;
        Vector3 back = rotation * Vector3.Back;
        // Comes after the easing, so the obstacle has the last word; the shortened distance is
        // also where the next call eases from.
        if (blockingLayers != LayerMask.All)
            distance = MathF.Min(distance, RoomBehind(centre, back));

        Transform.SetPose(centre + back * distance, rotation);
    }

    private float RoomBehind(Vector3 centre, Vector3 back)
    {
        // The cast stops one radius short, as the front of the sphere then reaches the wanted
        // distance: 9 for a distance of 10, a radius of 1 and no origin offset.
        float reach = blockingOriginOffset + _distanceTarget - blockingRadius;
        // With a free view the blocked distance is reset to the wanted one, so the next obstacle
        // draws the camera in from there.
        if (reach <= 0f || !Cast.Sphere(centre - back * blockingOriginOffset, blockingRadius, back, out RayHit hit, reach, blockingLayers))
            return _blockedDistance = _distanceTarget;

        // Measured from the centre, hence without the origin offset. A hit at 3 with radius 1 puts
        // the surface at 4 straight behind, and an offset of 0.5 leaves room for 3.5.
        float room = hit.Distance + blockingRadius * (1f - blockedOffset) - blockingOriginOffset;
        return _blockedDistance = Maths.SmoothDamp(_blockedDistance, room, ref _blockedDistanceSpeed, blockingSmoothTime);
    }

    /// <summary>One view: the point that it circles, an offset from that along the view's axes, and the limits of the zoom.</summary>
    public sealed record CameraParameters(Transform Target, Vector3 Offcet, float MinDistance, float MaxDistance);
}
