/*
 * Turns the engine's contact callbacks into events that carry this sender along. A contact first
 * goes through Catch or Release of the base class, and the event is raised if that returns true.
 */
using Tarnwick.Engine.Physics;

/// <summary>Like <see cref="CollisionObserver"/>, for listeners that follow many senders and must know which one spoke.</summary>
public sealed class AdvancedCollisionSender : FilteringRelay, ICollisionEventsProvider
{
    public event Action<Contact, ICollisionEnter>? CollisionEnter;

    public event Action<Contact, ICollisionExit>? CollisionExit;

    public bool IsColliding => IsTouched();

    public bool IsReadyToCatchCollision(Contact contact) => IsReadyToCatch(contact.Collider);

    public bool IsCollisionOnAllowedLayer(Contact contact) => IsOnAllowedLayer(contact.Collider);

    /// <summary>
    /// Raises the event without asking the filter, so an outside caller that wants filtering must
    /// check IsReadyToCatchCollision first.
    /// </summary>
    public void NotifyAboutCollisionEnter(Contact contact) => CollisionEnter?.Invoke(contact, this);

    public void NotifyAboutCollisionExit(Contact contact) => CollisionExit?.Invoke(contact, this);

    protected override void WhenContactBegins(Contact contact)
    {
        if (Catch(contact.Collider))
            NotifyAboutCollisionEnter(contact);
    }

    protected override void WhenContactEnds(Contact contact)
    {
        // Release must be called for each ending contact, as its answer decides whether listeners
        // hear of it.
        if (Release(contact.Collider))
            NotifyAboutCollisionExit(contact);
    }
}
