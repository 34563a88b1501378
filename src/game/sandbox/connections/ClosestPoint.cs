using Tarnwick.Engine.Physics;

/// <summary>Where two colliders come closest. It has no colliders when nothing was within <see cref="Reach"/>.</summary>
public sealed class ClosestPoint
{
    public const float Reach = 100f;

    public Collider? FirstCollider { get; init; }

    public Collider? SecondCollider { get; init; }

    public Vector3 FirstColliderPoint { get; init; }

    public Vector3 SecondColliderPoint { get; init; }

    public float Distance { get; init; } = Reach;
}
