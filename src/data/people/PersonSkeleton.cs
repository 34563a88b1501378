namespace Tarnwick.Data.People;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;

/// <summary>
/// The skeleton that all people and clothes share: 1.8 m tall, feet at the origin, arms hanging, no bone rotated. Knees fold about
/// +X and elbows about -X.
/// </summary>
public static class PersonSkeleton
{
    public const float Height = 1.8f;

    /// <summary>
    /// A child of the head between the eyes, whose up axis points out of the face: what a tumbling first-person view follows.
    /// </summary>
    public const string FaceMarker = "face";

    public static Skeleton Shape { get; } = new Skeleton()
        .Add("root", null, 0, 0, 0)
        .Add("pelvis", "root", 0, 0.97f, 0)
        .Add("spine_01", "pelvis", 0, 1.06f, 0)
        .Add("spine_02", "spine_01", 0, 1.18f, 0)
        .Add("spine_03", "spine_02", 0, 1.32f, 0)
        .Add("neck_01", "spine_03", 0, 1.5f, 0)
        .Add("head", "neck_01", 0, 1.57f, 0)
        .AddPair("clavicle_r", "spine_03", 0.04f, 1.44f, 0)
        .AddPair("upperarm_r", "clavicle_r", 0.205f, 1.44f, 0)
        .AddPair("lowerarm_r", "upperarm_r", 0.205f, 1.15f, 0)
        .AddPair("hand_r", "lowerarm_r", 0.205f, 0.89f, 0)
        .AddPair("fingers_01_r", "hand_r", 0.205f, 0.795f, 0)
        .AddPair("fingers_02_r", "fingers_01_r", 0.205f, 0.755f, 0)
        .AddPair("thigh_r", "pelvis", 0.095f, 0.92f, 0)
        .AddPair("calf_r", "thigh_r", 0.095f, 0.5f, 0)
        .AddPair("foot_r", "calf_r", 0.095f, 0.085f, 0)
        .AddPair("ball_r", "foot_r", 0.095f, 0.02f, 0.125f)
        .AddLimbs("hand_r", -Vector3.UnitZ, isLeg: false)
        .AddLimbs("foot_r", Vector3.UnitZ, isLeg: true, toe: "ball_r");

    public static HumanBoneMap HumanBones { get; } = new(new Dictionary<HumanBone, string>
    {
        [HumanBone.Hips] = "pelvis",
        [HumanBone.Spine] = "spine_01",
        [HumanBone.Chest] = "spine_02",
        [HumanBone.UpperChest] = "spine_03",
        [HumanBone.Neck] = "neck_01",
        [HumanBone.Head] = "head",
        [HumanBone.LeftShoulder] = "clavicle_l",
        [HumanBone.RightShoulder] = "clavicle_r",
        [HumanBone.LeftUpperArm] = "upperarm_l",
        [HumanBone.RightUpperArm] = "upperarm_r",
        [HumanBone.LeftLowerArm] = "lowerarm_l",
        [HumanBone.RightLowerArm] = "lowerarm_r",
        [HumanBone.LeftHand] = "hand_l",
        [HumanBone.RightHand] = "hand_r",
        [HumanBone.LeftUpperLeg] = "thigh_l",
        [HumanBone.RightUpperLeg] = "thigh_r",
        [HumanBone.LeftLowerLeg] = "calf_l",
        [HumanBone.RightLowerLeg] = "calf_r",
        [HumanBone.LeftFoot] = "foot_l",
        [HumanBone.RightFoot] = "foot_r",
        [HumanBone.LeftToes] = "ball_l",
        [HumanBone.RightToes] = "ball_r",
    });

    public static BoneMask UpperBody { get; } = new("spine_02");

    public static BoneMask RightArm { get; } = new("clavicle_r");

    public static BoneMask Fingers { get; } = new("fingers_01_l", "fingers_01_r");

    /// <summary>Creates "Armature" and the bones below an object, and returns the bones in the order that skins use.</summary>
    public static Transform[] Build(SceneObject animated)
    {
        Transform[] bones = Shape.Build(animated.AddChild("Armature"));
        Transform face = bones[Shape.IndexOf("head")].SceneObject.AddChild(FaceMarker).Transform;
        face.LocalPosition = new Vector3(0, 0.11f, 0.1f);
        face.LocalRotation = Quaternion.FromAngles(90, 0, 0);
        return bones;
    }
}
