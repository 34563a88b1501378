namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Animation;

/// <summary>Tells a character's animator what its motor is doing, and tells the motor how fast the clips travel.</summary>
public sealed class MotorAnimation : Component
{
    /// <summary>The highest value of <see cref="Forward"/> that has a clip of its own. A boost beyond it slides the feet.</summary>
    private const float Sprint = 1.5f;

    private const float DegreesPerTurn = 170f;
    private const float SharpestTurn = 2f;
    private const float Easing = 14f;

    private float _slide = 1f;

    public static MotionId Forward { get; } = "Forward";

    public static MotionId Right { get; } = "Right";

    public static MotionId Turn { get; } = "Turn";

    public static MotionId IsStrafing { get; } = "IsStrafing";

    public static MotionId IsCrouching { get; } = "IsCrouching";

    public static MotionId OnGround { get; } = "OnGround";

    public static MotionId AirVelocity { get; } = "AirVelocity";

    public CharacterMotor Motor { get; set; } = null!;

    public RigAnimator Animator { get; set; } = null!;

    /// <summary>How much faster than usual the character goes forwards.</summary>
    public float ForwardMultiplier { get; set; } = 1f;

    public Vector3 Velocity => Animator.Velocity * _slide;

    protected override void EachFrame()
    {
        bool isStrafing = Motor.MoveMode == MotorMoveMode.Strafe || Motor.IsStumbling;
        Vector3 stride = Motor.Stride;
        float boosted = stride.Z > 0f ? stride.Z * ForwardMultiplier : stride.Z;
        float forward = MathF.Min(boosted, isStrafing || Motor.Controls.Crouch ? 1f : Sprint);
        _slide = forward > 0f ? boosted / forward : 1f;

        Ease(Forward, forward);
        Ease(Right, stride.X);
        Ease(Turn, Maths.Clamp(Motor.TurnRate / DegreesPerTurn, -SharpestTurn, SharpestTurn));
        Animator.Set(IsStrafing, isStrafing);
        Animator.Set(IsCrouching, Motor.Controls.Crouch);
        Animator.Set(OnGround, Motor.IsOnGround);
        Animator.Set(AirVelocity, Motor.Body.Velocity.Y);
    }

    private void Ease(MotionId number, float value)
    {
        // The last of the way is skipped: a blend that never quite arrives plays two clips for ever.
        const float nearEnough = 0.01f;
        float eased = Maths.Lerp(Animator.Number(number), value, Maths.EasedShare(Easing, Clock.DeltaTime));
        Animator.Set(number, MathF.Abs(eased - value) < nearEnough ? value : eased);
    }
}
