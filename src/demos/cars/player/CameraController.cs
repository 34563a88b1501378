/*
 * Ties the camera rig to a car, remembers the chosen view and moves the mount between views.
 * Initialize hooks the car's events, gets a camera, restores the saved view and sets the rig on
 * the car; Uninitialize and WhenDestroyed unhook it. SetNextCamera and a connected trailer start a
 * Glide, which replaces one still running, while a fast update jumps to the pose. Both work on
 * LocalCameraPos, the base to which PlaceMount adds its shifts.
 */
namespace Kestrow;

using Tarnwick.Engine.Rendering;

/// <summary>
/// The kit's chase and cockpit camera. Its own object rides on the car; below it are a yaw pivot, a pitch pivot and the camera's mount.
/// </summary>
public sealed partial class CameraController : InitializePlayer
{
    private const float ArrivedDistanceSquared = 1e-10f;
    /// <summary>
    /// Two rotations closer than about 0.16 degrees count as equal. The absolute dot product is
    /// compared, because a quaternion and its negative are the same rotation.
    /// </summary>
    private const float ArrivedDot = 0.999999f;

    public CarControllerInput? UserControl;
    public List<CameraPreset> CameraPresets = [];
    public Transform HorizontalRotation = null!;
    public Transform VerticalRotation = null!;
    public Transform CameraParentTransform = null!;
    public Camera? MainCamera;
    public float ChangeCameraSpeed = 5f;
    public int PlayerIndex;

    private Routine? _softMove;
    /// <summary>
    /// The lens as it was before the car, given back in Uninitialize.
    /// </summary>
    private float _preInitializedFov;

    /// <summary>
    /// It is -1 until WhenCreated runs, and ActivePreset must not be read before then.
    /// </summary>
    public int ActivePresetIndex { get; private set; } = -1;

    public CameraPreset ActivePreset => CameraPresets[ActivePresetIndex];

    /// <summary>Where the mount belongs, before walls, sway and shake move it.</summary>
    public Vector3 LocalCameraPos { get; private set; }

    private string PreferenceKey => $"CameraIndex{PlayerIndex}";

    /// <summary>
    /// A trailer counts in full: a car of 5 with a trailer of 12 gives 17, which moves the mount
    /// towards the pose for large vehicles.
    /// </summary>
    private float VehicleSize => (Car?.Size ?? 0f) + (Car?.ConnectedTrailer?.Size ?? 0f);

    private Transform? Cockpit => ActivePreset.IsFirstPerson ? Car?.FirstPersonCameraPos : null;

    /// <summary>
    /// Prefers the driver's seat, then the centre of the car's bounds, then the rig's own place, so
    /// there is a point even without a car.
    /// </summary>
    private Vector3 TargetPoint => Cockpit?.Position ?? Car?.Transform.PointToWorld(Car.Bounds.Center) ?? Transform.Position;

    public override bool Initialize(VehicleController? vehicle)
    {
        base.Initialize(vehicle);
        if (Car is not { } car)
            return IsInitialized;

        car.OnConnectTrailer += SoftMoveCamera;
        car.AfterResetVehicleAction += FollowReset;
        if (!MainCamera.IsAlive())
        {
            MainCamera = KitCamera.FindOrCreate();
            MainCamera.MountOn(CameraParentTransform);
        }

        _preInitializedFov = MainCamera.FieldOfView;
        // Starting from 0 would make the first physics step see the whole speed as a gain and
        // throw the mount back.
        _prevCarSpeed = car.CurrentSpeed;
        ActivePresetIndex = Preferences.GetIndex(PreferenceKey, CameraPresets.Count);
        CentrePivots();
        UpdateActiveCamera(fastCameraRotation: true);
        Transform.SetPose(TargetPoint, car.Transform.Rotation);
        return IsInitialized;
    }

    public override void Uninitialize()
    {
        // Goes before the base call, while Car is still there to be unhooked.
        if (LeaveCar())
            MainCamera.IfAlive()?.FieldOfView = _preInitializedFov;

        base.Uninitialize();
    }

