using System.Diagnostics.CodeAnalysis;

/// <summary>The bones of a body, to be looked up by name.</summary>
public sealed class SkeletonData : Component
{
    public Transform[] Bones { get; set; } = [];

    public void FindBones() => Bones = [.. Transform.Tree()];

    public Transform? Find(string name) => Array.Find(Bones, bone => bone.Name == name);

    public bool TryFind(string name, [NotNullWhen(true)] out Transform? resultTransform) => (resultTransform = Find(name)) is not null;
}
