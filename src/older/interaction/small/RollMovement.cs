namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>Pushes a body about, on the ground and in the air alike.</summary>
public class RollMovement : Capability, IMoveable, IJumpable
{
    [Authored] internal Body _moveableRigidbody = null!;
    [Authored] internal ForceParameters _moveForceParameters = null!;
    [Authored] internal ForceParameters _jumpParameters = null!;

    public event Action? Jumped { add { } remove { } }

    public override string Name => "ROLL MOVEMENT";

    protected virtual ForceParameters MoveForce => _moveForceParameters;

    public void Move(Vector3 direction, bool local)
    {
        // This is called once a frame, and a lasting force counts once a step: without the share, speed would follow the frame rate.
        bool isLasting = MoveForce.ForceMode is ForceKind.Force or ForceKind.Acceleration;
        Push(direction * (isLasting ? Clock.DeltaTime / Clock.Step : 1f), MoveForce);
    }

    public virtual void Jump() => Push(Vector3.Up, _jumpParameters);

    public virtual void StopMoving()
    {
    }

    void IMoveable.Move(Vector2 input)
    {
    }

    void IJumpable.SetJumpForce(float force)
    {
    }

    void IRestoreable.Restore()
    {
    }

    private void Push(Vector3 direction, ForceParameters push) => _moveableRigidbody.AddForce(direction * push.Force, push.ForceMode);
}
