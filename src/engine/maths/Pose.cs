namespace Tarnwick.Engine;

/// <summary>A place and a facing.</summary>
public record struct Pose(Vector3 Position, Quaternion Rotation)
{
    public static Pose Identity => new(Vector3.Zero, Quaternion.Identity);

    public readonly Pose Inverted => new(Rotation.Inverted * -Position, Rotation.Inverted);

    /// <summary>Carries a pose given relative to <paramref name="parent"/> into the parent's space.</summary>
    public static Pose operator *(Pose parent, Pose local) => new(parent * local.Position, parent.Rotation * local.Rotation);

    public static Vector3 operator *(Pose parent, Vector3 localPoint) => parent.Position + parent.Rotation * localPoint;

    public override readonly string ToString() => $"{Position} facing {Rotation.Angles}";
}
