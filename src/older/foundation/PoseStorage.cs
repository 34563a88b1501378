/// <summary>The world poses of a tree by object name, to be put on that tree or a like one later.</summary>
public sealed class PoseStorage
{
    public string? RootTransformName { get; private init; }

    public Dictionary<string, Pose> TransformNameToPoseMap { get; } = [];

    /// <summary>Of objects with the same name, the one nearest the root counts.</summary>
    public static PoseStorage FromRecursive(Transform target)
    {
        var storage = new PoseStorage { RootTransformName = target.Name };
        foreach (Transform transform in target.GetChildren(includeSelf: true))
            storage.TransformNameToPoseMap.TryAdd(transform.Name, Pose.From(transform));
        return storage;
    }

    /// <summary>Two bones of one name are an error in the skeleton.</summary>
    public static PoseStorage From(SkeletonData skeleton)
    {
        var storage = new PoseStorage();
        foreach (Transform bone in skeleton.Bones)
            storage.TransformNameToPoseMap.Add(bone.Name, Pose.From(bone));
        return storage;
    }

    public void Apply(SkeletonData skeleton) => ApplyTo(skeleton.Bones);

    public void Apply(Transform target) => ApplyTo(target.GetChildren(includeSelf: true));

    private void ApplyTo(IEnumerable<Transform> transforms)
    {
        foreach (Transform transform in transforms)
        {
            if (TransformNameToPoseMap.TryGetValue(transform.Name, out Pose pose))
                pose.Apply(transform);
        }
    }
}
