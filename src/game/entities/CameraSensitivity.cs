/*
 * Copies the player's sensitivity to both axes of the orbit aim, once at the start and again
 * whenever the gameplay settings change.
 */
using Game.Settings;
using Tarnwick.Toolkit.Cameras;

/// <summary>Makes the virtual camera beside it turn as fast as the player has chosen in the settings.</summary>
public sealed class CameraSensitivity : Component
{
    [Authored] internal float _sensitivityCoefficient = 0.5f;

    private VirtualCamera? _camera;

    public void UpdateCameraSensetivity()
    {
        // Without a camera, or with one that has no OrbitAim stage, there is nothing to adjust.
        if (_camera?.Stage<OrbitAim>() is not { } aim)
            return;

        aim.Pitch.SpeedMode = aim.Yaw.SpeedMode = AxisSpeedMode.InputGain;
        aim.Pitch.MaxSpeed = aim.Yaw.MaxSpeed = GameplaySettings.Sensitivity * _sensitivityCoefficient;
    }

    protected override void WhenStarted()
    {
        _camera = Get<VirtualCamera>();
        GameplaySettings.GameplaySettingsChanged += UpdateCameraSensetivity;
        UpdateCameraSensetivity();
    }

    /// <summary>
    /// The event is static and would otherwise keep calling, and keep alive, a destroyed component.
    /// </summary>
    protected override void WhenDestroyed() => GameplaySettings.GameplaySettingsChanged -= UpdateCameraSensetivity;
}
