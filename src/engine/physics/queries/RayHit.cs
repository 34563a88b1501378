namespace Tarnwick.Engine.Physics;

/// <summary>What a cast struck. A miss is the default value, which has no collider.</summary>
public readonly record struct RayHit
{
    /// <summary>The collider struck; null after a miss.</summary>
    public Collider Collider { get; init; }

    public Vector3 Point { get; init; }

    /// <summary>Points out of the surface struck.</summary>
    public Vector3 Normal { get; init; }

    /// <summary>How far the ray or the shape travelled.</summary>
    public float Distance { get; init; }

    /// <summary>Whether something was struck that still exists.</summary>
    public bool IsHit => Collider.IsAlive();

    public Body? Body => Collider?.Body;

    /// <summary>The transform of the body struck, or of the collider when it has no body; null after a miss.</summary>
    public Transform Transform => (Body?.Transform ?? Collider?.Transform)!;

    /// <summary>The number of the drawn triangle under the point, or -1 when the collider is not a mesh.</summary>
    public int TriangleIndex => Facet?.DrawnIndex ?? (Collider as MeshCollider)?.NearestTriangle(Point) ?? -1;

    internal FacetShape? Facet { get; init; }
}
