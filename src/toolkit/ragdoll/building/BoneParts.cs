/*
 * Turns shapes and ranges measured in the root's space into physics components in a bone's own
 * space. The builder first poses the dummy like its animated bone, since offsets and rest rotation
 * are read from where the dummy stands. Body, collider and joint follow, and a joint needs its
 * parent's body to exist already. The colliders share one material; no other state is kept.
 */
namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Physics;

/// <summary>The body, solid and joint of one physical bone, the same for a ragdoll and for a puppet.</summary>
internal static class BoneParts
{
    private const float MaxDepenetration = 2f;

    private static readonly PhysicsMaterial Flesh = new() { Friction = 0.6f };

    /// <summary>
    /// Starts kinematic, so the bone stays put until the rig lets it go in a fall.
    /// </summary>
    public static Body NewBody() => new()
    {
        IsKinematic = true,
        Interpolates = true,
        IsContinuous = true,
        MaxDepenetrationSpeed = MaxDepenetration,
    };

    public static Collider AddCollider(Transform root, SceneObject dummy, BoneShape shape)
    {
        // Weapons look for a limb on the collider's own object, so only a solid that lies askew in its bone gets another.
        SceneObject owner = dummy;
        Quaternion rotation = root.Rotation * shape.Rotation;
        // A capsule can run along X, Y or Z without a turned object. A box has no such choice, so
        // its axis stays null and only the angle below decides.
        Axes? axis = shape.IsBox ? null : AxisAlong(dummy.Transform.DirectionToLocal(rotation * Vector3.Up));
        if (axis is null && Maths.Angle(rotation, dummy.Transform.Rotation) > 1f)
        {
            owner = dummy.AddChild("Shape");
            owner.Layer = dummy.Layer;
            owner.Transform.Rotation = rotation;
        }

        Vector3 center = owner.Transform.PointToLocal(root.PointToWorld(shape.Center));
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

    public static AxisJoint NewJoint(Transform root, Transform dummy, Body parent, BoneRange range)
    {
        Vector3 axis = dummy.DirectionToLocal(root.DirectionToWorld(range.Axis));
        Vector3 along = dummy.DirectionToLocal(root.DirectionToWorld(range.Along));
        var third = Vector3.Cross(axis, along);
        // The bend is applied first, then the lean. The twist limits below count from this rest
        // pose, hence the subtraction: a range of -10 to 120 with a rest bend of 20 becomes -30 to
        // 100.
        Quaternion toRest = Quaternion.Around(third, range.RestLean) * Quaternion.Around(axis, range.RestBend);
        return new AxisJoint(AxisFreedom.Locked)
        {
            ConnectedBody = parent,
            FindsConnectedAnchor = false,
            ConnectedAnchor = parent.Transform.PointToLocal(dummy.Position),
            RestRotation = parent.Transform.Rotation.Inverted * dummy.Rotation * toRest,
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

    /// <summary>The joint's axes in its bone's space.</summary>
    public static Quaternion AxesOf(AxisJoint joint)
    {
        var third = Vector3.Cross(joint.Axis, joint.SecondAxis);
        // The second cross product squares the second axis to the first: X and Y give Z as third,
        // and Z with X gives Y again.
        return Quaternion.Looking(third, Vector3.Cross(third, joint.Axis));
    }

    private static AxisFreedom FreedomFor(float degrees) => degrees > 0f ? AxisFreedom.Limited : AxisFreedom.Locked;

    private static Axes? AxisAlong(Vector3 direction)
    {
        // About the cosine of 1.15 degrees. The sign is dropped, as a capsule is the same both
        // ways round.
        const float aligned = 0.9998f;
        var shares = Vector3.Abs(direction);
        return shares.X > aligned ? Axes.X : shares.Y > aligned ? Axes.Y : shares.Z > aligned ? Axes.Z : null;
    }
}
