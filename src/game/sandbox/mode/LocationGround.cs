namespace CodeBase.Gameplay.GameplayControllers;

using Tarnwick.Engine.Physics;

/// <summary>Marks the colliders at and below its object as the land itself, beneath which there is nothing to see.</summary>
public sealed class LocationGround : Component
{
    private const float SkyHeight = 2000f;
    private const float Clearance = 0.4f;

    private static readonly RayHit[] Hits = new RayHit[64];

    /// <summary>Moves a flying view by a step, and keeps it just above the land.</summary>
    public static void FlyOver(Transform view, Vector3 step)
    {
        if (step == Vector3.Zero)
            return;

        Vector3 next = view.Position + step;
        view.Position = next with { Y = MathF.Max(next.Y, HeightAt(next) + Clearance) };
    }

    /// <summary>The height of the land over or under a point. Negative infinity beyond the edge of the world.</summary>
    private static float HeightAt(Vector3 point)
    {
        int count = Cast.RayAll(point with { Y = SkyHeight }, Vector3.Down, Hits, 2f * SkyHeight, LayerMask.Of(Layers.Floor));
        float height = float.NegativeInfinity;
        foreach (RayHit hit in Hits.AsSpan(0, count))
        {
            if (hit.Collider.GetInParents<LocationGround>() is not null)
                height = MathF.Max(height, hit.Point.Y);
        }

        return height;
    }
}
