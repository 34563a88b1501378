namespace Tarnwick.Engine.Physics;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Jitter2;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;
using Jitter2.Unmanaged;

/// <summary>
/// Stands for a joint in Jitter, so that its bodies sleep and wake together. One constraint of each <see cref="JointGroup"/> carries
/// the whole group's work; the others are switched off.
/// </summary>
internal sealed unsafe class JointConstraint : Constraint<JointConstraint.Link>
{
    private static readonly uint Dispatch = RegisterFullConstraint(&Prepare, &Iterate);

    public void Carry(WeakGCHandle<JointGroup> group)
    {
        Data.Group = group;
        IsEnabled = group.IsAllocated;
    }

    protected override void Create()
    {
        DispatchId = Dispatch;
        base.Create();
    }

    private static void Prepare(ref ConstraintData constraint, in TimeStep time) => GroupOf(ref constraint)?.Prepare(time.SubstepDt);

    private static void Iterate(ref ConstraintData constraint, in TimeStep time) => GroupOf(ref constraint)?.Iterate();

    private static JointGroup? GroupOf(ref ConstraintData constraint)
    {
        WeakGCHandle<JointGroup> handle = Unsafe.As<ConstraintData, Link>(ref constraint).Group;
        return handle.IsAllocated && handle.TryGetTarget(out JointGroup? group) ? group : null;
    }

    /// <summary>Starts with the header that Jitter expects of every constraint.</summary>
    [StructLayout(LayoutKind.Sequential)]
    internal struct Link
    {
        public int Index;
        public uint DispatchId;
        public ulong ConstraintId;
        public JHandle<RigidBodyData> Body1;
        public JHandle<RigidBodyData> Body2;
        public WeakGCHandle<JointGroup> Group;
    }
}
