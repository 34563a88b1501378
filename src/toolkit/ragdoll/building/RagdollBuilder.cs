namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// Gives any skeleton a <see cref="RagdollRig"/>, usually inside a template. Add the trunk first, starting with the hips, and then
/// the limbs; each bone hangs on the nearest one above it in the skeleton.
/// </summary>
public sealed class RagdollBuilder
{
    private readonly RagdollRig _rig;
    private readonly Dictionary<RagdollBone, Vector3> _centers = [];

    /// <param name="root">The being's own object, which gets the rig.</param>
    /// <param name="animator">What plays the get-up states, if anything.</param>
    public RagdollBuilder(SceneObject root, RigAnimator? animator)
    {
        SceneObject dummies = root.AddChild("Ragdoll");
        dummies.Layer = Layers.Ragdoll;
        _rig = root.Add(new RagdollRig { Root = root.Transform, DummyRoot = dummies.Transform, Animator = animator });
        dummies.Add(new RagdollDriver { Rig = _rig });
    }

    /// <summary>Begins a chain; the bones added next belong to it.</summary>
    public RagdollBuilder Chain(ChainKind kind)
    {
        _rig.Chains.Add(new RagdollChain { Kind = kind });
        return this;
    }

    /// <summary>Adds a bone. Weights are relative to each other; the hips need no range.</summary>
    public RagdollBuilder Bone(
        Transform source, BoneShape shape, float weight, BoneRange range = default, Reflex reflex = default, HumanBone? id = null)
    {
        if (_rig.Chains is not [{ Kind: ChainKind.Core }, ..])
            throw new InvalidOperationException("A ragdoll begins with its core chain.");

        RagdollBone? parent = _rig.Bones.FindLast(bone => source.IsWithin(bone.Source));
        if (parent is null && _rig.Bones.Count > 0)
            throw new ArgumentException($"\"{source.Name}\" is not below the ragdoll's first bone.", nameof(source));

        SceneObject dummy = _rig.DummyRoot.SceneObject.AddChild($"{source.Name} body");
        dummy.Layer = Layers.Ragdoll;
        dummy.Transform.Pose = source.Pose;

        var bone = new RagdollBone { Rig = _rig, Source = source, Parent = parent, Id = id, MassShare = weight, Reflex = reflex };
        bone.Body = dummy.Add(BoneParts.NewBody());
        bone.Colliders.Add(BoneParts.AddCollider(_rig.Root, dummy, shape));
        dummy.Add(bone);
        bone.Joint = dummy.Add(parent is null ? new AxisJoint { IsEnabled = false } : NewJoint(bone, parent, range));

        bone.Bulk = shape.Size.Length();
        _centers[bone] = shape.Center;
        _rig.Chains[^1].Bones.Add(bone);
        _rig.Bones.Add(bone);
        _rig.Bodies.Add(bone.Body);
        _rig.Colliders.AddRange(bone.Colliders);
        return this;
    }

    public RagdollRig Finish(float totalMass)
    {
        float totalWeight = _rig.Bones.Sum(bone => bone.MassShare);
        _rig.Bones.ForEach(bone => bone.MassShare /= totalWeight);
        _rig.Bones.ForEach(bone => bone.Load = LoadOn(bone));
        _rig.TotalMass = totalMass;
        _rig.HipHeight = _rig.Root.PointToLocal(_rig.Anchor.Source.Position).Y;
        _rig.Front = _rig.Anchor.Source.DirectionToLocal(_rig.Root.Forward);
        return _rig;
    }

    private AxisJoint NewJoint(RagdollBone bone, RagdollBone parent, BoneRange range)
    {
        AxisJoint joint = BoneParts.NewJoint(_rig.Root, bone.Dummy, parent.Body, range);
        (bone.Axes, bone.Socket) = (BoneParts.AxesOf(joint), joint.ConnectedAnchor);
        return joint;
    }

    private float LoadOn(RagdollBone joint)
    {
        Vector3 pivot = _rig.Root.PointToLocal(joint.Source.Position);
        return _rig.Bones.Where(bone => bone.HangsOn(joint))
            .Sum(bone => bone.MassShare * (Vector3.DistanceSquared(_centers[bone], pivot) + bone.Bulk * bone.Bulk / 12f));
    }
}
