namespace Tarnwick.Engine.Physics;

/// <summary>Takes every running joint through each physics step.</summary>
internal static class JointSystem
{
    private static readonly List<Joint> Running = [];
    private static readonly Shortlist<Joint> Pending = new((a, b) => a.ListIndex - b.ListIndex);
    private static readonly Dictionary<JointGroup, float> Caught = [];
    private static JointGraph? _graph;
    private static float _step;

    static JointSystem()
    {
        Simulation.BeforeSolve += BeforeSolve;
        Simulation.AfterSubstep += () => _graph?.CloseGaps();
        Simulation.AfterSolve += _ => Pending.Drain(static broken => broken.IfAlive()?.Break());
        Runtime.OnReset(Reset);
    }

    public static JointGraph Graph => _graph ??= new JointGraph(Simulation.World);

    public static JointGroup? GroupOf(Body body) => body.Solid is { } solid ? _graph?.GroupOf(solid) : null;

    /// <summary>The mass of a body and of what it hangs together with.</summary>
    public static float MassOfAll(Body body) => GroupOf(body)?.MovingBodies.Sum(static part => part.Mass) ?? body.Mass;

    public static void Add(Joint joint)
    {
        joint.ListIndex = Running.Count;
        Running.Add(joint);
    }

    public static void Remove(Joint joint)
    {
        if (joint.ListIndex >= Running.Count || Running[joint.ListIndex] != joint)
            return;

        Joint last = Running[joint.ListIndex] = Running[^1];
        last.ListIndex = joint.ListIndex;
        Running.RemoveAt(Running.Count - 1);
    }

    /// <summary>
    /// Notes that a body may make only a share of its step. Taking it back alone would tear its joints open, so all that hangs
    /// together with it goes back too. Answers false for a body without joints.
    /// </summary>
    public static bool TryCatchGroup(Body body, float share)
    {
        if (GroupOf(body) is not { } group)
            return false;

        Caught[group] = MathF.Min(share, Caught.GetValueOrDefault(group, 1f));
        return true;
    }

    public static void RewindCaughtGroups()
    {
        foreach ((JointGroup group, float share) in Caught)
        {
            foreach (Body body in group.MovingBodies)
                body.RewindStep(share);

            group.CloseGaps();
        }

        Caught.Clear();
    }

    /// <summary>Those that were loaded too much break after the solve.</summary>
    public static void MeasureLoads(float step)
    {
        _step = step;
        Workers.Share(Running, static joints =>
        {
            foreach (Joint joint in joints)
            {
                if (joint.MeasureLoad(_step))
                    Pending.Add(joint);
            }
        });
    }

    private static void BeforeSolve(float step)
    {
        Workers.Share(Running, static joints =>
        {
            foreach (Joint joint in Prefetch.Ahead(joints, Joint.Footprint))
            {
                if (!joint.TryKeepUp())
                    Pending.Add(joint);
            }
        });
        Pending.Drain(static joint => joint.CatchUpWithSettings());
        _graph?.Refresh();
    }

    private static void Reset()
    {
        Running.Clear();
        _graph = null;
    }
}
