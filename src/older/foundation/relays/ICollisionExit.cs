using Tarnwick.Engine.Physics;

/// <summary>Reports contacts that end, naming itself as their source.</summary>
public interface ICollisionExit
{
    event Action<Contact, ICollisionExit>? CollisionExit;
}
