/*
 * Looks up a fixed list of biped bones in the skeleton data, and gives the ragdoll maker the
 * physical root and a dictionary from bone type to physical transform. It only fills in these two
 * inputs and does not start the making.
 */
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>For making templates: hands a physical skeleton's main bones to the tool that gives them bodies.</summary>
public sealed class PhysicalSkeletonDataToRagdolCreatorTransfer : Component
{
    private static readonly HumanBone[] Biped =
    [
        HumanBone.Hips, HumanBone.Spine, HumanBone.Chest, HumanBone.Head,
        HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, HumanBone.LeftFoot,
        HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, HumanBone.RightFoot,
        HumanBone.LeftUpperArm, HumanBone.LeftLowerArm, HumanBone.LeftHand,
        HumanBone.RightUpperArm, HumanBone.RightLowerArm, HumanBone.RightHand,
    ];

    [Authored] internal PhysicalSkeletonData _physicalSkeletonData = null!;
    [Authored] internal BipedRagdollMaker _ragdollCreator = null!;

    public void TransferData()
    {
        _ragdollCreator.Root = _physicalSkeletonData.PhysicalSkeletonRoot;
        // A bone for which PairOf gives null is dropped by OfType, so a skeleton without a chest
        // yields a dictionary without that key.
        _ragdollCreator.Bones = Biped.Select(_physicalSkeletonData.PairOf).OfType<BonesPair>()
            .ToDictionary(static pair => pair.BoneType, static pair => pair.PhysicalTransform);
    }
}
