using Tarnwick.Engine.Physics;

/// <summary>Passes on every contact, together with itself. It is on no template.</summary>
public sealed class CollisionSender : Component
{
    public event Action<Contact, CollisionSender>? CollisionEnter;

    public event Action<Contact, CollisionSender>? CollisionExit;

    protected override void WhenContactBegins(Contact contact) => CollisionEnter?.Invoke(contact, this);

    protected override void WhenContactEnds(Contact contact) => CollisionExit?.Invoke(contact, this);
}
