namespace Tarnwick.Engine.Physics;

using Jitter2;
using Jitter2.Dynamics;

/// <summary>
/// Bodies that hang together by joints, solved as one. Visiting joints one by one leaves a long welded beam like rubber however
/// often it is repeated, so the locks of a spanning tree are solved exactly instead: each branch is folded into its parent from the
/// leaves inwards, and the impulses are handed back outwards. Only joints that close a loop are left to repetition.
/// </summary>
internal sealed unsafe class JointGroup
{
    private const int LockAttempts = 64;

    /// <summary>
    /// The most that is closed at a time, beyond what turning can open: a joint made across a gap draws in. It is more than anything
    /// that carries a body, such as snapping jaws, moves in a step.
    /// </summary>
    private const float MaxClosing = 1f;

    /// <summary>In metres and radians a second. Over a sub-step that is a twentieth of a millimetre.</summary>
    private static readonly SpatialVector NextToNothing = new(new Vector3(0.005f), new Vector3(0.05f));

    private Worksheet? _borrowedSheet;
    private Worksheet? _ownSheet;
    private int _iterationsLeft;
    private (long First, long Last) _caughtSteps = (-2, -2);

    public List<JointNode> Nodes { get; } = [];

    /// <summary>Every joint comes after all those of the branch it carries.</summary>
    public List<JointSolver> Tree { get; } = [];

    public List<JointSolver> Loops { get; } = [];

    /// <summary>The joint on whose turn in the solver the whole group is worked.</summary>
    public JointSolver Carrier => Tree.Count > 0 ? Tree[^1] : Loops[0];

    /// <summary>Has been solved since its gaps were last closed.</summary>
    public bool HasMoved { get; private set; }

    /// <summary>None of its moving bodies has an axis frozen.</summary>
    public bool IsFreeToMove => Nodes.TrueForAll(static node => !node.IsDynamic || !IsFrozen(node.Body.Data.InverseMassVector));

    public IEnumerable<Body> MovingBodies => Nodes.Where(static node => node.IsDynamic).Select(static node => node.Body.Tag).OfType<Body>();

    /// <summary>Other threads may be solving contacts of the same bodies, and any of them may take the group's next turn.</summary>
    private static bool IsShared => Simulation.SplitsIslands;

    public void Clear()
    {
        Nodes.Clear();
        Tree.Clear();
        Loops.Clear();
    }

    public void Prepare(float step)
    {
        Invariant.Holds(step > 0f && Tree.Count < Nodes.Count);
        HasMoved = true;
        foreach (JointSolver joint in Tree)
            Prefetch.Object(joint, JointSolver.Footprint);

        bool isFreeToMove = IsFreeToMove;
        foreach (JointSolver joint in Tree)
        {
            joint.AddTension();
            joint.IsClosedByMoving = isFreeToMove && !joint.Settings.CanMove;
        }

        Worksheet sheet = IsShared ? _ownSheet ??= new Worksheet() : _borrowedSheet = Worksheet.Borrow();
        sheet.LayOut(Nodes.Count, (Loops.Count + Tree.Count) * JointSolver.MaxRows, out NodeMotion* motions, out JointRow* rows);
        foreach (JointNode node in Nodes)
            Prepare(node, motions++, step);

        foreach (JointSolver joint in Loops)
            rows += joint.Prepare(step, rows);

        foreach (JointSolver joint in Tree)
            rows += joint.Prepare(step, rows);

        // Or the loops, which come first in each round, would at once make up for what they carried over less.
        if (Loops.Count > 0)
        {
            Nodes.ForEach(static node => node.Motion->Begin());
            SolveTree();
        }

        WriteVelocities();
        _iterationsLeft = Simulation.Iterations;
    }

    public void Iterate()
    {
        Invariant.Holds(_iterationsLeft > 0);
        if (_iterationsLeft == Simulation.Iterations || !IsSettled())
            SolveOnce();

        if (--_iterationsLeft == 0)
            LeaveSheet();
    }

    /// <summary>Notes that it ran into something in this step, and says whether it did in the step before too.</summary>
    public bool IsCaughtAgain()
    {
        long step = Simulation.StepCount;
        _caughtSteps = (_caughtSteps.Last >= step - 1 ? _caughtSteps.First : step, step);
        return _caughtSteps.First < step;
    }

    public void MoveBy(Vector3 offset)
    {
        foreach (JointNode node in Nodes)
        {
            if (node.IsDynamic)
                node.Body.Data.Position = (Vector3)node.Body.Data.Position + offset;
        }
    }

