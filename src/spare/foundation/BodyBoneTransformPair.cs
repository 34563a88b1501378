using Tarnwick.Engine.Animation;

/// <summary>A bone of a humanoid and the transform that stands for it. Nothing uses it.</summary>
public sealed record BodyBoneTransformPair(HumanBone Bone, Transform Transform)
{
    public static BodyBoneTransformPair Make(HumanBone bone, Transform transform) => new(bone, transform);
}
