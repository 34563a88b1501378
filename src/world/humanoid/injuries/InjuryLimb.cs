namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;
using Tarnwick.Toolkit.Ragdolls;

public enum InjuryLimbId { Head, LeftArm, LeftLeg, RightArm, RightLeg }

/// <summary>A region of a person or a creature that can come off as one piece.</summary>
public sealed class InjuryLimb
{
    private static readonly OrderedDictionary<HumanBone, InjuryLimbId> BoneIdToLimbIdDictionary = new()
    {
        [HumanBone.Head] = InjuryLimbId.Head,
        [HumanBone.Neck] = InjuryLimbId.Head,
        [HumanBone.LeftUpperArm] = InjuryLimbId.LeftArm,
        [HumanBone.LeftUpperLeg] = InjuryLimbId.LeftLeg,
        [HumanBone.RightUpperArm] = InjuryLimbId.RightArm,
        [HumanBone.RightUpperLeg] = InjuryLimbId.RightLeg,
    };

    public string Name { get; set; } = "";

    /// <summary>The severed piece, hidden until then.</summary>
    public SkinnedVisual? SkinnedMeshRenderer { get; set; }

    /// <summary>The wound that is left on the body.</summary>
    public PaintPattern? InjuryTexture { get; set; }

    /// <summary>A person's bones, the one nearest the trunk first.</summary>
    public List<HumanBone> BoneIdS { get; set; } = [];

    /// <summary>A creature's bones, in the same order.</summary>
    public List<Transform> BoneTransforms { get; set; } = [];

    public bool IsHead { get; set; }

    public int DetachEffectParentDepth { get; set; }

    public bool Detached { get; set; }

    public InjuryLimbId Id => BoneIdToLimbIdDictionary.First(entry => BoneIdS.Contains(entry.Key)).Value;

    public static InjuryLimbId GetLimb(HumanBone bone) => BoneIdToLimbIdDictionary[bone];

    public static string GetLimbName(HumanBone bone) => GetLimb(bone).ToString();

    public RagdollRig? GetRagdollAnimator() => SkinnedMeshRenderer?.GetInParents<Being>(includeInactive: true)?.RagdollAnimator;

    /// <summary>Cuts the physical bones from the body, and brings out the severed piece, which rides on them.</summary>
    internal void ComeOff(List<RagdollBone> bones, int layer)
    {
        foreach (RagdollBone bone in bones)
        {
            bone.SceneObject.Layer = layer;
            bone.Colliders.ForEach(collider => collider.SceneObject.Layer = layer);
            bone.Get<LimbPart>()?.Detached = true;
        }

        bones[0].Rig.Sever(bones[0]);
        if (SkinnedMeshRenderer is not { } piece)
            return;

        piece.Bones = [.. bones.Select(bone => bone.SceneObject.AddChild(bone.Source.Name).Transform)];
        piece.RootBone = piece.Bones[0];
        piece.SetActive(true);
    }
}