    /// <summary>
    /// Bodies that turn fast leave their joints a little open after each sub-step. Closing that with speed would feed the spin that
    /// caused it, so each branch is moved back onto its parent instead, and a free tree as a whole keeps its centre of mass.
    /// </summary>
    public void CloseGaps()
    {
        HasMoved = false;
        foreach (JointNode node in Nodes)
            (node.Shift, node.Moment, node.Root) = (Vector3.Zero, Vector4.Zero, node);

        for (int i = Tree.Count - 1; i >= 0; i--)
        {
            JointSolver joint = Tree[i];
            Vector3 gap = joint.IsClosedByMoving ? joint.Gap.ClampedTo(MaxClosing + joint.ArmLength) : Vector3.Zero;
            JointNode parent = joint.ParentNode!;
            JointNode child = parent == joint.OwnNode ? joint.ConnectedNode : joint.OwnNode;
            child.Shift = parent.Shift + (child == joint.OwnNode ? -gap : gap);
            child.Root = parent.Root;
        }

        foreach (JointNode node in Nodes)
        {
            if (node.IsDynamic && node.Root.IsDynamic)
                node.Root.Moment += new Vector4(node.Shift, 1f) * node.Body.Mass;
        }

        foreach (JointNode node in Nodes)
        {
            Vector4 moment = node.Root.Moment;
            if (node.IsDynamic)
                node.Body.Data.Position = (Vector3)node.Body.Data.Position + node.Shift - moment.AsVector3() / MathF.Max(moment.W, 1e-9f);
        }
    }

    private static void Prepare(JointNode node, NodeMotion* motion, float step)
    {
        ref RigidBodyData body = ref node.Body.Data;
        float turnScale = node.IsDynamic ? TurnScale(node.Body, node.Tension * step) : 1f;
        motion->Loaded = motion->Alone = new Mobility(body, turnScale);
        motion->ReadVelocity = new SpatialVector(body.Velocity, body.AngularVelocity);
        motion->Velocity = new SpatialVector(body.Velocity, body.AngularVelocity * turnScale);
        node.Motion = motion;
        node.Tension = 0f;
    }

    private static bool IsFrozen(Vector3 inverseMass) => inverseMass.X * inverseMass.Y * inverseMass.Z == 0f;

    /// <summary>
    /// A light link in a taut chain is pulled straight faster than a sub-step can follow, and would flap ever wider.
    /// It is given just the extra inertia that prevents this, at the same momentum. Contacts would not know of that inertia, so
    /// a body that touches anything goes without.
    /// </summary>
    private static float TurnScale(RigidBody body, float neededInertia)
    {
        float shortfall = neededInertia * body.Data.InverseInertiaWorld.Trace() / 3f;
        return shortfall > 1f && body.Contacts.Count == 0 ? 1f / shortfall : 1f;
    }

    /// <summary>Whether the last round changed next to nothing, and no contact has since: then another would not either.</summary>
    private bool IsSettled()
    {
        foreach (JointNode node in Nodes)
        {
            ref RigidBodyData body = ref node.Body.Data;
            SpatialVector solved = node.Motion->Velocity;
            var now = new SpatialVector(body.Velocity, body.AngularVelocity);
            if (!solved.IsWithin(node.Motion->ReadVelocity, NextToNothing) || !solved.IsWithin(now, NextToNothing))
                return false;
        }

        return true;
    }

    private void SolveOnce()
    {
        foreach (JointNode node in Nodes)
        {
            ref RigidBodyData body = ref node.Body.Data;
            NodeMotion* motion = node.Motion;
            motion->Velocity = motion->ReadVelocity = new SpatialVector(body.Velocity, body.AngularVelocity);
            motion->Begin();
        }

        foreach (JointSolver joint in Loops)
            joint.SolveAlone();

        SolveTree();
        WriteVelocities();
    }

    private void SolveTree()
    {
        foreach (JointSolver joint in Tree)
            joint.SolveInwards();

        for (int i = Tree.Count - 1; i >= 0; i--)
            Tree[i].SolveOutwards();

        foreach (JointNode node in Nodes)
            node.Motion->Velocity = node.Motion->StartVelocity + node.Motion->Alone.Respond(node.Motion->Impulse);
    }

    private void LeaveSheet()
    {
        Invariant.Holds(Nodes.TrueForAll(static node => node.Motion->Velocity.IsFinite));
        foreach (JointSolver joint in Loops)
            joint.RememberRowImpulses();

        foreach (JointSolver joint in Tree)
            joint.RememberRowImpulses();

        _borrowedSheet?.GiveBack();
        _borrowedSheet = null;
    }

    private void WriteVelocities()
    {
        JointSolver carrier = Carrier;
        bool isShared = IsShared;
        foreach (JointNode node in Nodes)
        {
            if (!node.IsDynamic)
                continue;

            // Jitter already holds the carrier's two bodies for this thread.
            ref RigidBodyData body = ref node.Body.Data;
            bool isLocked = isShared && node != carrier.OwnNode && node != carrier.ConnectedNode && TryLock(node.Body);
            SpatialVector change = node.Motion->Velocity - node.Motion->ReadVelocity;
            body.Velocity = (Vector3)body.Velocity + change.Linear;
            body.AngularVelocity = (Vector3)body.AngularVelocity + change.Angular;
            if (isLocked)
                World.UnlockTwoBody(ref body, ref node.Body.World.NullBody.Data);
        }
    }

    /// <summary>Gives up in the end: a lost nudge is made good by the next iteration, a deadlock is not.</summary>
    private static bool TryLock(RigidBody body)
    {
        for (int attempt = 0; attempt < LockAttempts; attempt++)
        {
            if (World.TryLockTwoBody(ref body.Data, ref body.World.NullBody.Data))
                return true;
        }

        return false;
    }
}
