/// <summary>The parts of one transform's local pose that a <see cref="LateUpdateTransformSetter"/> holds.</summary>
public sealed class TransformSetterItem
{
    public Transform? Transform;
    /// <summary>
    /// Each value below counts only while its flag is set; otherwise that part of the pose stays as
    /// it was.
    /// </summary>
    public bool PositionIsEnabled;
    public Vector3 Position;
    public bool RotationIsEnabled;
    public bool RotationIsAdditive;
    public Quaternion Rotation = Quaternion.Identity;
    public bool LocalScaleIsEnabled;
    public Vector3 LocalScale;

    internal void Apply()
    {
        if (!Transform.IsAlive())
            return;

        if (PositionIsEnabled)
            Transform.LocalPosition = Position;
        // An additive rotation builds on the current one, so applying it twice without a fresh
        // pose in between turns the bone twice.
        if (RotationIsEnabled)
            Transform.LocalRotation = RotationIsAdditive ? Rotation * Transform.LocalRotation : Rotation;
        if (LocalScaleIsEnabled)
            Transform.LocalScale = LocalScale;
    }
}
