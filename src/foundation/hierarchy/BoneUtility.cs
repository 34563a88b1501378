/*
 * Finds humanoid bones through the animator, with a table of usual paths as the fallback, and
 * copies local poses from one skeleton to another. GetBone reads the table only when the animator
 * has no answer. CopyPoseRecursive walks both hierarchies together from the two given transforms,
 * pairing children by name, and CopyPose is the same walk without the count.
 */
using Tarnwick.Engine.Animation;

/// <summary>Finds a humanoid's bones, and copies poses between skeletons.</summary>
public static class BoneUtility
{
    /// <summary>
    /// Paths start below the animator's own transform, so the names must match the hierarchy from
    /// there down.
    /// </summary>
    private const string Pelvis = "Armature/root/pelvis";
    private const string UpperChest = Pelvis + "/spine_01/spine_02/spine_03";

    /// <summary>Where bones usually are below the animator's object, for an animator that does not know.</summary>
    public static readonly IReadOnlyDictionary<HumanBone, string> HumanBoneIdToSkeletTransformPath = new Dictionary<HumanBone, string>
    {
        [HumanBone.Hips] = Pelvis,
        [HumanBone.Spine] = Pelvis + "/spine_01",
        [HumanBone.Chest] = Pelvis + "/spine_01/spine_02",
        [HumanBone.UpperChest] = UpperChest,
        [HumanBone.Head] = UpperChest + "/neck_01/head",
        [HumanBone.LeftShoulder] = UpperChest + "/clavicle_l",
        [HumanBone.LeftUpperArm] = UpperChest + "/clavicle_l/upperarm_l",
        [HumanBone.LeftLowerArm] = UpperChest + "/clavicle_l/lowerarm_l",
        [HumanBone.LeftHand] = UpperChest + "/clavicle_l/lowerarm_l/hand_l",
        [HumanBone.RightShoulder] = UpperChest + "/clavicle_r",
        [HumanBone.RightUpperArm] = UpperChest + "/clavicle_r/upperarm_r",
        [HumanBone.RightLowerArm] = UpperChest + "/clavicle_r/lowerarm_r",
        [HumanBone.RightHand] = UpperChest + "/clavicle_r/lowerarm_r/hand_r",
        [HumanBone.LeftUpperLeg] = Pelvis + "/thigh_l",
        [HumanBone.LeftLowerLeg] = Pelvis + "/thigh_l/calf_l",
        [HumanBone.LeftFoot] = Pelvis + "/thigh_l/calf_l/foot_l",
        [HumanBone.RightUpperLeg] = Pelvis + "/thigh_r",
        [HumanBone.RightLowerLeg] = Pelvis + "/thigh_r/calf_r",
        [HumanBone.RightFoot] = Pelvis + "/thigh_r/calf_r/foot_r",
    };

    public static Transform? GetBone(RigAnimator animator, HumanBone bone)
    {
        if (animator.Bone(bone) is { } known)
            return known;

        // Logged on every call that falls back, even if the table has no entry for the bone
        // either.
        Log.Warning($"The animator has no bone {bone}; it is taken from the fallback path instead.");
        // A bone missing from the table, such as one added to the enum later, gives null, so
        // callers must check.
        return HumanBoneIdToSkeletTransformPath.TryGetValue(bone, out string? path) ? animator.Transform.Find(path) : null;
    }

    public static void CopyPose(Transform source, Transform target) => CopyPoseRecursive(source, target);

    /// <summary>Copies local poses onto the bones of the same names, and says how many there were.</summary>
    public static int CopyPoseRecursive(Transform source, Transform target)
    {
        // The two starting transforms are paired whatever their names. Scale is not copied.
        target.SetLocalPose(source.LocalPosition, source.LocalRotation);
        // The sum also drives the copying. A child without a namesake directly in the target adds
        // 0 and its whole branch is skipped: a source with two leaf children, one of them matched,
        // gives 2.
        return 1 + source.Children.Sum(child => target.Find(child.Name) is { } match ? CopyPoseRecursive(child, match) : 0);
    }
}
