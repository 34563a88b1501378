namespace CodeBase.Infrastructure.Services;

using Tarnwick.Engine.Physics;

/// <summary>Finds where a person can be put down without being inside anything.</summary>
public static class StandingRoom
{
    private const float Radius = 0.45f;
    private const float Height = 1.9f;

    /// <summary>How much higher or lower the ground beside the spot may be. Anything this low is stood on, and is not in the way.</summary>
    private const float Step = 0.2f;
    private const int FarthestMetres = 10;
    private const int PlacesPerMetre = 8;

    private static readonly LayerMask Solids = LayerMask.All.Without(Layers.NoRay, Layers.Intangible);

    /// <summary>The spot itself if it is free, else the nearest free one on the ground beside it, else the lowest one above it.</summary>
    /// <param name="person">One who stands there already, and is not in their own way.</param>
    /// <param name="canBeReached">Rules out what is free, but for instance behind a wall.</param>
    public static Vector3 Near(Vector3 spot, Transform? person = null, Predicate<Vector3>? canBeReached = null) =>
        Candidates(spot).FirstOrDefault(feet => IsFree(feet, person) && canBeReached?.Invoke(feet) != false, spot);

    private static IEnumerable<Vector3> Candidates(Vector3 spot)
    {
        yield return spot;
        for (int metres = 1; metres <= FarthestMetres; metres++)
        {
            int places = metres * PlacesPerMetre;
            for (int place = 0; place < places; place++)
            {
                Vector3 beside = spot + Quaternion.Around(Vector3.Up, 360f * place / places) * Vector3.Right * metres;
                if (Cast.Ray(beside + Vector3.Up * Step, Vector3.Down, out RayHit ground, 2f * Step, Solids, Triggers.Ignore))
                    yield return ground.Point;
            }
        }

        for (int metres = 1; metres <= FarthestMetres; metres++)
            yield return spot + Vector3.Up * metres;
    }

    private static bool IsFree(Vector3 feet, Transform? person) =>
        Overlap.Capsule(feet + Vector3.Up * (Step + Radius), feet + Vector3.Up * (Height - Radius), Radius, Solids, Triggers.Ignore)
            .All(solid => person is not null && solid.Transform.IsWithin(person));
}
