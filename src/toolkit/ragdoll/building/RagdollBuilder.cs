namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// Gives any skeleton a <see cref="RagdollRig"/>, usually inside a template. Add the trunk first, starting with the hips, and then
/// the limbs; each bone hangs on the nearest one above it in the skeleton.
/// </summary>
public sealed class RagdollBuilder
{
    private const float MaxDepenetration = 2f;

    private static readonly PhysicsMaterial Flesh = new() { Friction = 0.6f };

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
        bone.Body = dummy.Add(NewBody());
        bone.Colliders.Add(AddCollider(dummy, shape));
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

    private static Body NewBody() => new()
    {
        IsKinematic = true,
        Interpolates = true,
        IsContinuous = true,
        MaxDepenetrationSpeed = MaxDepenetration,
    };

    private static AxisFreedom FreedomFor(float degrees) => degrees > 0f ? AxisFreedom.Limited : AxisFreedom.Locked;

    private static Axes? AxisAlong(Vector3 direction)
    {
        const float aligned = 0.9998f;
        Vector3 shares = Vector3.Abs(direction);
        return shares.X > aligned ? Axes.X : shares.Y > aligned ? Axes.Y : shares.Z > aligned ? Axes.Z : null;
    }

    private Collider AddCollider(SceneObject dummy, BoneShape shape)
    {
        // Weapons look for a limb on the collider's own object, so only a solid that lies askew in its bone gets another.
        SceneObject owner = dummy;
        Quaternion rotation = _rig.Root.Rotation * shape.Rotation;
        Axes? axis = shape.IsBox ? null : AxisAlong(dummy.Transform.DirectionToLocal(rotation * Vector3.Up));
        if (axis is null && Maths.Angle(rotation, dummy.Transform.Rotation) > 1f)
        {
            owner = dummy.AddChild("Shape");
            owner.Layer = dummy.Layer;
            owner.Transform.Rotation = rotation;
        }

        Vector3 center = owner.Transform.PointToLocal(_rig.Root.PointToWorld(shape.Center));
        return shape.IsBox
            ? owner.Add(new BoxCollider { Center = center, Size = shape.Size, Material = Flesh })
            : owner.Add(new CapsuleCollider
            {
                Center = center,
                Radius = shape.Size.X / 2f,
                Height = shape.Size.Y,
                Axis = axis ?? Axes.Y,
                Material = Flesh,
            });
    }

    private AxisJoint NewJoint(RagdollBone bone, RagdollBone parent, BoneRange range)
    {
        Vector3 axis = bone.Source.DirectionToLocal(_rig.Root.DirectionToWorld(range.Axis));
        Vector3 along = bone.Source.DirectionToLocal(_rig.Root.DirectionToWorld(range.Along));
        Vector3 third = Vector3.Cross(axis, along);
        bone.Axes = Quaternion.Looking(third, Vector3.Cross(third, axis));
        bone.Socket = parent.Dummy.PointToLocal(bone.Source.Position);

        Quaternion toRest = Quaternion.Around(third, range.RestLean) * Quaternion.Around(axis, range.RestBend);
        return new AxisJoint(AxisFreedom.Locked)
        {
            ConnectedBody = parent.Body,
            FindsConnectedAnchor = false,
            ConnectedAnchor = bone.Socket,
            RestRotation = parent.Source.Rotation.Inverted * bone.Source.Rotation * toRest,
            Axis = axis,
            SecondAxis = along,
            TurnX = AxisFreedom.Limited,
            TurnY = FreedomFor(range.Turn),
            TurnZ = FreedomFor(range.Lean),
            MinTwist = new AxisLimit(range.Min - range.RestBend),
            MaxTwist = new AxisLimit(range.Max - range.RestBend),
            MaxSwingY = new AxisLimit(range.Turn),
            MaxSwingZ = new AxisLimit(range.Lean),
            RotationDrive = RotationDriveKind.Slerp,
        };
    }

    private float LoadOn(RagdollBone joint)
    {
        Vector3 pivot = _rig.Root.PointToLocal(joint.Source.Position);
        return _rig.Bones.Where(bone => bone.HangsOn(joint))
            .Sum(bone => bone.MassShare * (Vector3.DistanceSquared(_centers[bone], pivot) + bone.Bulk * bone.Bulk / 12f));
    }
}
