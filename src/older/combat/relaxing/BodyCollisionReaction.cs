using Tarnwick.Engine.Physics;

/// <summary>Does something to each body that its object's collision relay reports. Scenery is passed over.</summary>
public abstract class BodyCollisionReaction : Component
{
    /// <summary>None for the one on this object.</summary>
    [Authored] internal CollisionObserver? _collisionObserver;

    private CollisionObserver Observer => _collisionObserver ??= SceneObject.Require<CollisionObserver>();

    protected override void WhenEnabled() => Observer.CollisionEnter += Collide;

    protected override void WhenDisabled() => Observer.CollisionEnter -= Collide;

    protected abstract void React(Body other);

    private void Collide(Contact contact)
    {
        if (contact.Body is { } other)
            React(other);
    }
}
