/*
 * Hands the engine's contact callbacks on as events, without filter or memory of what is touching.
 * The public Notify methods raise the same events, so other code can report a contact by hand.
 */
using Tarnwick.Engine.Physics;

/// <summary>Passes on every contact.</summary>
public sealed class CollisionListener : Component
{
    public event Action<Contact>? OnCollisionEnterCaught;

    public event Action<Contact>? OnCollisionExitCaught;

    public void NotifyAboudCollisionEnterHappened(Contact contact) => OnCollisionEnterCaught?.Invoke(contact);

    public void NotifyAboudCollisionExitHappened(Contact contact) => OnCollisionExitCaught?.Invoke(contact);

    protected override void WhenContactBegins(Contact contact) => NotifyAboudCollisionEnterHappened(contact);

    protected override void WhenContactEnds(Contact contact) => NotifyAboudCollisionExitHappened(contact);
}
