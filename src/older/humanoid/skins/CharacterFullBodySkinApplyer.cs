/*
 * Binds a skin that was modelled on its own skeleton to the character's skeleton, matching bones
 * by name. ApplySkin is the entry: it calls Init to find what was not assigned, lets SwapBones
 * rebind the mesh, moves the mesh under the character's meshes, makes it paintable and hands over
 * the avatar. Destroying its own object comes last, since the mesh and the avatar have to be taken
 * from it first.
 */
using CodeBase.Gameplay.Entities._Base;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

/// <summary>For making templates: moves a separately modelled skin on to a character's skeleton, and removes the rest.</summary>
public sealed class CharacterFullBodySkinApplyer : Component
{
    private const string DefaultRootBone = "root";

    [Authored] internal SkinnedVisual? _skinnedMeshRenderer;
    [Authored] internal Transform? _bonesRoot;
    [Authored] internal Transform? _meshesRoot;
    [Authored] internal RigAnimator? _targetAnimator;
    [Authored] internal RigAnimator? _animator;

    /// <summary>Fills in what it was not given, from the usual layout of a character.</summary>
    public void Init()
    {
        // The paths below start from the top of the hierarchy, so the skin must already be placed
        // inside the character. Otherwise the lookups give null and ApplySkin throws.
        Transform character = Transform.Root;
        _skinnedMeshRenderer ??= GetInChildren<SkinnedVisual>(includeInactive: true);
        _bonesRoot ??= character.Find("Animator/Armature") ?? character.Find("Animator/root");
        _meshesRoot ??= character.Find("Animator/Meshes");
        _targetAnimator ??= character.Find("Animator")?.Get<RigAnimator>();
        _animator ??= Get<RigAnimator>();
    }

    public void ApplySkin()
    {
        Init();
        if (_skinnedMeshRenderer is not { } skin || _bonesRoot is null || _meshesRoot is null || _targetAnimator is null)
            throw new InvalidOperationException("The skin has no mesh, or is not inside a character.");

        // Bones are rebound before the object is destroyed, so the mesh no longer depends on the
        // skeleton it came with.
        SwapBones(skin, _bonesRoot.Tree());
        skin.Transform.SetParent(_meshesRoot);
        skin.Transform.LocalScale = Vector3.One;
        skin.SceneObject.Add<PaintSurface>();
        skin.SceneObject.Add(new PaintableMesh { PaintMaterialType = PaintMaterialType.Skin }).Init();
        if (_animator?.HumanBones is { } avatar)
            _targetAnimator.HumanBones = avatar;
        else
            Log.Info("Animator avatar is null, using default avatar.");

        SceneObject.DestroyNow();
    }

    private static void SwapBones(SkinnedVisual skin, List<Transform> skeleton)
    {
        // May be null if the skeleton has no bone of that name; unmatched bones then become null
        // entries.
        Transform? defaultRoot = Named(DefaultRootBone);

        // A missing bone keeps its place, or all the later ones would bend the wrong parts of the mesh.
        skin.Bones = [.. skin.Bones.Select(bone => Counterpart(bone) ?? defaultRoot)];
        if (skin.RootBone is not { } rootBone)
        {
            Log.Info("Root bone of skinned mesh renderer is null, using default root bone.");
            if (defaultRoot is null)
                Log.Info("Default root bone is null.");
        }
        else if (Named(rootBone.Name) is null)
        {
            Log.Warning($"Root bone {rootBone.Name} not found in bones root, using default root bone.");
        }

        // The branches above only log. The choice is made here for all cases: the namesake of the
        // old root bone, or else the default root.
        skin.RootBone = Named(skin.RootBone?.Name) ?? defaultRoot;

        // Names must match exactly, and the first match in the list wins.
        Transform? Named(string? name) => skeleton.Find(bone => bone.Name == name);

        Transform? Counterpart(Transform? bone)
        {
            Transform? found = Named(bone?.Name);
            if (found is null && bone is not null)
                Log.Warning($"Bone {bone.Name} not found in bones root, skipping.");

            return found;
        }
    }
}
