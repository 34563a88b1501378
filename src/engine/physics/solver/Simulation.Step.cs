namespace Tarnwick.Engine.Physics;

using Jitter2;
using Jitter2.Collision;
using Jitter2.Dynamics;

/// <content>One step, from the orders given before it to the contacts delivered after it.</content>
internal static partial class Simulation
{
    public const int Substeps = 2;
    public const int Iterations = 6;
    public const int Relaxations = 2;

    private const float BigHeapShare = 0.25f;

    private static readonly List<Body> Awake = [];
    private static float _lastSolvedStep;
    private static int _substep;
    private static bool _isSolving;

    /// <summary>Raised with the step's length once the solver is up to date, just before it runs. Not raised while paused.</summary>
    public static event Action<float>? BeforeSolve;

    /// <summary>Raised inside the solver, where nothing may be added or removed.</summary>
    public static event Action? AfterSubstep;

    /// <summary>Raised with the step's length once transforms show its result, before contacts are delivered.</summary>
    public static event Action<float>? AfterSolve;

    /// <summary>The number of steps solved so far.</summary>
    public static long StepCount { get; private set; }

    /// <summary>Whether several threads may work on one island of touching and jointed bodies in this step.</summary>
    public static bool SplitsIslands { get; private set; }

    private static void Step()
    {
        try
        {
            Posing.EndBlend();
            Flush();
            _isSolving = !Clock.IsHeld;
            if (_isSolving)
                Solve(Clock.Step);
            else
                StandStill(Clock.Step);

            TriggerTracker.Update();
        }
        finally
        {
            Workers.StandDown();
            PairRules.Search = PairSearch.Over;
        }
    }

    private static void StandStill(float step)
    {
        foreach (Body body in Ordered)
        {
            body.JumpToTarget();
            body.BeginStep(step);
        }

        EndOrders();
    }

    private static void Solve(float step)
    {
        Workers.StandByFor(World.RigidBodies.ActiveCount);
        foreach (Body body in Ordered)
            body.BeginStep(step);

        WheelSolver.Step(step);
        BeforeSolve?.Invoke(step);
        if (step < _lastSolvedStep / 2f)
            ContactTuning.ForgetImpulses(World);

        (_lastSolvedStep, _substep) = (step, 0);
        SplitsIslands = Workers.AreInUse && HasBigHeap();
        World.SolveMode = SplitsIslands ? SolveMode.Regular : SolveMode.Deterministic;
        World.Step(step, Workers.AreInUse);
        StepCount++;
        JointSystem.MeasureLoads(step);
        Workers.StandDown();
        foreach (Body body in Awake)
            body.EndStep();

        foreach (Body body in Ordered)
        {
            if (body.IsKinematic)
                body.EndStep();
        }

        Awake.Clear();
        EndOrders();
        Posing.ShowStep();
        AfterSolve?.Invoke(step);
        ContactTracker.Deliver();
    }

    /// <summary>
    /// Islands are solved one at a time, each by one thread from start to finish, which keeps their numbers in its cache and needs no
    /// locks. Only a heap that would keep the other threads waiting is better solved by all of them together, in rounds.
    /// </summary>
    private static bool HasBigHeap()
    {
        foreach (Island island in World.Islands.Active)
        {
            if (island.Bodies.Count > World.RigidBodies.ActiveCount * BigHeapShare)
                return true;
        }

        return false;
    }

    private static void EndOrders()
    {
        foreach (Body body in Ordered)
            body.EndOrders();

        Ordered.Clear();
    }

    private static void BeginSearch(TimeStep time)
    {
        PairRules.Search = PairSearch.UnderWay;
        if (!Runtime.IsDeterministic)
            return;

        OrderedTouches.Find(World);
        PairRules.Search = PairSearch.Forestalled;
    }

    /// <summary>Only at the first substep is it known which bodies are awake and which touch.</summary>
    private static void BeginSubstep(TimeStep time)
    {
        if (_substep++ > 0)
            return;

        PairRules.Search = PairSearch.Over;
        ContactTuning.Prepare(World, time.StepDt);
        foreach (RigidBody solid in World.RigidBodies.Active)
        {
            if (solid.Tag is Body body)
                Awake.Add(body);
        }

        Workers.Share(Awake, static bodies =>
        {
            foreach (Body body in bodies)
                body.PrepareSubsteps(ref body.Solid!.Data, _lastSolvedStep, Substeps);
        });
    }

    private static void EndSubstep(TimeStep time)
    {
        ContactTracker.AddImpulses(World.RawData.ActiveContacts);
        AfterSubstep?.Invoke();

        // Before the solver files the shapes in their new places: filing them a second time would cost more than catching them.
        if (_substep == Substeps)
            Tunnelling.Prevent(Awake, time.StepDt);
    }
}
