namespace Tarnwick.Toolkit.Paths;

/// <summary>Answers routes for bodies of one size: by a straight walk where that will do, and by searching the grid where not.</summary>
internal sealed class RoutePlanner
{
    private const int RoamingDirections = 12;

    /// <summary>How far above or below the goal a walk may end and still have arrived.</summary>
    private const float ArrivalHeight = 1f;

    /// <summary>
    /// From here, a route goes right up to what its goal is in, such as a car. The goal may lie on top of that, where no way leads.
    /// </summary>
    private const float BesideGoal = 2.6f;

    /// <summary>A longer request is answered with its first stretch, so that no request can stall a frame.</summary>
    private const float MaxLength = 300f;

    private readonly Walker _walker;
    private readonly WalkGrid _grid;
    private readonly GridSearch _search;
    private readonly List<Vector3> _trail = [];

    public RoutePlanner(Walker walker)
    {
        _walker = walker;
        _grid = new WalkGrid(walker);
        _search = new GridSearch(walker, _grid);
    }

    /// <returns>The effort that it took.</returns>
    public int Plan(Route route, int maxEffort)
    {
        _grid.Effort = 0;
        route.Points.Clear();
        Vector3 way = route.End - route.Start;
        Vector3? ground = float.IsFinite(way.LengthSquared()) ? _walker.GroundBelow(route.Start) : null;
        route.HasFailed = ground is null;
        if (ground is not { } start)
            return 0;

        way = way.Normalized * MathF.Min(way.Length(), MaxLength);
        route.Points.Add(start);
        if (route.Kind == RouteKind.ToPoint)
            PlanToPoint(route.Points, _walker.GroundBelow(route.Start + way) ?? route.Start + way, maxEffort);
        else
            route.Points.Add(Roam(route, start, way));

        return _grid.Effort;
    }

    private void PlanToPoint(List<Vector3> points, Vector3 goal, int maxEffort)
    {
        if (TryArrive(points[0], goal, out Vector3 end))
        {
            points.Add(end);
            return;
        }

        _search.Run(points[0], goal, maxEffort, _trail);
        if (!TryStraighten(points))
        {
            // Something was built across ground that the grid remembered as open.
            _grid.Forget();
            _search.Run(points[0], goal, _grid.Effort + maxEffort, _trail);
            TryStraighten(points);
        }

        if (TryArrive(points[^1], goal, out end))
            points.Add(end);
        else if (Vector3.Distance(end, goal) < BesideGoal)
            points.Add(Maths.MoveTowards(end, goal with { Y = end.Y }, _walker.Radius));
    }

    /// <summary>Keeps only the corners of the trail. Every leg is walked afresh, so false means that the trail is out of date.</summary>
    private bool TryStraighten(List<Vector3> points)
    {
        points.RemoveRange(1, points.Count - 1);
        for (int corner = 0; corner < _trail.Count - 1;)
        {
            int next = FurthestFrom(corner, climbs: false);
            if (next == corner)
                next = FurthestFrom(corner, climbs: true);

            if (next == corner)
                return false;

            points.Add(_trail[corner = next]);
        }

        return true;
    }

    private int FurthestFrom(int corner, bool climbs)
    {
        (int reachable, int blocked) = (corner, _trail.Count);
        for (int tried = blocked - 1; blocked - reachable > 1; tried = (reachable + blocked) / 2)
        {
            if (TryArrive(_trail[corner], _trail[tried], out _, climbs))
                reachable = tried;
            else
                blocked = tried;
        }

        return reachable;
    }

    /// <summary>Tries directions ever further from the wanted one, and takes the first that is open or else the best.</summary>
    private Vector3 Roam(Route route, Vector3 start, Vector3 way)
    {
        Vector3 leaving = route.Kind == RouteKind.Fleeing ? route.Threat : start;
        Vector3 best = start;
        for (int attempt = 0; attempt < RoamingDirections; attempt++)
        {
            float turn = (attempt + 1) / 2 * (attempt % 2 == 0 ? 1f : -1f) * MathF.Tau / RoamingDirections;
            bool isOpen = _walker.TryWalk(start, start + Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn) * way, out Vector3 reached);
            if (Vector3.DistanceSquared(reached, leaving) > Vector3.DistanceSquared(best, leaving))
                best = reached;

            if (isOpen)
                break;
        }

        return best;
    }

    /// <param name="reached">The ground over or under the goal, which may itself be inside a ramp.</param>
    private bool TryArrive(Vector3 from, Vector3 goal, out Vector3 reached, bool climbs = false) =>
        _walker.TryWalk(from, goal, out reached, climbs) && MathF.Abs(reached.Y - goal.Y) <= ArrivalHeight;
}
