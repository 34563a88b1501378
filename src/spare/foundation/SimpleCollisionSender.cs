using Tarnwick.Engine.Physics;

/// <summary>Passes on every contact, through the contracts that body parts share. It is on no template.</summary>
public sealed class SimpleCollisionSender : Component, ICollisionEnter, ICollisionExit
{
    public event Action<Contact, ICollisionEnter>? CollisionEnter;

    public event Action<Contact, ICollisionExit>? CollisionExit;

    protected override void WhenContactBegins(Contact contact) => CollisionEnter?.Invoke(contact, this);

    protected override void WhenContactEnds(Contact contact) => CollisionExit?.Invoke(contact, this);
}
