namespace Tarnwick.Toolkit.Paths;

public enum RouteKind
{
    ToPoint,
    Fleeing,
    Wandering,
}

/// <summary>A request for a way across the map and, once a <see cref="RouteSeeker"/> has answered it, that way.</summary>
public sealed class Route
{
    /// <summary>The unit of the lengths of fleeing and wandering routes.</summary>
    public const int CostPerMetre = 1000;

    private Route(RouteKind kind, Vector3 start, Vector3 end) => (Kind, Start, End) = (kind, start, end);

    public RouteKind Kind { get; }

    public Vector3 Start { get; }

    /// <summary>The end that was asked for. A fleeing or wandering route has none, and names a point its full length away.</summary>
    public Vector3 End { get; }

    /// <summary>
    /// The corners, on the ground, beginning at the start. Never empty unless <see cref="HasFailed"/>. Where the end cannot be reached
    /// they lead as near to it as the search got.
    /// </summary>
    public List<Vector3> Points { get; } = [];

    /// <summary>The request was cancelled, or there is no ground under its start.</summary>
    public bool HasFailed { get; internal set; }

    internal Vector3 Threat { get; private init; }

    public static Route To(Vector3 start, Vector3 end) => new(RouteKind.ToPoint, start, end);

    public static Route Fleeing(Vector3 start, Vector3 threat, int length)
    {
        Vector3 away = ((start - threat) with { Y = 0f }).Normalized;
        Vector3 end = start + (away == Vector3.Zero ? Vector3.UnitZ : away) * length / CostPerMetre;
        return new Route(RouteKind.Fleeing, start, end) { Threat = threat };
    }

    /// <summary>Somewhere between <paramref name="length"/> and that plus <paramref name="spread"/> away, in any open direction.</summary>
    public static Route Wandering(Vector3 start, int length, int spread)
    {
        Vector2 heading = Chance.OnUnitCircle;
        return Wandering(start, new Vector3(heading.X, 0f, heading.Y), length, spread);
    }

    /// <summary>The same, in the open direction that is nearest to a level one.</summary>
    public static Route Wandering(Vector3 start, Vector3 direction, int length, int spread) =>
        new(RouteKind.Wandering, start, start + direction * ((length + Chance.Range(0f, spread)) / CostPerMetre));
}
