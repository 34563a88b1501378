using Tarnwick.Engine.Physics;

/// <summary>While active, pulls the bodies around a point towards it: each as many times as it has colliders in reach.</summary>
public sealed class Magnet : Component, IActivatiable
{
    private const int MostColliders = 256;

    [Authored] internal Transform point = null!;
    [Authored] internal float magnetForce;
    [Authored] internal float magnetRadius;
    [Authored] internal ForceKind magnetForceMode;

    private readonly Collider[] _inReach = new Collider[MostColliders];

    public bool IsActive { get; private set; }

    public void Activate() => IsActive = true;

    public void Deactivate() => IsActive = false;

    protected override void EachPhysicsStep()
    {
        if (!IsActive)
            return;

        foreach (Collider collider in _inReach.AsSpan(0, Overlap.Sphere(point.Position, magnetRadius, _inReach)))
            collider.Body?.AddForce((point.Position - collider.Body.Position).Normalized * magnetForce, magnetForceMode);
    }
}
