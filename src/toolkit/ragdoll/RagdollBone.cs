namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// One physical bone. It sits on the object of its body, where it also marks that body as part of a ragdoll, and shares its frame
/// with the animated bone that it stands for.
/// </summary>
public sealed class RagdollBone : Component
{
    public RagdollRig Rig { get; set; } = null!;

    /// <summary>The animated bone, which the skin hangs on.</summary>
    public Transform Source { get; set; } = null!;

    /// <summary>The physical bone.</summary>
    public Transform Dummy => Transform;

    public Body Body { get; set; } = null!;

    /// <summary>Holds the bone to its parent. The anchor's is always disabled, and so is that of a bone that was cut off.</summary>
    public AxisJoint Joint { get; set; } = null!;

    public List<Collider> Colliders { get; set; } = [];

    /// <summary>None for the anchor.</summary>
    public RagdollBone? Parent { get; set; }

    /// <summary>Which human bone this is; a creature may use the nearest match, or none.</summary>
    public HumanBone? Id { get; set; }

    /// <summary>Cut off, or hanging on a bone that is.</summary>
    [field: Authored]
    public bool IsSevered { get; internal set; }

    /// <summary>This bone's share of the ragdoll's mass.</summary>
    public float MassShare { get; set; }

    /// <summary>The inertia of all that the joint swings, for a ragdoll of 1 kg at scale 1. Muscles are sized by it.</summary>
    public float Load { get; set; }

    /// <summary>The length that the bone's inertia is reckoned from, at scale 1.</summary>
    public float Bulk { get; set; }

    /// <summary>The joint's axes in the bone's space.</summary>
    public Quaternion Axes { get; set; } = Quaternion.Identity;

    /// <summary>Where the joint sits in the parent bone's space.</summary>
    public Vector3 Socket { get; set; }

    public Reflex Reflex { get; set; }

    /// <summary>Where the animation last wanted the bone, relative to the rig's root but in metres.</summary>
    internal Pose Animated { get; set; } = Pose.Identity;

    /// <summary>From 1, when a standing body has just been bumped here, back to 0.</summary>
    internal float Jolt { get; set; }

    /// <summary>Where the body was when the rig last looked whether it lies still.</summary>
    internal Vector3 WatchedPosition { get; set; }

    /// <summary>The bone that a collider belongs to, if any.</summary>
    public static RagdollBone? Of(Collider? collider) => collider?.Body?.Get<RagdollBone>();

    public bool HangsOn(RagdollBone other) => this == other || (Parent?.HangsOn(other) ?? false);

    /// <summary>Call each step to haul the bone towards a point. At strength 1 that moves a limb, but does not lift the body.</summary>
    public void DragTowards(Vector3 point, float strength)
    {
        const float closingRate = 10f;
        Vector3 wanted = (point - Body.Position) * closingRate;
        Vector3 change = wanted + Rig.Anchor.Body.Velocity * (Parent is null ? 0f : 1f) - Body.Velocity;
        Body.AddForce(change * Maths.Clamp01(strength * closingRate * Clock.Step), ForceKind.VelocityChange);
    }

    protected override void WhenContactBegins(Contact contact)
    {
        if (Rig.Mode == RagdollMode.Standing && contact.Body is { IsKinematic: false } other && !other.Transform.IsWithin(Rig.Root))
            Jolt = 1f;
    }
}
