/*
 * Describes a person's physical bones once, as a list of plans, and turns that list into a ragdoll
 * on request. MakePlan fills a Parts list with the trunk, arms and legs; the list is kept and
 * reused by later calls. AddTo then feeds it chain by chain to a RagdollBuilder, looking up each
 * source bone through the animator. Shapes are given in the coordinates of a standing person,
 * which is why the skeleton must be at rest.
 */
namespace Tarnwick.Data.People;

using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>The physical side of a person: sixteen bones with a human's proportions of weight, range of movement and reflexes.</summary>
public static class PersonRagdoll
{
    public const float Mass = 50f;

    /// <summary>The trunk and then the limbs, each from the inside out.</summary>
    public static IReadOnlyList<BonePlan> Plan => field ??= MakePlan();

    /// <summary>Gives a root with a <see cref="PersonSkeleton"/> below it a ragdoll. The skeleton must still be in its rest pose.</summary>
    public static RagdollRig AddTo(SceneObject root, RigAnimator animator)
    {
        var builder = new RagdollBuilder(root, animator);
        // GroupBy keeps the order of first appearance, and the order within each group, so the
        // builder receives the trunk first and every limb from its inner bone outwards.
        foreach (IGrouping<ChainKind, BonePlan> chain in Plan.GroupBy(static bone => bone.Chain))
        {
            builder.Chain(chain.Key);
            foreach (BonePlan bone in chain)
                builder.Bone(bone.SourceIn(animator), bone.Shape, bone.Weight, bone.Range, bone.Reflex, bone.Id);
        }

        return builder.Finish(Mass);
    }

    /// <summary>
    /// The weights add up to 99.8 while Finish receives Mass, so read them as shares and keep their
    /// sum near 100 when changing one.
    /// </summary>
    private static List<BonePlan> MakePlan()
    {
        var person = new Parts();
        AddTrunk(person);
        AddArm(person, ChainKind.LeftArm, -1f, HumanBone.LeftUpperArm, HumanBone.LeftLowerArm, HumanBone.LeftHand);
        AddArm(person, ChainKind.RightArm, 1f, HumanBone.RightUpperArm, HumanBone.RightLowerArm, HumanBone.RightHand);
        AddLeg(person, ChainKind.LeftLeg, -1f, HumanBone.LeftUpperLeg, HumanBone.LeftLowerLeg, HumanBone.LeftFoot);
        AddLeg(person, ChainKind.RightLeg, 1f, HumanBone.RightUpperLeg, HumanBone.RightLowerLeg, HumanBone.RightFoot);
        return person.Bones;
    }

    private static void AddTrunk(Parts person)
    {
        person.Chain = ChainKind.Core;
        // The hips begin the core chain and take the default range and reflex.
        person.Add(HumanBone.Hips, BoneShape.Capsule(new(-0.175f, 0.96f, 0f), new(0.175f, 0.96f, 0f), 0.115f), weight: 15f);
        person.Add(
            HumanBone.Spine, BoneShape.Capsule(new(-0.16f, 1.16f, 0f), new(0.16f, 1.16f, 0f), 0.11f), weight: 13f,
            new BoneRange(-20f, 45f, Turn: 25f, Lean: 22f),
            new Reflex(Brace: new(-2f, 0f, 0f), Flail: new(6f, 10f, 0f)));
        person.Add(
            HumanBone.UpperChest, BoneShape.Box(new(0f, 1.38f, 0f), new(0.31f, 0.23f, 0.22f)), weight: 17f,
            new BoneRange(-15f, 30f, Turn: 25f, Lean: 16f));
        person.Add(
            HumanBone.Head, BoneShape.Capsule(new(0f, 1.55f, 0.01f), new(0f, 1.8f, 0.01f), 0.11f), weight: 7f,
            new BoneRange(-40f, 45f, Turn: 60f, Lean: 30f));
    }

