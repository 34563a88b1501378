/*
 * Puts the camera where the observe setup in force wants it. SetObserveSetup stores a setup,
 * passes it to the mover and the rotator and starts a tween of CameraRoot; AfterUpdates then
 * applies offset, overrides and projection every frame, in that order. The offset and the
 * projection each have a tween, and the frame steps check whether it runs before they interfere.
 * Construct has to run before the component is enabled, because WhenEnabled subscribes to the
 * settings of the service stored there.
 */
namespace Player.Core;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Tweens;

/// <summary>The older player's camera rig. It reads the setup in force anew each frame, as its owner may change it.</summary>
[RunOrder(CameraRigPart.AfterBodies + 1)]
public sealed class PlayerCamera : Component, IPlayerCamera
{
    public const float TargetDrop = 1.5f;

    private const float TargetDistance = 10f;
    private const float PreferenceStepsPerDegree = 10f;
    private const float ProjectionBlendSeconds = 0.5f;
    private const float Near = 0.1f;

    /// <summary>Close enough for eyes at a wall. From high up the distant ground would flicker with it.</summary>
    private const float NearestNear = 0.03f;
    /// <summary>
    /// With the limits above, the near plane stays at 0.03 up to a height of 15, is 0.06 at 30 and
    /// reaches 0.1 at 50.
    /// </summary>
    private const float HeightToNear = 0.002f;
    private const float OrthographicOffsetShare = 0.8f;

    [Authored] internal CameraMover _cameraMover = null!;
    [Authored] internal CameraRotator _cameraRotator = null!;

    private GameSettingsService _gameSettingsService = null!;
    private Tween? _offsetTween;
    /// <summary>
    /// Kept without the root's scale, so that ApplyOffset can compare it with the offset in the
    /// setup.
    /// </summary>
    private Vector3 _offsetTweenOffset;
    private Tween? _projectionTween;

    public event Action<ObserveSetup>? ObserveSetupChanged;

    public Transform Root { get; set; } = null!;

    public Transform CameraRoot { get; set; } = null!;

    public Camera Camera { get; set; } = null!;

    public Transform Target { get; set; } = null!;

    public ObserveSetup DefaultObserveSetup { get; set; } = null!;

    public ObserveSetup CurentObserveSetup { get => field ?? DefaultObserveSetup; private set; }

    /// <summary>
    /// Used whenever the setup has no override. SetFieldOfView replaces it, and the camera gets the
    /// new value when ApplyOverrides next runs.
    /// </summary>
    public float InitialCameraFov { get; private set; }

    public float InitialCameraRotatorSensitivity { get; private set; }

    public void Construct(GameSettingsService gameSettingsService)
    {
        _gameSettingsService = gameSettingsService;
        InitialCameraFov = Camera.FieldOfView;
        InitialCameraRotatorSensitivity = _cameraRotator.rotationSensitivity;
    }

    public void LookInput(Vector2 input) => _cameraRotator.LookInput(input);

    public void SetFieldOfView(float degrees) => InitialCameraFov = degrees;

    public void ResetObserveSetup() => SetObserveSetup(DefaultObserveSetup);

    public void SetObserveSetup(ObserveSetup observeSetup)
    {
        CurentObserveSetup = observeSetup;
        if (!observeSetup.ProjectionOrthographic)
            StartMove(observeSetup);

        Target.LocalPosition = new Vector3(0f, -TargetDrop, TargetDistance * observeSetup.Root.WorldScale.X);
        // Root, follow settings, rotation offset and lock reach the rotator only here, so a later
        // change to them in the setup shows once it is set again.
        _cameraRotator.target = observeSetup.Root;
        _cameraRotator.FolowTargetRotation = observeSetup.FolowTargetRotation;
        _cameraRotator.FolowFullTargetRotation = observeSetup.FolowFullTargetRotation;
        _cameraRotator.RotationFolowForce = observeSetup.FolowTargetRotationSpeed;
        _cameraRotator.Offset = observeSetup.RotationOffset;
        _cameraRotator.Locked = observeSetup.RotationLocked;
        ApplyOverrides(observeSetup);
        ObserveSetupChanged?.Invoke(observeSetup);
    }

