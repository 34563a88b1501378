/*
 * Runs after the updates and, once the camera is farther from its follow target than the limit,
 * puts it back along the same line, with its rotation kept.
 */
namespace Core.Systems.InteractableSystem;

using Tarnwick.Toolkit.Cameras;

/// <summary>Pulls a camera that has fallen too far behind back towards what it follows.</summary>
public sealed class CameraMaxDistanceChanger : Component
{
    private const float ShareOfLimit = 0.9f;

    [Authored] internal VirtualCamera _virtualCamera = null!;
    [Authored] internal float _maxDistance = 3f;

    protected override void AfterUpdates()
    {
        if (_virtualCamera.Follow.IfAlive() is not { } target)
            return;

        // With the default limit of 3, a camera 5 away is put at 2.7.
        Vector3 offset = _virtualCamera.Transform.Position - target.Position;
        if (offset.Length() > _maxDistance)
            _virtualCamera.ForcePose(target.Position
                + offset.Normalized * (ShareOfLimit * _maxDistance), _virtualCamera.Transform.Rotation);
    }
}
