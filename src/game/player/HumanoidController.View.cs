namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Cameras;

// Which of the humanoid's cameras is live.
public sealed partial class HumanoidController
{
    /// <summary>The head is hidden while the camera is nearer than this to it, or so many times that to a giant's.</summary>
    public const float HeadHideDistance = 0.4f;

    /// <summary>A child of the head whose up axis points out of the face, on skeletons whose head bone's own does not.</summary>
    private const string FaceMarker = "face";

    private const float EyesAheadInFlight = 0.2f;

    private readonly CloseUpVeil _veil = new();
    private FPVRagdollLookConstraint? _fpvRagdollConstraint;
    private bool _waitingForGetUpEnd;

    static HumanoidController() => Runtime.OnReset(() => IsFirstPersonStatic = false);

    /// <summary>The view that the player chose last, which carries over to whatever is controlled next.</summary>
    public static bool IsFirstPersonStatic { get; set; }

    public bool IsFirstPerson { get; private set; } = IsFirstPersonStatic;

    /// <summary>A blow or a throw goes where the player looks, also with the guard down.</summary>
    private bool FacesView => IsFirstPerson || Humanoid.IsDealingBlow || Humanoid.IsHurling;

    private Transform? Head => Humanoid.Animator.Bone(HumanBone.Head);

    private VirtualCamera TravelCamera =>
        Humanoid.MovementType == MovementType.Flying ? Humanoid.FlyMovementCamera : Humanoid.FreeLookCamera;

    protected override void ReleaseView()
    {
        _veil.Lift();
        SetActiveCamera(null);
    }

    private void TakeOverView(InputData.HumanoidActions actions)
    {
        OnPerformed(actions.SwitchViewMode, ToggleFirstPerson);
        Humanoid.RagdollLoseBalance += WatchFall;
        Humanoid.RagdollRegainBalance += WatchGetUp;
        Humanoid.MovementTypeChanged += WatchFlight;
        Humanoid.Dead += WatchFall;
        OnRelease(() =>
        {
            Humanoid.RagdollLoseBalance -= WatchFall;
            Humanoid.RagdollRegainBalance -= WatchGetUp;
            Humanoid.MovementTypeChanged -= WatchFlight;
            Humanoid.Dead -= WatchFall;
        });

        ConfigureFPVCamera();
        ApplyCurrentCamera();
    }

    private void ConfigureFPVCamera()
    {
        PlaceEyes(isFlying: Humanoid.MovementType == MovementType.Flying);
        _fpvRagdollConstraint = Humanoid.FPVCamera?.SceneObject.GetOrAdd<FPVRagdollLookConstraint>();
    }

    private void UpdateView()
    {
        if (_waitingForGetUpEnd && !Humanoid.IsGettingUp)
        {
            _waitingForGetUpEnd = false;
            Humanoid.FPVCamera?.SnapToView();
            _fpvRagdollConstraint?.Deactivate();
        }

        FaceView(FacesView);
        UpdateHeadVisibility();
        if (IsFirstPerson)
            _veil.Lift();
        else
            _veil.Follow(Humanoid, ViewSteering.View.Position);
    }

    private void UpdateHeadVisibility()
    {
        // The view is that of the last frame, which a fast flight leaves far behind.
        float reach = HeadHideDistance * MathF.Max(Humanoid.Scale, 1f);
        bool looksOut = IsFirstPerson && ViewSteering.View.SceneObject.Get<CameraDirector>() is { IsBlending: false };
        if (Head is { } head)
            Humanoid.SetHeadVisible(!looksOut && Vector3.Distance(ViewSteering.View.Position, head.Position) >= reach);
    }

    private void ToggleFirstPerson()
    {
        IsFirstPersonStatic = IsFirstPerson = !IsFirstPerson;
        ApplyCurrentCamera();
        Humanoid.RefreshRangeWeaponPoseOffsets();
    }

    /// <summary>A flying body would tip over to face it, and take the view behind it along.</summary>
    private void FaceView(bool faces) =>
        (Humanoid.RootMotionMovement.FaceMoveTargetOverride, Humanoid.FlyingMovement.FaceMoveTargetOverride) = (faces, faces && IsFirstPerson);

    private void WatchFall()
    {
        _waitingForGetUpEnd = false;
        ApplyRagdollCamera();
    }

    private void ApplyRagdollCamera()
    {
        SetActiveCamera(Humanoid.RagdollCamera);
        if (IsFirstPerson)
            _fpvRagdollConstraint?.Activate(Head?.Find(FaceMarker) ?? Head);
    }

    private void WatchGetUp()
    {
        SetActiveCamera(Humanoid.FreeLookCamera);
        _waitingForGetUpEnd = true;
    }

    private void WatchFlight(bool isFlying)
    {
        PlaceEyes(isFlying);
        ApplyCurrentCamera();
    }

    /// <summary>A flying body lies on the air, with its chest right below the view unless that is further ahead.</summary>
    private void PlaceEyes(bool isFlying) => Humanoid.FPVCamera?.Stage<ThirdPersonStage>()?.Distance = isFlying ? -EyesAheadInFlight : 0f;

    private void ApplyCurrentCamera()
    {
        if (Humanoid.IsDead || Humanoid.IsRagdollFalling)
            ApplyRagdollCamera();
        else
            SetActiveCamera(IsAiming ? Humanoid.AimCamera : TravelCamera);
    }

    /// <summary>In first person every choice becomes the first-person camera. With none, all cameras are parked.</summary>
    private void SetActiveCamera(VirtualCamera? target)
    {
        if (target is not null && IsFirstPerson)
        {
            if (Humanoid.FPVCamera is null)
                Log.Error($"The FPVCamera slot of {Humanoid.SceneObject.Name} is not assigned, so first-person view cannot activate.");
            target = Humanoid.FPVCamera ?? target;
        }

        ReadOnlySpan<VirtualCamera?> cameras =
            [Humanoid.AimCamera, Humanoid.FreeLookCamera, Humanoid.FlyMovementCamera, Humanoid.RagdollCamera, Humanoid.FPVCamera];
        foreach (VirtualCamera? camera in cameras)
        {
            if (camera != target)
                camera?.Park(Humanoid.Root);
        }

        target?.GoLive();
    }
}
