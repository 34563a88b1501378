/*
 * Animator parameter ids that the flying and root-motion movements share, so that both drive the
 * animator under the same names.
 */
namespace CodeBase.Gameplay.Entities.Creatures;

using Tarnwick.Engine.Animation;

/// <summary>What movements tell an animator.</summary>
internal static class MotionParameters
{
    public static readonly MotionId Forward = "Forward";
    /// <summary>
    /// Takes steering X when the body turns, as Right does when it strafes; flight feeds both, but
    /// zeroes this under FaceMoveTargetOverride.
    /// </summary>
    public static readonly MotionId Turn = "Turn";
    public static readonly MotionId Right = "Right";
    public static readonly MotionId Fly = "Fly";
    public static readonly MotionId IsStrafing = "IsStrafing";
    public static readonly MotionId AirVelocity = "AirVelocity";
    public static readonly MotionId OnGround = "OnGround";
    public static readonly MotionId Grounded = "Grounded";
    public static readonly MotionId Moving = "Moving";
    public static readonly MotionId Speed = "Speed";
    public static readonly MotionId Fall = "Fall";
}
