using Tarnwick.Engine.Physics;

/// <summary>Something that acts on a collision.</summary>
public interface ICollisionActor
{
    void CollisionAction(Contact collision);
}
