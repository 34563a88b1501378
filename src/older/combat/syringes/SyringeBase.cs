using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Gives the first entity that it strikes one lasting change, and is used up.</summary>
public abstract class SyringeBase : Component
{
    [Authored] internal CollisionObserver _collisionObserver = null!;

    private bool _isSpent;

    public void CollisionEnter(Contact collision)
    {
        // One step can report several contacts before the object is removed.
        if (_isSpent)
            return;

        _isSpent = true;
        if (collision.Body?.GetInParents<InteractableObject>() is { } target)
            Inject(target);

        // An entity tells those who keep track of it.
        if (Get<InteractableObject>() is { } entity)
            entity.Destroy();
        else
            SceneObject.Destroy();
    }

    protected abstract void Inject(InteractableObject target);

    protected override void WhenEnabled() => _collisionObserver.CollisionEnter += CollisionEnter;

    protected override void WhenDisabled() => _collisionObserver.CollisionEnter -= CollisionEnter;
}
