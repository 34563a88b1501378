namespace Tarnwick.Engine.Physics;

/// <summary>One place where two colliders touch, as the receiver of the contact sees it.</summary>
/// <param name="Point">Where, in the world.</param>
/// <param name="Normal">Points into the receiver.</param>
/// <param name="Impulse">What the receiver took along the normal during the step, in newton seconds.</param>
/// <param name="OwnCollider">The receiver's collider.</param>
/// <param name="OtherCollider">The collider it touches.</param>
public readonly record struct ContactPoint(Vector3 Point, Vector3 Normal, Vector3 Impulse, Collider OwnCollider, Collider OtherCollider);
