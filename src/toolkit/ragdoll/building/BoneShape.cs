namespace Tarnwick.Toolkit.Ragdolls;

/// <summary>The solid of one bone, measured in the space of the being's root as the skeleton stands when the ragdoll is built.</summary>
public readonly record struct BoneShape
{
    public Vector3 Center { get; private init; }

    /// <summary>Turns +Y along the bone.</summary>
    public Quaternion Rotation { get; private init; }

    public Vector3 Size { get; private init; }

    public bool IsBox { get; private init; }

    /// <summary>The points are the capsule's tips, not the centres of its caps.</summary>
    public static BoneShape Capsule(Vector3 from, Vector3 to, float radius)
    {
        Vector3 along = to.Y < from.Y ? from - to : to - from;
        return new BoneShape
        {
            Center = (from + to) / 2f,
            Rotation = Quaternion.FromTo(Vector3.Up, along),
            Size = new Vector3(radius * 2f, MathF.Max(along.Length(), radius * 2f), radius * 2f),
        };
    }

    public static BoneShape Box(Vector3 center, Vector3 size) =>
        new() { Center = center, Rotation = Quaternion.Identity, Size = size, IsBox = true };
}
