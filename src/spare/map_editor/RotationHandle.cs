/*
 * Adds a RotationAxis for each axis that AxesOf yields, in the color paired with it.
 */
namespace SceneGizmo;

/// <summary>A ring for each axis.</summary>
public sealed class RotationHandle : HandleGroup
{
    public override void Initialize(TransformGizmo gizmo)
    {
        foreach ((Vector3 axis, Color color) in AxesOf(gizmo))
            AddHandle<RotationAxis>().Initialize(gizmo, axis, color);
    }
}
