/*
 * Move and Stop only store an input; EachFrame turns it into a heading through MoveTarget, eases
 * it and hands it to the animator. With root motion on, the method ends there, and otherwise it
 * turns and shifts the body itself. Animator and MoveTarget must be set before the first frame,
 * since both are used unchecked.
 */
namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Animation;

/// <summary>Steers an animated body without physics, by an input that is read in the frame of <see cref="MoveTarget"/>.</summary>
public sealed class BasicMovement : Component, IMovement
{
    [Authored] internal float _movementLerp = 2f;
    [Authored] internal float _movementSpeed = 2f;
    [Authored] internal bool _rootMotion;
    [Authored] internal bool _useDirectInput;
    [Authored] internal Vector2 _moveInput;

    private Vector2 _currentInput;
    private Vector2 _lastInput;

    public RigAnimator Animator { get; set; } = null!;

    [field: Authored]
    public Transform MoveTarget { get; internal set; } = null!;

    public void Move(Vector2 input) => _currentInput = input;

    public void Move(Vector3 direction) => _currentInput = Animator.Transform.DirectionToLocal(direction).Normalized.XZ;

    public void Stop(bool immediate) => _currentInput = Vector2.Zero;

    public void Jump()
    {
    }

    protected override void EachFrame()
    {
        // While this is set, the authored input replaces whatever Move or Stop left.
        if (_useDirectInput)
            _currentInput = _moveInput;

        Transform body = Animator.Transform;
        Vector3 direction = MoveTarget.DirectionToWorld(new Vector3(_currentInput.X, 0f, _currentInput.Y)).Horizontal.Normalized;
        float turn = Steering.TurnInputFor(direction, body.Forward, Vector3.Up);
        float share = _movementLerp * Clock.DeltaTime;
        // With a lerp of 2 and a frame of 0.02 seconds, each part closes 4% of its gap.
        _lastInput = Maths.Lerp(_lastInput, new Vector2(turn, _currentInput.Length()), share);
        Animator.Set(MotionParameters.Forward, _lastInput.Y);
        Animator.Set(MotionParameters.Turn, _lastInput.X);
        Animator.AppliesRootMotion = _rootMotion;
        if (_rootMotion)
            return;

        // The angle is measured from the heading to the body, so the minus makes it the turn the
        // body needs.
        float degrees = -Maths.SignedAngle(direction, body.Forward, Vector3.Up);
        body.Rotation = Maths.Lerp(body.Rotation, body.Rotation * Quaternion.Around(Vector3.Up, degrees), share);
        // The length counts turn as well as forward: 0.6 and 0.8 give 1, the cap.
        body.Position += body.Forward * (MathF.Min(_lastInput.Length(), 1f) * _movementSpeed * Clock.DeltaTime);
    }
}
