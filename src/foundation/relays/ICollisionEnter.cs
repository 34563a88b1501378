using Tarnwick.Engine.Physics;

/// <summary>Reports contacts that begin, naming itself as their source.</summary>
public interface ICollisionEnter
{
    event Action<Contact, ICollisionEnter>? CollisionEnter;
}
