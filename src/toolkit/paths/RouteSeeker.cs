namespace Tarnwick.Toolkit.Paths;

/// <summary>Finds routes for one body, over the map as it is now. Every request is answered exactly once, before the next frame.</summary>
public sealed class RouteSeeker : Component
{
    /// <summary>The search effort of one frame, shared by all who ask in it. See <see cref="WalkGrid.Effort"/>.</summary>
    private const int EffortPerFrame = 20_000;

    private const int LeastEffort = 2_000;

    private static readonly Queue<RouteSeeker> Waiting = new();
    private static readonly Dictionary<Walker, RoutePlanner> Planners = [];

    private Route? _route;
    private Action<Route>? _whenAnswered;
    private bool _isQueued;

    static RouteSeeker()
    {
        FrameLoop.On(FramePhase.End, AnswerAll);
        Runtime.OnReset(Waiting.Clear);
        Runtime.OnReset(Planners.Clear);
    }

    /// <summary>Half the width of the body.</summary>
    public float Radius { get; set; } = 0.3f;

    public float Height { get; set; } = 1.7f;

    /// <summary>The highest edge that the body can walk up.</summary>
    public float StepHeight { get; set; } = 0.45f;

    /// <summary>The steepest ground that a route may cross, in degrees.</summary>
    public float MaxSlope { get; set; } = Walker.SlopeOnFoot;

    /// <summary>Asks for a route. A request that is still open is cancelled, and so answered, first.</summary>
    public void Seek(Route route, Action<Route> whenAnswered)
    {
        Cancel();
        (_route, _whenAnswered) = (route, whenAnswered);
        if (!_isQueued)
            Waiting.Enqueue(this);

        _isQueued = true;
    }

    /// <summary>Answers the open request at once, as failed.</summary>
    public void Cancel()
    {
        _route?.HasFailed = true;
        Answer();
    }

    private static void AnswerAll()
    {
        int effortLeft = EffortPerFrame;
        for (int left = Waiting.Count; left > 0 && Waiting.TryDequeue(out RouteSeeker? seeker); left--)
        {
            seeker._isQueued = false;
            if (seeker._route is not { } route || !seeker.IsAlive())
                continue;

            var walker = new Walker(seeker.Radius, seeker.Height, seeker.StepHeight, seeker.MaxSlope);
            if (!Planners.TryGetValue(walker, out RoutePlanner? planner))
                Planners[walker] = planner = new RoutePlanner(walker);

            effortLeft -= planner.Plan(route, Math.Max(effortLeft / left, LeastEffort));
            seeker.Answer();
        }
    }

    private void Answer()
    {
        (Route? route, Action<Route>? whenAnswered) = (_route, _whenAnswered);
        (_route, _whenAnswered) = (null, null);
        try
        {
            if (route is not null)
                whenAnswered?.Invoke(route);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
