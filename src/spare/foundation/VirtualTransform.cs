/// <summary>A detached copy of a tree's local poses and scales. Nothing uses it.</summary>
public sealed record VirtualTransform(string Name, Vector3 LocalPosition, Quaternion LocalRotation, Vector3 LocalScale)
{
    public List<VirtualTransform> Children { get; private init; } = [];

    public static VirtualTransform FromShallow(Transform transform) =>
        new(transform.Name, transform.LocalPosition, transform.LocalRotation, transform.LocalScale);

    /// <summary>The filter chooses among the direct children only.</summary>
    public static VirtualTransform FromDeep(Transform transform, Func<Transform, bool>? filter = null) => FromShallow(transform) with
    {
        Children = [.. transform.Children.Where(filter ?? (_ => true)).Select(child => FromDeep(child))],
    };

    public void ApplyShallow(Transform target)
    {
        target.SetLocalPose(LocalPosition, LocalRotation);
        target.LocalScale = LocalScale;
    }

    /// <summary>Children are matched by name; one without a match is skipped.</summary>
    public void ApplyDeep(Transform target)
    {
        ApplyShallow(target);
        foreach (VirtualTransform child in Children)
        {
            if (target.Find(child.Name) is { } match)
                child.ApplyDeep(match);
        }
    }
}
