namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>
/// How a bone may move against its parent, in degrees from the pose in which the ragdoll is built. It bends from
/// <paramref name="Min"/> to <paramref name="Max"/> about its <see cref="Axis"/>, and from its rest pose may turn by
/// <paramref name="Turn"/> about its own length and lean sideways by <paramref name="Lean"/>. With neither it is a hinge.
/// </summary>
public readonly record struct BoneRange(float Min, float Max, float Turn = 0f, float Lean = 0f)
{
    /// <summary>The axis of bending, in the root's space.</summary>
    public Vector3 Axis { get; init; } = Vector3.Right;

    /// <summary>The line along which the bone lies, in the root's space.</summary>
    public Vector3 Along { get; init; } = Vector3.Up;

    /// <summary>The bend of the rest pose, which a lifeless body tends towards.</summary>
    public float RestBend { get; init; }

    /// <summary>The lean of the rest pose, about the third axis: +Z with the default axes.</summary>
    public float RestLean { get; init; }
}
