using Tarnwick.Engine.Rendering;

/// <summary>A camera on a character, with a place for aiming and one for the rest of the time.</summary>
public class CharacterView
{
    [Authored] internal Camera _viewCamera = null!;
    [Authored] internal Transform _standartPosition = null!;
    [Authored] internal Transform _aimPosition = null!;

    public Camera Camera => _viewCamera;

    public bool IsActive { get; private set; }

    public virtual void Activate() => _viewCamera.IsEnabled = IsActive = true;

    public virtual void Deactivate() => _viewCamera.IsEnabled = IsActive = false;

    public void SetStandartPosition() => _viewCamera.Transform.Pose = _standartPosition.Pose;

    public void SetAimPosition() => _viewCamera.Transform.Pose = _aimPosition.Pose;
}
