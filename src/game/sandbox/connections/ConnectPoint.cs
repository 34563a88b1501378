using Tarnwick.Engine.Physics;
using Entity = Core.Systems.InteractableSystem.InteractableObject;

/// <summary>One end of a connection.</summary>
/// <param name="InteractableObject">The entity that owns the end.</param>
/// <param name="Rigidbody">The body that the end is fixed to.</param>
/// <param name="Collider">What was hit when the point was picked, if it was picked.</param>
/// <param name="LocalConnectPoint">The point, in the space of the body.</param>
public sealed record ConnectPoint(Entity InteractableObject, Body Rigidbody, Collider? Collider, Vector3 LocalConnectPoint)
{
    public Vector3 WorldConnectPoint => Rigidbody.Transform.PointToWorld(LocalConnectPoint);

    /// <summary>A point of the world, on the entity's main body.</summary>
    public static ConnectPoint At(Entity entity, Vector3 worldPoint, Collider? collider = null)
    {
        Body body = entity.Rigidbody ?? throw new ArgumentException($"{entity} has no body to connect to.");
        return new ConnectPoint(entity, body, collider, body.Transform.PointToLocal(worldPoint));
    }
}
