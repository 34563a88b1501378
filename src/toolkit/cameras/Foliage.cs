namespace Tarnwick.Toolkit.Cameras;

/// <summary>The crowns of a place's trees. Cameras stay out of them, and nothing else feels them.</summary>
public sealed class Foliage : Component
{
    private static readonly List<Foliage> Growing = [];

    static Foliage() => Runtime.OnReset(Growing.Clear);

    /// <summary>In world space.</summary>
    public (Vector3 Middle, float Radius)[] Crowns { get; set; } = [];

    /// <summary>How far a ball gets before it meets a crown, other than one that it starts in.</summary>
    internal static float FreeDistance(Vector3 from, Vector3 direction, float ballRadius)
    {
        float nearest = float.PositiveInfinity;
        foreach ((Vector3 middle, float radius) in Growing.SelectMany(foliage => foliage.Crowns))
        {
            float along = Vector3.Dot(middle - from, direction);
            float reach = radius + ballRadius;
            float halfChordSquared = reach * reach - Vector3.DistanceSquared(middle, from + direction * along);
            if (halfChordSquared > 0f && along - MathF.Sqrt(halfChordSquared) is > 0f and float distance)
                nearest = MathF.Min(nearest, distance);
        }

        return nearest;
    }

    protected override void WhenEnabled() => Growing.Add(this);

    protected override void WhenDisabled() => Growing.Remove(this);
}
