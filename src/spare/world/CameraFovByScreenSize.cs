using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Cameras;

/// <summary>
/// Narrows a view on wide screens and opens it on narrow ones, so that about as much is seen across. It is on no template.
/// </summary>
public sealed class CameraFovByScreenSize : Component
{
    private const float UsualAspect = 16f / 9f;

    [Authored] internal VirtualCamera _virtualCamera = null!;
    [Authored] internal Camera _camera = null!;
    [Authored] internal float _fov = 60f;

    protected override void WhenEnabled() => _virtualCamera.FieldOfView = _fov * UsualAspect / _camera.Aspect;
}