    protected override void WhenEnabled()
    {
        _gameSettingsService.PlayerSettings.Changed += ReadSensitivity;
        ReadSensitivity();
    }

    protected override void WhenDisabled() => _gameSettingsService.PlayerSettings.Changed -= ReadSensitivity;

    protected override void AfterUpdates()
    {
        ApplyOffset(CurentObserveSetup);
        ApplyOverrides(CurentObserveSetup);
        ApplyProjection(CurentObserveSetup);
    }

    /// <summary>
    /// A preference of 25 becomes a sensitivity of 2.5. It replaces the value that Construct took
    /// from the rotator, and a setup's own override wins over it when ApplyOverrides next runs.
    /// </summary>
    private void ReadSensitivity() => _cameraRotator.rotationSensitivity = InitialCameraRotatorSensitivity =
        _gameSettingsService.PlayerSettings.GetCurentCameraSensitivity() / PreferenceStepsPerDegree;

    private void StartMove(ObserveSetup setup)
    {
        _cameraMover.target = setup.Root;
        // An earlier tween must end first, or two would write the same position.
        Tween.CompleteAll(CameraRoot);
        _offsetTweenOffset = setup.Offset;
        _offsetTween = CameraRoot.TweenLocalPosition(setup.Offset * Root.WorldScale.X, setup.Duration).InRealTime();
    }

    private void ApplyOffset(ObserveSetup setup)
    {
        if (_offsetTween is { IsRunning: true })
        {
            // An unchanged offset is left to the tween. A changed one ends it early, as its goal
            // is out of date, and is applied at once below.
            if (setup.Offset == _offsetTweenOffset)
                return;

            _offsetTween.Complete();
        }

        Vector3 offset = setup.ProjectionOrthographic ? setup.Offset * OrthographicOffsetShare - Vector3.Forward : setup.Offset;
        CameraRoot.LocalPosition = offset * Root.WorldScale.X;
    }

    private void ApplyOverrides(ObserveSetup setup)
    {
        Camera.Near = Maths.Clamp(Camera.Transform.Position.Y * HeightToNear, NearestNear, Near);
        Camera.FieldOfView = setup.FovOverrideEnabled ? setup.FovOverrideValue : InitialCameraFov;
        _cameraRotator.Freeze = setup.RotationFreeze;
        _cameraRotator.rotationSensitivity =
            setup.RotationSensitivityOverrideEnabled ? setup.RotationSensitivityOverrideValue : InitialCameraRotatorSensitivity;
        (_cameraRotator.yMinLimit, _cameraRotator.yMaxLimit) = setup.RotationClampOverrideEnabled
            ? (setup.RotationClampOverridePitchMin, setup.RotationClampOverridePitchMax)
            : (-CameraRotator.DefaultPitchLimit, CameraRotator.DefaultPitchLimit);
    }

    private void ApplyProjection(ObserveSetup setup)
    {
        Camera.HalfHeight = setup.ProjectionOrthographicSize;
        // IsOrthographic changes only when a blend ends, so without the check for a running tween
        // each frame would start another. A setup that changes back midway waits for the end and
        // then blends back.
        if (_projectionTween is not { IsRunning: true } && Camera.IsOrthographic != setup.ProjectionOrthographic)
            BlendProjection(setup.ProjectionOrthographic);
    }

    private void BlendProjection(bool toOrthographic)
    {
        // Both matrices are taken once, after the overrides and HalfHeight have been set for this
        // frame. Later changes to those show when the blend ends and clears CustomProjection.
        Matrix4x4 flat = Viewpoint.Orthographic(Camera.HalfHeight, Camera.Aspect, Near, Camera.Far);
        Matrix4x4 deep = Viewpoint.Perspective(Camera.FieldOfView, Camera.Aspect, Camera.Near, Camera.Far);
        (Matrix4x4 begin, Matrix4x4 end) = toOrthographic ? (deep, flat) : (flat, deep);
        _projectionTween = Tween
            .To(() => 0f, share => Camera.CustomProjection = MatrixUtility.LerpUnclamped(begin, end, share), 1f, ProjectionBlendSeconds)
            .Of(this)
            .Then(() => (Camera.IsOrthographic, Camera.CustomProjection) = (toOrthographic, null));
    }
}
