namespace Tarnwick.Data.Posing;

using Tarnwick.Engine.Rendering;

/// <summary>A skinned mesh with its materials and the names of its bones, in order.</summary>
public sealed record SkinnedModel(Mesh Mesh, Material[] Materials, string[] BoneNames)
{
    /// <summary>Shows the model on an object, bent by those of the given bones that it names.</summary>
    public SkinnedVisual AddTo(SceneObject owner, IReadOnlyList<Transform> skeleton)
    {
        Transform[] bones = Array.ConvertAll(BoneNames, name => skeleton.First(bone => bone.Name == name));
        return owner.Add(new SkinnedVisual { Mesh = Mesh, Materials = [.. Materials], Bones = bones, RootBone = bones[0] });
    }
}
