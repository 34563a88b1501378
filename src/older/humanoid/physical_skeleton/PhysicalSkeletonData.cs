/*
 * Keeps a list of pairs, each an animated bone and a twin of the same name, and a list of meshes
 * with the bones they use. The pairs are made first; FindAllSkinnedMeshes must then fill the mesh
 * list, or the two binding methods have nothing to work on. Binding swaps bones by name through
 * PairNamedLike, and then records the meshes afresh.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;

/// <summary>For making templates: builds a second skeleton beside a model's animated one, and binds its meshes to either.</summary>
public sealed class PhysicalSkeletonData : Component
{
    [Authored] internal RigAnimator _animator = null!;

    /// <summary>None for this object.</summary>
    [Authored] internal Transform? _physicalSkeletonRoot;
    [Authored] internal Transform _modelRoot = null!;

    [Authored] private List<BonesPair> _bonesPairs = [];
    [Authored] private List<SkinnedMeshesWithBones> _skinnedMeshesWithBones = [];

    public IReadOnlyList<BonesPair> BonesPairs => _bonesPairs;

    public Transform PhysicalSkeletonRoot => _physicalSkeletonRoot ?? Transform;

    public BonesPair? PairOf(HumanBone id) => _bonesPairs.Find(pair => pair.BoneType == id);

    /// <summary>Adds to the pairs that there are already.</summary>
    public void CreatePhysicalSkeletonByAnimatorBones()
    {
        foreach (HumanBone id in Enum.GetValues<HumanBone>())
        {
            // Bones that the rig does not have get no pair, so PairOf can return null for them.
            if (_animator.Bone(id) is not { } animated)
                continue;

            Transform twin = PhysicalSkeletonRoot.SceneObject.AddChild(animated.Name).Transform;
            twin.Pose = animated.Pose;
            _bonesPairs.Add(new BonesPair(id, animated, twin));
        }

        // A second pass, since a parent's twin may be made later than its child's. A bone whose
        // animated parent has no twin goes under the root.
        foreach (BonesPair pair in _bonesPairs)
            pair.PhysicalTransform.SetParent(TwinOf(pair.AnimatorTransform.Parent) ?? PhysicalSkeletonRoot);
    }

    public void DestroyPhysicalSkeleton()
    {
        // Destroying a bone takes its children along, so later pairs may find theirs gone; the
        // pair checks for that. The mesh list is emptied too, so meshes must be bound back to the
        // animated bones before this call.
        _bonesPairs.ForEach(static pair => pair.DestroyPhysicalBone());
        _bonesPairs.Clear();
        _skinnedMeshesWithBones.Clear();
    }

    public void FindAllSkinnedMeshes() =>
        _skinnedMeshesWithBones =
            _modelRoot.GetAllInChildren<SkinnedVisual>().ConvertAll(static mesh => new SkinnedMeshesWithBones(mesh, [.. mesh.Bones]));

    public void BindMeshesToPhysicalBones()
    {
        foreach ((SkinnedVisual mesh, Transform?[] bones) in _skinnedMeshesWithBones)
        {
            mesh.RootBone = TwinOf(mesh.RootBone) ?? mesh.RootBone;
            // A bone without a living twin stays as it is, so the array keeps its length and
            // order, on which the skin weights depend.
            mesh.Bones = Array.ConvertAll(bones, bone => TwinOf(bone) ?? bone);
        }

        FindAllSkinnedMeshes();
    }

    public void BindMeshesToAnimatorBones()
    {
        List<Transform> model = _modelRoot.Tree();
        foreach ((SkinnedVisual mesh, Transform?[] bones) in _skinnedMeshesWithBones)
            mesh.Bones = Array.ConvertAll(bones, Animated);

        FindAllSkinnedMeshes();

        Transform? Animated(Transform? bone)
        {
            if (bone is null)
                return null;

            Log.Info(bone.Name);
            // Tries the pairs first, then a bone of that name anywhere in the model, and last
            // keeps the bone itself.
            return PairNamedLike(bone)?.AnimatorTransform ?? model.Find(other => other.Name == bone.Name) ?? bone;
        }
    }

    /// <summary>
    /// As twins share their names, this finds the pair from either side. Names should be unique,
    /// because the first match wins.
    /// </summary>
    private BonesPair? PairNamedLike(Transform? bone) => _bonesPairs.Find(pair => pair.AnimatorTransform.Name == bone?.Name);

    private Transform? TwinOf(Transform? bone) => PairNamedLike(bone)?.PhysicalTransform.IfAlive();

    private sealed record SkinnedMeshesWithBones(SkinnedVisual Mesh, Transform?[] Bones);
}
