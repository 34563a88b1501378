/*
 * Grows a tree of walkable cells from the start, taking the cell with the lowest estimated total
 * first. Run empties the node table and queue it reuses, seeds them through EnterGrid, then lets
 * Expand open neighbours until the goal is in walking reach or a limit is met. Open keeps the
 * first node a cell gets, so no cell is queued twice. The trail comes from following Previous
 * links back.
 */
namespace Tarnwick.Toolkit.Paths;

/// <summary>A* over a <see cref="WalkGrid"/>.</summary>
internal sealed class GridSearch(Walker walker, WalkGrid grid)
{
    /// <summary>Above 1, trades the shortest way for a much smaller search. Straightening wins most of it back.</summary>
    private const float Greed = 1.5f;

    /// <summary>Ends the search for a goal that cannot be reached, such as someone on a roof.</summary>
    private const int MaxNodes = 9_000;

    private static readonly (int X, int Z)[] Sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];

    private readonly Dictionary<GridCell, Node> _nodes = new(WalkGrid.StepsInLongSearch);
    private readonly PriorityQueue<GridCell, float> _open = new(WalkGrid.StepsInLongSearch);

    /// <summary>Fills <paramref name="trail"/> with the way from the start to the goal, or as near as the effort allows.</summary>
    public void Run(Vector3 start, Vector3 goal, int maxEffort, List<Vector3> trail)
    {
        _nodes.Clear();
        _open.Clear();
        EnterGrid(start, goal);

        GridCell? nearest = null;
        // Only a cell nearer than the start itself counts; without one the trail is just the
        // start.
        float nearestDistance = Vector3.Distance(start, goal);
        // Effort is not reset here, so maxEffort limits the grid's running total, not this run's
        // share.
        while (grid.Effort < maxEffort && _nodes.Count < MaxNodes && _open.TryDequeue(out GridCell cell, out _))
        {
            Node node = _nodes[cell];
            float distance = Vector3.Distance(node.Ground, goal);
            if (distance < nearestDistance)
                (nearest, nearestDistance) = (cell, distance);

            if (distance <= walker.Stride * 2f && walker.TryWalk(node.Ground, goal, out _))
            {
                // Replaces even a nearer cell, which may have no straight walk to the goal.
                nearest = cell;
                break;
            }

            Expand(cell, node, goal);
        }

        trail.Clear();
        for (; nearest is { } step; nearest = _nodes[step].Previous)
            trail.Add(_nodes[step].Ground);

        trail.Add(start);
        trail.Reverse();
    }

    private void EnterGrid(Vector3 start, Vector3 goal)
    {
        GridCell home = grid.CellAt(start);
        for (int x = home.X - 1; x <= home.X + 1; x++)
        {
            for (int z = home.Z - 1; z <= home.Z + 1; z++)
            {
                if (grid.StepFrom(start, x, z) is var (ground, toll))
                    Open(new Node(ground, Vector3.Distance(start, ground) + toll, null), goal);
            }
        }
    }

    private void Expand(GridCell cell, Node node, Vector3 goal)
    {
        foreach ((int x, int z) in Sides)
        {
            GridCell next = cell with { X = cell.X + x, Z = cell.Z + z };
            // The storey is assumed unchanged here; Open derives the real one from the ground, and
            // may still find that cell taken.
            if (!_nodes.ContainsKey(next) && grid.Step(cell, node.Ground, next.X, next.Z) is var (ground, toll))
                Open(new Node(ground, node.Cost + walker.Stride + toll, cell), goal);
        }
    }

    private void Open(Node node, Vector3 goal)
    {
        GridCell cell = grid.CellAt(node.Ground);
        var gap = Vector3.Abs(goal - node.Ground);
        // The estimate averages the along-axes and straight distances: a gap of (3, 0, 4) gives (7
        // + 5) / 2 * 1.5 = 9.
        if (_nodes.TryAdd(cell, node))
            _open.Enqueue(cell, node.Cost + (gap.X + gap.Y + gap.Z + gap.Length()) / 2f * Greed);
    }

    private readonly record struct Node(Vector3 Ground, float Cost, GridCell? Previous);
}
