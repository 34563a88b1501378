namespace Kestrow;

/// <summary>Keeps a part, such as a damper or a drive shaft, pointing at another.</summary>
public sealed class LookAtTransform : Component
{
    public Transform TargetTransform = null!;

    /// <summary>Added to the target's place, along the axes of this part's parent.</summary>
    public Vector3 LocalPositionOffset;

    public Vector3 RotationOffset;

    protected override void AfterUpdates()
    {
        Vector3 toTarget = TargetTransform.Position - Transform.Position;
        Vector3 direction = (Transform.Parent?.DirectionToLocal(toTarget) ?? toTarget) + LocalPositionOffset;
        Transform.LocalRotation = Quaternion.Looking(direction) * Quaternion.FromAngles(RotationOffset);
    }
}
