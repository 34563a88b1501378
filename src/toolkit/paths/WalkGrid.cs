namespace Tarnwick.Toolkit.Paths;

/// <summary>A square of ground. The storey tells a bridge from the road under it.</summary>
internal readonly record struct GridCell(int X, int Z, int Storey);

/// <summary>A grid over the map that is explored only where a search goes, and remembered for a short while.</summary>
internal sealed class WalkGrid(Walker walker)
{
    private const float StoreyHeight = 1.5f;
    private const float MemoryTime = 4f;
    private const int MaxRemembered = 100_000;

    /// <summary>How much dearer asking the physics world is than remembering.</summary>
    private const int ProbeEffort = 8;

    private readonly Dictionary<(GridCell From, int X, int Z), (Vector3? Reached, float Time)> _steps = [];

    /// <summary>A measure of the work done so far that, unlike time, is the same on every machine.</summary>
    public int Effort { get; set; }

    public GridCell CellAt(Vector3 point) => new(
        (int)MathF.Round(point.X / walker.Stride), (int)MathF.Round(point.Z / walker.Stride), (int)MathF.Round(point.Y / StoreyHeight));

    public Vector3 CenterOf(int x, int z, float height) => new(x * walker.Stride, height, z * walker.Stride);

    /// <returns>The ground at the centre of the next cell, or null if it cannot be walked to.</returns>
    public Vector3? Step(GridCell cell, Vector3 from, int x, int z)
    {
        Effort++;
        if (_steps.TryGetValue((cell, x, z), out (Vector3? Reached, float Time) known) && Clock.RealTime - known.Time < MemoryTime)
            return known.Reached;

        if (_steps.Count >= MaxRemembered)
            Forget();

        Effort += ProbeEffort;
        Vector3? reached = walker.TryWalk(from, CenterOf(x, z, from.Y), out Vector3 ground) ? ground : null;
        _steps[(cell, x, z)] = (reached, Clock.RealTime);
        return reached;
    }

    public void Forget() => _steps.Clear();
}
