/*
 * Copies the tank's ObserveSetup each frame onto the camera and orbit found at creation. An
 * override that is off leaves the zoom and pitch limits at their last values, while the turning
 * speed is worked out afresh.
 */
namespace CodeBase.Gameplay.Entities._Base;

using Game.Settings;
using Tarnwick.Toolkit.Cameras;

/// <summary>Makes the camera beside it zoom, slow down and keep to the gun's limits, as the tank's sight asks.</summary>
public sealed class TankSight : Component
{
    private const float ZoomRate = 14f;

    [Authored] internal Tank _tank = null!;
    [Authored] internal float _sensitivityCoefficient = 0.5f;

    private VirtualCamera _camera = null!;
    private OrbitAim _orbit = null!;

    protected override void WhenCreated() => (_camera, _orbit) = (Require<VirtualCamera>(), Require<OrbitAim>());

    protected override void EachFrame()
    {
        ObserveSetup setup = _tank.Aim.ObserveSetup;
        // Goes only a share of the remaining way each frame, so the zoom glides.
        if (setup.FovOverrideEnabled)
            _camera.FieldOfView = Maths.Lerp(_camera.FieldOfView, setup.FovOverrideValue, Maths.EasedShare(ZoomRate, Clock.RealDeltaTime));
        if (setup.RotationClampOverrideEnabled)
            (_orbit.Pitch.Min, _orbit.Pitch.Max) = (setup.RotationClampOverridePitchMin, setup.RotationClampOverridePitchMax);

        float share = setup.RotationSensitivityOverrideEnabled ? setup.RotationSensitivityOverrideValue : 1f;
        // Sensitivity 2, coefficient 0.5 and share 0.4 give both axes a top speed of 0.4.
        _orbit.Yaw.MaxSpeed = _orbit.Pitch.MaxSpeed = GameplaySettings.Sensitivity * _sensitivityCoefficient * share;
    }
}
