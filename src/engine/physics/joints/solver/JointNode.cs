namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

/// <summary>A body as the joints of one group work on it. One that is not dynamic has a node for each of its joints.</summary>
internal sealed unsafe class JointNode
{
    public RigidBody Body = null!;
    public bool IsDynamic;

    /// <summary>On the group's worksheet, and so only good while the group is being solved.</summary>
    public NodeMotion* Motion;

    /// <summary>Impulse times lever arm, over the joints that pull on the body and let it turn.</summary>
    public float Tension;

    /// <summary>How far the body is about to be moved to close the gaps of its tree.</summary>
    public Vector3 Shift;

    /// <summary>The root of the node's tree, which sums the shifts times the masses, and in W the masses.</summary>
    public JointNode Root = null!;
    public Vector4 Moment;

    // Used while groups are being formed.
    public JointNode Leader = null!;
    public JointGroup? Group;
    public bool IsGrounded;
    public int Branches;
    public int BranchIds;
}
