using Tarnwick.Engine.Physics;

/// <summary>Stops a body for good at its first collision. It is on no template.</summary>
public sealed class FreezeWhenCollided : CollisionActor
{
    [Authored] internal Body _targetRigidbody = null!;

    public override void CollisionAction(Contact collision) => _targetRigidbody.IsKinematic = true;
}
