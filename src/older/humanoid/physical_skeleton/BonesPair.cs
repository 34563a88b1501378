using Tarnwick.Engine.Animation;

/// <summary>An animated bone and its physical twin, which has the same name.</summary>
public sealed record BonesPair(HumanBone BoneType, Transform AnimatorTransform, Transform PhysicalTransform)
{
    public void DestroyPhysicalBone() => PhysicalTransform.IfAlive()?.SceneObject.DestroyNow();
}
