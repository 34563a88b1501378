namespace CodeBase.Infrastructure.Services;

using Tarnwick.Engine.Physics;

/// <summary>Finds where a person can be put down without being inside anything.</summary>
public static class StandingRoom
{
    private const float Radius = 0.45f;
    private const float Height = 1.9f;

    /// <summary>How much higher or lower the ground beside the spot may be. Anything this low is stood on, and is not in the way.</summary>
    private const float Step = 0.2f;

    /// <summary>A floor or stage that covers the spot is stood on, unless it is higher than this.</summary>
    private const float StageHeight = 1.2f;
    private const int FarthestMetres = 10;
    private const int PlacesPerMetre = 8;

    private static readonly LayerMask Solids = LayerMask.All.Without(Layers.NoRay, Layers.Intangible);
    private static readonly LayerMask Scenery = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall);

    /// <summary>
    /// The spot itself if it is free, else on the stage that covers it, else the nearest free one on the ground beside it, else the
    /// lowest one above it.
    /// </summary>
    /// <param name="person">One who stands there already, and is not in their own way.</param>
    /// <param name="canBeReached">Rules out what is free, but for instance behind a wall.</param>
    public static Vector3 Near(Vector3 spot, Transform? person = null, Predicate<Vector3>? canBeReached = null) =>
        Candidates(spot).FirstOrDefault(
            feet => Obstacles(feet, Solids).All(solid => person is not null && solid.Transform.IsWithin(person))
                && canBeReached?.Invoke(feet) != false,
            spot);

    /// <summary>
    /// The same for one who has just grown to <paramref name="scale"/> there. They shove people and things aside, but not the scenery,
    /// and do not pass through its walls.
    /// </summary>
    public static Vector3 ForGrown(Vector3 spot, float scale) =>
        Candidates(spot, scale).FirstOrDefault(feet => Obstacles(feet, Scenery, scale).Length == 0 && !IsBehindWall(spot, feet), spot);

    /// <summary>Whether the scenery parts two places from each other.</summary>
    private static bool IsBehindWall(Vector3 spot, Vector3 feet)
    {
        Vector3 waist = Vector3.Up * (Height / 2f);
        return feet != spot && Cast.Line(spot + waist, feet + waist, out _, Scenery, Triggers.Ignore);
    }

    private static IEnumerable<Vector3> Candidates(Vector3 spot, float scale = 1f)
    {
        float step = Step * scale;
        yield return spot;
        float stage = StageHeight * scale;
        if (Cast.Ray(spot + Vector3.Up * stage, Vector3.Down, out RayHit top, stage, Scenery, Triggers.Ignore))
            yield return top.Point;

        for (int metres = 1; metres <= FarthestMetres; metres++)
        {
            int places = metres * PlacesPerMetre;
            for (int place = 0; place < places; place++)
            {
                Vector3 beside = spot + Quaternion.Around(Vector3.Up, 360f * place / places) * Vector3.Right * metres;
                if (Cast.Ray(beside + Vector3.Up * step, Vector3.Down, out RayHit ground, 2f * step, Solids, Triggers.Ignore))
                    yield return ground.Point;
            }
        }

        for (int metres = 1; metres <= FarthestMetres; metres++)
            yield return spot + Vector3.Up * metres;
    }

    private static Collider[] Obstacles(Vector3 feet, LayerMask solids, float scale = 1f) => Overlap.Capsule(
        feet + Vector3.Up * ((Step + Radius) * scale), feet + Vector3.Up * ((Height - Radius) * scale), Radius * scale, solids, Triggers.Ignore);
}