    /// <summary>
    /// Side is -1 for left and 1 for right. It mirrors X and the sideways lean, but not the forward
    /// bend, which has the same sign on both sides. The differing phases keep the two arms from
    /// flailing in step.
    /// </summary>
    private static void AddArm(Parts person, ChainKind kind, float side, HumanBone upper, HumanBone lower, HumanBone hand)
    {
        float x = 0.205f * side;
        float phase = side > 0f ? 0f : 0.4f;
        person.Chain = kind;
        person.Add(
            upper, Limb(x, 1.49f, 1.12f, 0.052f), weight: 3.2f,
            new BoneRange(-165f, 50f, Turn: 60f, Lean: 70f) { RestBend = -10f, RestLean = 28f * side },
            new Reflex(Brace: new(-68f, 0f, 32f * side), Flail: new(55f, 0f, 15f * side), phase));
        // Elbows fold about -X, so the range runs from -140 to 0, and the resting bend of -22
        // keeps the arm slightly folded. The added 0.25 offsets the forearm's phase from the upper
        // arm's.
        person.Add(
            lower, Limb(x, 1.18f, 0.88f, 0.044f), weight: 2.2f,
            new BoneRange(-140f, 0f) { RestBend = -22f },
            new Reflex(Brace: new(-30f, 0f, 0f), Flail: new(30f, 0f, 0f), phase + 0.25f));
        person.Add(
            hand, Limb(x, 0.9f, 0.73f, 0.042f), weight: 1f,
            new BoneRange(-25f, 25f, Turn: 45f, Lean: 50f));
    }

    private static void AddLeg(Parts person, ChainKind kind, float side, HumanBone thigh, HumanBone calf, HumanBone foot)
    {
        float x = 0.095f * side;
        float phase = side > 0f ? 0.5f : 0f;
        person.Chain = kind;
        person.Add(
            thigh, Limb(x, 0.95f, 0.46f, 0.076f), weight: 10.5f,
            new BoneRange(-115f, 22f, Turn: 35f, Lean: 32f) { RestBend = -8f, RestLean = 12f * side },

            // One leg gives way more than the other, so that nobody drops straight down like a puppet.
            new Reflex(Brace: new(-22f - 8f * side, 0f, 0f), Flail: new(32f, 0f, 0f), phase));
        // Knees fold the opposite way to elbows, hence 0 to 140. The brace follows the thigh's
        // unevenness: 42 on the right with -30 above it, 22 on the left with -14.
        person.Add(
            calf, Limb(x, 0.54f, 0.07f, 0.056f), weight: 5f,
            new BoneRange(0f, 140f) { RestBend = 14f },
            new Reflex(Brace: new(32f + 10f * side, 0f, 0f), Flail: new(32f, 0f, 0f), phase + 0.3f));
        // The box spans heights 0.0025 to 0.0875, so it starts just clear of the ground.
        person.Add(
            foot, BoneShape.Box(new(x, 0.045f, 0.06f), new(0.095f, 0.085f, 0.25f)), weight: 2f,
            new BoneRange(-22f, 45f, Turn: 18f, Lean: 18f) { RestBend = 12f });
    }

    /// <summary>
    /// Neighbouring capsules overlap around their joint: the thigh ends at 0.46 and the calf starts
    /// at 0.54, about the knee at 0.5. Move both ends if the skeleton's joint moves.
    /// </summary>
    private static BoneShape Limb(float x, float top, float bottom, float radius) =>
        BoneShape.Capsule(new Vector3(x, top, 0f), new Vector3(x, bottom, 0f), radius);

    private sealed class Parts
    {
        public List<BonePlan> Bones { get; } = [];

        /// <summary>
        /// Stamped on each bone as it is added, so set it before the first Add of a chain.
        /// </summary>
        public ChainKind Chain { get; set; }

        public void Add(HumanBone id, BoneShape shape, float weight, BoneRange range = default, Reflex reflex = default) =>
            Bones.Add(new BonePlan(id, Chain, shape, weight, range, reflex));
    }
}
