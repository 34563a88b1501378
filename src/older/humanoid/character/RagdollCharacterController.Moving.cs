using Tarnwick.Engine.Physics;

// Walking, looking, crouching, jumping and driving.
public sealed partial class RagdollCharacterController
{
    private const float WalkingShare = 0.5f;
    private const float StandingHeight = 1.8f;
    private const float CrouchingHeight = 1.2f;

    /// <summary>A character left to itself looks this far ahead, and this much lower: at a chest rather than at a face.</summary>
    private const float GazeDistance = 10f, GazeDrop = 1.5f;

    public event Action<bool>? CrouchChanged;

    public event Action? Jumped;

    /// <summary>Looked at in each frame.</summary>
    public Transform? LookTarget { get; set; }

    /// <summary>Halves the pace of moves in a direction.</summary>
    public bool Walking { get; set; }

    public IVehicle? CurrentVehicle => _characterInteraction.CurrentVehicle;

    public Body Driver => _characterInteraction.Driver;

    /// <summary>At full pace, however small the input.</summary>
    public void Move(Vector2 input) =>
        _characterControlls.Move = new Vector3(input.X, 0f, input.Y).ProjectedOnPlane(Transform.Up).Normalized;

    /// <summary>The direction is always the world's.</summary>
    public void Move(Vector3 direction, bool local) =>
        _characterControlls.Move = direction.Horizontal.Normalized * (Walking ? WalkingShare : 1f);

    public void StopMoving() => _characterControlls.Move = Vector3.Zero;

    public void Crouch(bool isCrouching)
    {
        if (!IsBalanced || !Motor.IsOnGround)
            return;

        float height = isCrouching ? CrouchingHeight : StandingHeight;
        (_characterCollider.Center, _characterCollider.Height) = (Vector3.Up * (height / 2f), height);
        _characterControlls.Crouch = isCrouching;
        CrouchChanged?.Invoke(isCrouching);
    }

    public void SwitchCrouch() => Crouch(!_characterControlls.Crouch);

    /// <summary>From a crouch, this only stands up.</summary>
    public void Jump()
    {
        if (!IsBalanced || _characterControlls.Jump)
            return;

        if (_characterControlls.Crouch)
        {
            Crouch(false);
            return;
        }

        Aim(false);
        _characterControlls.Jump = true;
        Jumped?.Invoke();
    }

    public void SetJumpForce(float force) => Motor.JumpPower = force;

    public void LookAt(Vector3 point)
    {
        Vector3 direction = (point - _eyes.Position).ProjectedOnPlane(_eyes.Right).Normalized;
        _characterAnimator.CharAnimData = new Vector2(0f, Maths.SignedAngle(_eyes.Forward, direction, _eyes.Right));
        _characterControlls.LookPoint = point;
    }

    public void Drive(DriverDriveArgs args)
    {
        if (!IsBalanced)
            return;

        StopMoving();
        Crouch(false);
        ApplyCharacterSetup(CharacterStandMode.FullRelax, CharacterMoveMode.Directional);
        StopShooting();
        _characterInteraction.Drive(args);
    }

    public void StopDrive(DriverStopDriveArgs args) => _characterInteraction.StopDrive(args with { Vehicle = CurrentVehicle });

    void ILookable.LookInput(Vector3 input)
    {
        // A character looks at points only.
    }

    protected override void EachFrame()
    {
        if (!LookTarget.IsAlive())
            return;

        if (OtherMindController is not null || CanControllMind)
            LookAt(LookTarget.Position);
        else
            LookAt(_eyes.Position + (LookTarget.Position - _eyes.Position).Normalized * GazeDistance + Vector3.Down * GazeDrop);
    }
}
