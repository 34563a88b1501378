namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;

/// <summary>All joints of one world. Sorts them into <see cref="JointGroup"/>s whenever what holds what has changed.</summary>
internal sealed class JointGraph(World world)
{
    private const int MostLocks = 6;

    private readonly List<JointSolver> _joints = [];
    private readonly List<JointNode> _nodes = [];
    private readonly List<(JointGroup Group, WeakGCHandle<JointGroup> Handle)> _groups = [];
    private readonly List<JointGroup> _groupsInUse = [];
    private readonly Dictionary<RigidBody, JointNode> _nodeOfBody = [];
    private int _nodeCount;
    private bool _isStale;

    ~JointGraph()
    {
        foreach ((_, WeakGCHandle<JointGroup> handle) in _groups)
            handle.Dispose();
    }

    public void Add(JointSolver joint, RigidBody own, RigidBody connected)
    {
        joint.Constraint = world.CreateConstraint<JointConstraint>(own, connected);
        joint.Forget();
        _joints.Add(joint);
        _isStale = true;
    }

    public void Remove(JointSolver joint)
    {
        if (joint.Constraint is { IsValid: true } constraint)
            world.Remove(constraint);

        joint.Constraint = null;
        _isStale |= _joints.Remove(joint);
    }

    /// <summary>Call for each joint, from any thread, once its settings are up to date.</summary>
    public void Review(JointSolver joint)
    {
        if (joint.RefreshShape())
            _isStale = true;
    }

    /// <summary>Call before each step of the world, once the joints have been reviewed.</summary>
    public void Refresh()
    {
        if (_isStale)
            Regroup();
    }

    /// <summary>Call after each sub-step.</summary>
    public void CloseGaps() => Workers.Share(_groupsInUse, static groups =>
    {
        foreach (JointGroup group in groups)
        {
            if (group.HasMoved)
                group.CloseGaps();
        }
    });

    public JointGroup? GroupOf(RigidBody body) => _nodeOfBody.TryGetValue(body, out JointNode? node) ? LeaderOf(node).Group : null;

    private static JointNode LeaderOf(JointNode node)
    {
        while (node.Leader != node)
            node = node.Leader = node.Leader.Leader;

        return node;
    }

    /// <summary>Joins the two ends' sets, unless that closes a loop, be it through the ground.</summary>
    private static bool TryJoin(JointSolver joint, bool allowLoops)
    {
        JointNode own = LeaderOf(joint.OwnNode);
        JointNode connected = LeaderOf(joint.ConnectedNode);
        if (own == connected || (own.IsGrounded && connected.IsGrounded && !allowLoops))
            return false;

        own.Leader = connected;
        connected.IsGrounded |= own.IsGrounded;
        return true;
    }

    private void Regroup()
    {
        _isStale = false;
        _nodeCount = 0;
        _groupsInUse.Clear();
        _nodeOfBody.Clear();
        _joints.RemoveAll(static joint => joint.Constraint is not { IsValid: true });
        foreach (JointSolver joint in _joints)
        {
            joint.OwnNode = NodeOf(joint.Constraint!.Body1);
            joint.ConnectedNode = NodeOf(joint.Constraint.Body2);
            joint.Constraint.Carry(default);
            joint.ParentNode = null;
            joint.IsClosedByMoving = false;
        }

        ChooseTree();
        foreach (JointSolver joint in _joints)
            TryJoin(joint, allowLoops: true);

        FillGroups();
        for (int i = 0; i < _groupsInUse.Count; i++)
            _groups[i].Group.Carrier.Constraint!.Carry(_groups[i].Handle);
    }

    /// <summary>The stiffest joints are taken first, as they gain most from being solved exactly.</summary>
    private void ChooseTree()
    {
        for (int locks = MostLocks; locks > 0; locks--)
        {
            for (int id = 0; id < _joints.Count; id++)
            {
                JointSolver joint = _joints[id];
                if (joint.TreeRank != locks || !TryJoin(joint, allowLoops: false))
                    continue;

                joint.ParentNode = joint.ConnectedNode;
                CountBranch(joint, id, +1);
            }
        }
    }

    /// <summary>A node keeps the exclusive-or of its branches' ids: when one branch is left, that is its id.</summary>
    private static void CountBranch(JointSolver joint, int id, int change)
    {
        joint.OwnNode.Branches += change;
        joint.OwnNode.BranchIds ^= id;
        joint.ConnectedNode.Branches += change;
        joint.ConnectedNode.BranchIds ^= id;
    }

    private void FillGroups()
    {
        foreach (JointSolver joint in _joints)
        {
            if (joint.ParentNode is null && (joint.OwnNode.IsDynamic || joint.ConnectedNode.IsDynamic))
                GroupFor(joint.OwnNode).Loops.Add(joint);
        }

        // Last first: rigs are built from the trunk outwards, so this tends to leave the trunk as the root.
        for (int i = _nodeCount - 1; i >= 0; i--)
        {
            for (JointNode leaf = _nodes[i]; leaf is { Branches: 1, IsDynamic: true };)
            {
                JointSolver joint = _joints[leaf.BranchIds];
                CountBranch(joint, leaf.BranchIds, -1);
                GroupFor(leaf).Tree.Add(joint);
                leaf = joint.ParentNode = joint.OwnNode == leaf ? joint.ConnectedNode : joint.OwnNode;
            }
        }

        for (int i = 0; i < _nodeCount; i++)
            LeaderOf(_nodes[i]).Group?.Nodes.Add(_nodes[i]);

        // Through its body, a spare node would keep a whole scene in memory long after it has gone.
        for (int i = _nodeCount; i < _nodes.Count; i++)
            _nodes[i].Body = null!;
    }

    private JointNode NodeOf(RigidBody body)
    {
        if (_nodeOfBody.TryGetValue(body, out JointNode? node))
            return node;

        if (_nodeCount == _nodes.Count)
            _nodes.Add(new JointNode());

        node = _nodes[_nodeCount++];
        node.Body = body;
        node.IsDynamic = body.MotionType == MotionType.Dynamic;
        node.IsGrounded = !node.IsDynamic;
        node.Leader = node;
        node.Group = null;
        node.Branches = node.BranchIds = 0;
        if (node.IsDynamic)
            _nodeOfBody[body] = node;

        return node;
    }

    private JointGroup GroupFor(JointNode node)
    {
        JointNode leader = LeaderOf(node);
        if (leader.Group is not null)
            return leader.Group;

        if (_groupsInUse.Count == _groups.Count)
        {
            var group = new JointGroup();
            _groups.Add((group, new WeakGCHandle<JointGroup>(group)));
        }

        leader.Group = _groups[_groupsInUse.Count].Group;
        _groupsInUse.Add(leader.Group);
        leader.Group.Clear();
        return leader.Group;
    }
}
