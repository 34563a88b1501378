namespace Tarnwick.Data.Creatures;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

/// <summary>The physical side of a creature. Each bone's solid and weight are measured from the skin that it carries.</summary>
internal static class CreatureRagdoll
{
    /// <summary>Spikes and ears widen the measure, so the solids are a little smaller.</summary>
    private const float Fit = 0.88f;

    /// <summary>A part that is thinner than this share of its width, such as a wing, gets a box.</summary>
    private const float Flat = 0.3f;

    private static readonly string[] Trunk = [Species.Hips, Species.Chest, Species.Head];
    private static readonly string[] RightLeg = ["thigh_r", "shin_r"];

    /// <summary>The chains that hang on the trunk, and can come off it.</summary>
    public static IEnumerable<(ChainKind Kind, string[] Bones)> LimbsOf(Species species) => new (ChainKind Kind, string[] Bones)[]
    {
        (ChainKind.LeftArm, Array.ConvertAll(species.Forelimb, Skeleton.Twin)),
        (ChainKind.RightArm, species.Forelimb),
        (ChainKind.LeftLeg, Array.ConvertAll(RightLeg, Skeleton.Twin)),
        (ChainKind.RightLeg, RightLeg),
        (ChainKind.Other, species.Tail),
    }.Where(limb => limb.Bones.Length > 0);

    public static RagdollRig AddTo(SceneObject root, RigAnimator animator, Transform[] bones, Species species)
    {
        (ChainKind Kind, string[] Bones)[] chains = [(ChainKind.Core, Trunk), .. LimbsOf(species)];
        ILookup<string, Vector3> skin = SkinByBone(species, [.. chains.SelectMany(chain => chain.Bones)]);
        var builder = new RagdollBuilder(root, animator);
        foreach ((ChainKind kind, string[] names) in chains)
        {
            builder.Chain(kind);
            foreach (string name in names)
            {
                var box = Bounds.Around([.. skin[name]]);
                HumanBone? id = name == Species.Head ? HumanBone.Head : null;
                builder.Bone(
                    bones[species.Skeleton.IndexOf(name)], SolidIn(box), box.Size.LengthSquared(), RangeOf(kind), ReflexOf(kind), id);
            }
        }

        RagdollRig rig = builder.Finish(species.Mass);
        rig.CollidesWithItself = false;
        rig.GetUp.FromFront = rig.GetUp.FromBack = CreatureClips.Rising;
        return rig;
    }

    private static ILookup<string, Vector3> SkinByBone(Species species, HashSet<string> physical)
    {
        Mesh mesh = species.Body.Mesh;
        return mesh.Positions.Zip(mesh.Weights!).ToLookup(
            vertex => Carrier(vertex.Second.Shares.X >= vertex.Second.Shares.Y ? vertex.Second.Bone0 : vertex.Second.Bone1),
            vertex => vertex.First);

        string Carrier(int index) =>
            species.Skeleton.Bones[index] is var bone && physical.Contains(bone.Name) ? bone.Name : Carrier(bone.Parent);
    }

    /// <summary>Always along an axis: weapons find a limb only on a collider that needs no object of its own.</summary>
    private static BoneShape SolidIn(Bounds box)
    {
        Vector3 size = box.Size * Fit;
        float[] sides = [.. new[] { size.X, size.Y, size.Z }.Order()];
        if (sides[0] < sides[1] * Flat)
            return BoneShape.Box(box.Center, size);

        Vector3 half = (sides[2] == size.X ? Vector3.Right : sides[2] == size.Y ? Vector3.Up : Vector3.Forward) * (sides[2] / 2f);
        return BoneShape.Capsule(box.Center - half, box.Center + half, (2f * sides[0] + sides[1]) / 6f);
    }

    private static BoneRange RangeOf(ChainKind kind) => kind switch
    {
        ChainKind.Core or ChainKind.Other => new BoneRange(-30f, 30f, Turn: 20f, Lean: 30f) { Along = Vector3.Forward },
        ChainKind.LeftLeg or ChainKind.RightLeg => new BoneRange(-70f, 70f, Turn: 20f, Lean: 30f) { RestBend = 25f },
        _ => new BoneRange(-80f, 80f, Turn: 80f, Lean: 60f),
    };

    private static Reflex ReflexOf(ChainKind kind) =>
        new(Brace: Vector3.Zero, Flail: kind == ChainKind.Core ? new Vector3(6f, 0f, 10f) : new Vector3(35f, 0f, 15f), (int)kind * 0.37f);
}
