/*
 * Passes contact begins through the base class's Catch, which applies the layer and cooldown
 * filters and records the collider, and raises CollisionEnter only if Catch agrees. Ends go
 * through Release, which does not filter, so an exit can arrive for a contact whose enter was held
 * back.
 */
using Tarnwick.Engine.Physics;

/// <summary>Turns its object's contacts into events that any other object can listen to.</summary>
public sealed class CollisionObserver : FilteringRelay
{
    public event Action<Contact>? CollisionEnter;

    public event Action<Contact>? CollisionExit;

    public bool IsCollidingNow => IsTouched();

    /// <summary>
    /// Only asks; unlike Catch, it neither starts the cooldown nor records the collider.
    /// </summary>
    public bool IsReadyToCatchCollision(Contact contact) => IsReadyToCatch(contact.Collider);

    public bool IsCollisionOnAllowedLayer(Contact contact) => IsOnAllowedLayer(contact.Collider);

    /// <summary>
    /// Calling this directly raises the event past the filters and the cooldown.
    /// </summary>
    public void NotifyAboutCollisionEnter(Contact contact) => CollisionEnter?.Invoke(contact);

    public void NotifyAboutCollisionExit(Contact contact) => CollisionExit?.Invoke(contact);

    protected override void WhenContactBegins(Contact contact)
    {
        if (Catch(contact.Collider))
            NotifyAboutCollisionEnter(contact);
    }

    protected override void WhenContactEnds(Contact contact)
    {
        if (Release(contact.Collider))
            NotifyAboutCollisionExit(contact);
    }
}
