namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;

/// <summary>One physical bone of a human figure, yet to be built. Weights are relative to each other.</summary>
public sealed record BonePlan(HumanBone Id, ChainKind Chain, BoneShape Shape, float Weight, BoneRange Range, Reflex Reflex)
{
    public Transform SourceIn(RigAnimator animator) =>
        animator.Bone(Id) ?? throw new InvalidOperationException($"The skeleton has no bone for {Id}.");
}
