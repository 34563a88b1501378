using Game.InteractiveSystem;

/// <summary>Rolls a body that needs the ground: it jumps only off something, and steers with another force in the air.</summary>
public sealed class PhysicalRollMovement : RollMovement
{
    [Authored] internal ForceParameters _moveInAirForceParameters = null!;
    [Authored] internal ICollisionEventsProvider _collisionSender = null!;

    protected override ForceParameters MoveForce => _collisionSender.IsColliding ? _moveForceParameters : _moveInAirForceParameters;

    public override void Jump()
    {
        if (_collisionSender.IsColliding)
            base.Jump();
    }

    public override void StopMoving() => _moveableRigidbody.Velocity = Vector3.Zero;
}
