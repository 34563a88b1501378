using Tarnwick.Engine.Physics;

/// <summary>Gives the bodies that it touches an extra push away from itself. It is on no template.</summary>
public sealed class HitForceCollisionApplyer : CollisionActor
{
    [Authored] internal ForceParameters _forceParameters = null!;

    public override void CollisionAction(Contact collision) =>
        collision.Body?.AddForce(-collision.Normal * _forceParameters.Force, _forceParameters.ForceMode);
}
