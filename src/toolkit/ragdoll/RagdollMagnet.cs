namespace Tarnwick.Toolkit.Ragdolls;

using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>
/// While enabled, fells a ragdoll and hangs one of its bones from this object's position, as on a rope that is reeled in.
/// The object stays where it is in the world meanwhile, so it may be a child of the being itself.
/// </summary>
public sealed class RagdollMagnet : Component
{
    private AxisJoint? _rope;

    public RagdollRig Rig { get; set; } = null!;

    /// <summary>The anchor is used if the ragdoll has no such bone.</summary>
    public HumanBone Bone { get; set; } = HumanBone.RightHand;

    /// <summary>The length down to which the rope is reeled in.</summary>
    public float Length { get; set; }

    /// <summary>In metres a second.</summary>
    public float ReelSpeed { get; set; } = 6f;

    /// <summary>How hard the rope pulls, in multiples of the ragdoll's weight for each metre that it is stretched.</summary>
    public float Stiffness { get; set; } = 4f;

    protected override void WhenEnabled() => Transform.StaysInWorld = true;

    protected override void EachPhysicsStep()
    {
        const float gravity = 9.81f;
        const float dampingSeconds = 0.15f;
        const float greatestStretch = 1f;

        RagdollBone bone = _rope.IfAlive()?.Get<RagdollBone>() ?? Rig.Bone(Bone) ?? Rig.Anchor;
        if (!Rig.IsDown)
            Rig.Fall();

        float distance = Vector3.Distance(bone.Body.Position, Transform.Position);
        if (!_rope.IsAlive())
        {
            _rope = bone.SceneObject.Add(new AxisJoint { FindsConnectedAnchor = false, Reach = new AxisLimit(distance) });
            _rope.SetMoves(AxisFreedom.Limited);
        }

        // Slack is taken up at once, and the reel stalls rather than tear at a body that is stuck.
        float reeled = MathF.Min(_rope.Reach.Value - ReelSpeed * Clock.DeltaTime, distance);
        float spring = Stiffness * Rig.TotalMass * gravity;
        _rope.Reach = new AxisLimit(MathF.Max(MathF.Max(reeled, distance - greatestStretch), Length));
        _rope.ReachSpring = new LimitSpring(spring, spring * dampingSeconds);
        _rope.ConnectedAnchor = Transform.Position;
    }

    protected override void WhenDisabled()
    {
        Transform.StaysInWorld = false;
        _rope.IfAlive()?.DestroyComponentNow();
        _rope = null;
    }
}
