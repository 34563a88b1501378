/*
 * Turns a bone plan into a flat set of simulated muscles under one new child of the owner, each
 * posed on the animated bone it follows. Build sorts the plan and shares out the mass, then
 * AddMuscle makes one body, collider and joint per bone and appends it to the puppet's list. A
 * last pass works out joint loads, which needs the whole list.
 */
namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>Gives a human skeleton in its rest pose a <see cref="Puppet"/>, usually inside a template.</summary>
public static class PuppetBuilder
{
    private const float MaxSpin = 25f;

    /// <summary>The order of a biped's muscles, which callers rely on to find one by its number.</summary>
    public static IReadOnlyList<HumanBone> BipedOrder { get; } =
    [
        HumanBone.Hips,
        HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, HumanBone.LeftFoot,
        HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, HumanBone.RightFoot,
        HumanBone.Spine, HumanBone.UpperChest,
        HumanBone.LeftUpperArm, HumanBone.LeftLowerArm, HumanBone.LeftHand,
        HumanBone.Head,
        HumanBone.RightUpperArm, HumanBone.RightLowerArm, HumanBone.RightHand,
    ];

    /// <summary>Adds "Puppet" below the owner, with a muscle for each bone of the plan directly below that.</summary>
    public static Puppet Build(SceneObject owner, Transform targetRoot, RigAnimator animator, IReadOnlyList<BonePlan> plan, float mass)
    {
        Puppet puppet = owner.AddChild("Puppet").Add(new Puppet { TargetRoot = targetRoot, Animator = animator });
        // Bones whose Id is not in BipedOrder are dropped here. The order also puts parents before
        // children, which AddMuscle needs to find a parent.
        List<BonePlan> bones = [.. BipedOrder.SelectMany(id => plan.Where(bone => bone.Id == id))];
        // Weights are only relative: with a mass of 70 and weights that sum to 10, a bone of
        // weight 2 gets 14.
        float massPerWeight = mass / bones.Sum(static bone => bone.Weight);
        foreach (BonePlan bone in bones)
            AddMuscle(puppet, bone, bone.SourceIn(animator), bone.Weight * massPerWeight);

        foreach (Muscle joint in puppet.Muscles)
        {
            Vector3 pivot = targetRoot.PointToLocal(joint.Target.Position);
            // Moment of inertia about the joint, summed over what hangs on it: a mass of 3 centred
            // 0.4 away with a bulk of 0.6 adds 3 * (0.16 + 0.03) = 0.57. Index must match the
            // place in bones.
            joint.Load = puppet.Muscles.Where(muscle => muscle.HangsOn(joint)).Sum(muscle =>
                muscle.Body.Mass * (Vector3.DistanceSquared(bones[muscle.Index].Shape.Center, pivot) + muscle.Bulk * muscle.Bulk / 12f));
        }

        return puppet;
    }

    private static void AddMuscle(Puppet puppet, BonePlan bone, Transform target, float mass)
    {
        SceneObject owner = puppet.SceneObject.AddChild($"{target.Name} muscle");
        owner.Layer = Layers.Ragdoll;
        owner.Transform.Pose = target.Pose;

        Body body = owner.Add(BoneParts.NewBody());
        (body.Mass, body.MaxSpin) = (mass, MaxSpin);
        // The last match is the closest ancestor, as nearer ones were added later; bones the plan
        // leaves out are skipped over.
        Muscle? parent = puppet.Muscles.FindLast(muscle => target.IsWithin(muscle.Target));
        AxisJoint joint = parent is null
            ? new AxisJoint { IsEnabled = false }
            : BoneParts.NewJoint(puppet.TargetRoot, owner.Transform, parent.Body, bone.Range);

        // Index is read before the list grows, so it equals the muscle's own place in it.
        puppet.Muscles.Add(owner.Add(new Muscle
        {
            Puppet = puppet,
            Index = puppet.Muscles.Count,
            Id = bone.Id,
            Target = target,
            Parent = parent,
            Body = body,
            Collider = BoneParts.AddCollider(puppet.TargetRoot, owner, bone.Shape),
            Joint = owner.Add(joint),
            Axes = BoneParts.AxesOf(joint),
            Bulk = bone.Shape.Size.Length(),
        }));
    }
}
