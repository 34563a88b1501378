using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Knocks the puppets that it runs into along its own forward axis. Those that run into it are none the worse.</summary>
public sealed class UnpinPuppetWhenCollided : CollisionActor
{
    [Authored] internal UnpinParameters _unpinParameters = null!;

    private Body _body = null!;
    private Vector3 _velocity;

    public override void CollisionAction(Contact collision)
    {
        float speed = MathF.Min(collision.RelativeVelocity.Length(), _velocity.Length());
        if (speed > _unpinParameters.MinMagnitude && Muscle.Of(collision.Collider) is { IsSevered: false } muscle)
            muscle.Hit(_unpinParameters.Unpin, Transform.Forward * _unpinParameters.Force, collision.Point);
    }

    protected override void WhenCreated() => _body = Require<Body>();

    /// <summary>The collision itself may stop it before it is reported.</summary>
    protected override void EachPhysicsStep() => _velocity = _body.Velocity;
}
