using Tarnwick.Engine.Physics;

/// <summary>Acts on each collision that an observer reports, while it is enabled.</summary>
public abstract class CollisionActor : Component, ICollisionActor
{
    [Authored] internal CollisionObserver _collisionObserver = null!;

    public abstract void CollisionAction(Contact collision);

    protected override void WhenEnabled() => _collisionObserver.CollisionEnter += CollisionAction;

    protected override void WhenDisabled() => _collisionObserver.CollisionEnter -= CollisionAction;
}
