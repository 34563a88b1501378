namespace Tarnwick.Toolkit.Paths;

/// <summary>A square of ground. The storey tells a bridge from the road under it.</summary>
internal readonly record struct GridCell(int X, int Z, int Storey);

/// <summary>Where a step across the grid ends, and the metres that it costs beyond its length.</summary>
internal readonly record struct GridStep(Vector3 Ground, float Toll);

/// <summary>A grid over the map that is explored only where a search goes, and remembered for a short while.</summary>
internal sealed class WalkGrid(Walker walker)
{
    /// <summary>Room for a long search is made at once, as growing to it in the middle of play would litter.</summary>
    public const int StepsInLongSearch = 2_500;

    private const float StoreyHeight = 1.5f;
    private const float MemoryTime = 4f;

    /// <summary>How much dearer asking the physics world is than remembering.</summary>
    private const int ProbeEffort = 8;

    /// <summary>The detour, in metres, that is worth making round a big fallen body.</summary>
    private const float ClimbToll = 10f;

    private readonly Dictionary<(GridCell From, int X, int Z), GridStep?> _steps = new(StepsInLongSearch);
    private float _forgetsAt;

    /// <summary>A measure of the work done so far that, unlike time, is the same on every machine.</summary>
    public int Effort { get; set; }

    public GridCell CellAt(Vector3 point) => new(
        (int)MathF.Round(point.X / walker.Stride), (int)MathF.Round(point.Z / walker.Stride), (int)MathF.Round(point.Y / StoreyHeight));

    /// <returns>The step to the centre of the next cell, or null if it cannot be walked to.</returns>
    public GridStep? Step(GridCell cell, Vector3 from, int x, int z)
    {
        Effort++;
        if (Clock.RealTime >= _forgetsAt)
            Forget();

        if (_steps.TryGetValue((cell, x, z), out GridStep? known))
            return known;

        Effort += ProbeEffort;
        return _steps[(cell, x, z)] = StepFrom(from, x, z);
    }

    /// <summary>The same, felt anew.</summary>
    public GridStep? StepFrom(Vector3 from, int x, int z)
    {
        var center = new Vector3(x * walker.Stride, from.Y, z * walker.Stride);
        if (walker.TryWalk(from, center, out Vector3 ground))
            return new GridStep(ground, 0f);

        return walker.TryWalk(from, center, out ground, climbs: true) ? new GridStep(ground, ClimbToll) : null;
    }

    public void Forget()
    {
        _steps.Clear();
        _forgetsAt = Clock.RealTime + MemoryTime;
    }
}
