namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Gives the bones that it is handed bodies and solids, in place. Joining them is left to whatever will drive them.</summary>
public sealed class BipedRagdollMaker : Component
{
    /// <summary>The space in which the plan is measured.</summary>
    public Transform Root { get; set; } = null!;

    public Dictionary<HumanBone, Transform> Bones { get; set; } = [];

    public void Make(IEnumerable<BonePlan> plan)
    {
        foreach (BonePlan part in plan)
        {
            // A figure with one chest bone wears the whole ribcage on it.
            HumanBone id = part.Id == HumanBone.UpperChest && !Bones.ContainsKey(part.Id) ? HumanBone.Chest : part.Id;
            if (!Bones.TryGetValue(id, out Transform? bone))
                continue;

            bone.SceneObject.Layer = Layers.Ragdoll;
            bone.SceneObject.Add(BoneParts.NewBody()).IsKinematic = false;
            BoneParts.AddCollider(Root, bone.SceneObject, part.Shape);
        }
    }
}