    public void SetNextCamera()
    {
        ActivePresetIndex = (ActivePresetIndex + 1) % CameraPresets.Count;
        // Only cockpit views shift the yaw pivot sideways, so a chase view would keep the shift if
        // it were not cleared here.
        _limitedHorizontalRotation = 0f;
        HorizontalRotation.LocalPosition = Vector3.Zero;
        SoftMoveCamera();
        // Saved last, because SoftMoveCamera may step past cockpit views; what is stored is the
        // view really in use.
        Preferences.SetInt(PreferenceKey, ActivePresetIndex);
    }

    public void SoftMoveCamera() => SoftMoveCamera(needCheckObstacles: true);

    public void SoftMoveCamera(bool needCheckObstacles)
    {
        // Only settles which view is active; the pose is left for the glide to reach.
        UpdateActiveCamera(fastCameraRotation: false);
        _softMove?.Stop();
        _softMove = StartRoutine(Glide(needCheckObstacles));
    }

    public void UpdateActiveCamera(bool fastCameraRotation)
    {
        // At most once round, as there may be nothing but cockpit views.
        bool lacksCockpit = Car is { FirstPersonCameraPos: null };
        for (int skipped = 0; lacksCockpit && ActivePreset.IsFirstPerson && skipped < CameraPresets.Count; skipped++)
            ActivePresetIndex = (ActivePresetIndex + 1) % CameraPresets.Count;

        if (!fastCameraRotation)
            return;

        if (ActivePreset.EnableRotation)
            CentrePivots();

        LocalCameraPos = ActivePreset.GetLocalPosition(VehicleSize);
        CameraParentTransform.SetLocalPose(LocalCameraPos, ActivePreset.GetLocalRotation(VehicleSize));
    }

    protected override void WhenCreated()
    {
        CameraPresets.ForEach(static preset => preset.Init());
        ActivePresetIndex = 0;
        UpdateActiveCamera(fastCameraRotation: true);
    }

    protected override void WhenStarted()
    {
        UserControl?.OnChangeViewAction += SetNextCamera;
        base.WhenStarted();
    }

    protected override void WhenDestroyed()
    {
        UserControl?.OnChangeViewAction -= SetNextCamera;
        LeaveCar();
    }

    /// <summary>
    /// Tells whether there was a car, and so a lens to give back. A second call does no harm, as
    /// removing a handler that is not there does nothing.
    /// </summary>
    private bool LeaveCar()
    {
        Car?.OnConnectTrailer -= SoftMoveCamera;
        Car?.AfterResetVehicleAction -= FollowReset;
        return Car is not null;
    }

    private void FollowReset()
    {
        // A reset can move the car far in one step, so the rig jumps along. The angles are centred
        // only when the driver is not holding a view of his own.
        Transform.Position = TargetPoint;
        if (ActivePreset.EnableRotation && _timerAfterMouseMove <= 0f)
            UpdateActiveCamera(fastCameraRotation: true);
    }

    // It goes on from where the mount belongs, not from where it is: with sway and shake added, it would never arrive.
    private IEnumerator<Wait> Glide(bool checksObstacles)
    {
        (Vector3 position, Quaternion rotation) = (ActivePreset.GetLocalPosition(VehicleSize), ActivePreset.GetLocalRotation(VehicleSize));
        // Place and rotation must both arrive before the glide ends. The target was read once at
        // the start, so a change in vehicle size needs a new glide.
        while (Vector3.DistanceSquared(LocalCameraPos, position) >= ArrivedDistanceSquared
            || MathF.Abs(Quaternion.Dot(CameraParentTransform.LocalRotation, rotation)) <= ArrivedDot)
        {
            // A share of the way still left, so the glide slows towards its end: at a speed of 5,
            // a frame of 0.02 s covers a tenth.
            float share = ChangeCameraSpeed * Clock.DeltaTime;
            LocalCameraPos = Maths.Lerp(LocalCameraPos, position, share);
            CameraParentTransform.LocalRotation = Maths.Lerp(CameraParentTransform.LocalRotation, rotation, share);
            PlaceMount(checksObstacles);
            yield return Wait.NextFrame;
        }
    }
}
