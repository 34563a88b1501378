namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>An animated bone as a rig keeps track of it: what the animation asked for, beneath what the rig has made of it.</summary>
internal sealed class SkinBone(Transform transform, RagdollBone? physical)
{
    private Pose? _shown;
    private Quaternion? _blendTarget;

    public Transform Transform { get; } = transform;

    /// <summary>None for a bone that lies between two physical ones.</summary>
    public RagdollBone? Physical { get; } = physical;

    public Pose Local => new(Transform.LocalPosition, Transform.LocalRotation);

    public Pose Animated { get; private set; } = new(transform.LocalPosition, transform.LocalRotation);

    /// <summary>The local pose from which getting up starts.</summary>
    public Pose Fallen { get; private set; }

    public void RememberFallen() => (Fallen, _blendTarget) = (Local, null);

    /// <summary>Takes what the animation has written. What it has left alone is still the rig's own work, and does not count.</summary>
    public void Read()
    {
        Pose local = Local;
        Animated = new Pose(
            local.Position == _shown?.Position ? Animated.Position : local.Position,
            local.Rotation == _shown?.Rotation ? Animated.Rotation : local.Rotation);
    }

    public void Show(Pose local)
    {
        Transform.SetLocalPose(local.Position, local.Rotation);
        _shown = Local;
    }

    /// <summary>Keeps to the way round that it started on: the shortest way can flip as the animation moves.</summary>
    public void ShowBlend(float fallenShare)
    {
        Quaternion target = Animated.Rotation * Maths.Sign(Quaternion.Dot(Animated.Rotation, _blendTarget ?? Fallen.Rotation));
        _blendTarget = target;
        Quaternion rotation = target * (1f - fallenShare) + Fallen.Rotation * fallenShare;
        Show(new Pose(Maths.Lerp(Animated.Position, Fallen.Position, fallenShare), rotation.Normalized));
    }

    public void ShowInWorld(Pose pose)
    {
        Transform.Pose = pose;
        _shown = Local;
    }
}
