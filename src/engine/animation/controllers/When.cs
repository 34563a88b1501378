/*
 * Reduces every kind of test to one open interval on a parameter's number, which works for flags
 * because they are stored as 0 or 1. A default value has both bounds at 0 and so never holds.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>A test of one parameter, for a <see cref="StateExit"/>.</summary>
public readonly struct When
{
    private const float Half = 0.5f;

    private readonly MotionId _parameter;
    private readonly float _above;
    private readonly float _below;

    private When(MotionId parameter, float above, float below, bool isTrigger = false) =>
        (_parameter, _above, _below, IsTrigger) = (parameter, above, below, isTrigger);

    internal bool IsTrigger { get; }

    public static When On(MotionId flag) => Above(flag, Half);

    public static When Off(MotionId flag) => Below(flag, Half);

    public static When Above(MotionId number, float value) => new(number, value, float.PositiveInfinity);

    public static When Below(MotionId number, float value) => new(number, float.NegativeInfinity, value);

    /// <summary>
    /// Is 3 holds between 2.5 and 3.5, both excluded, so a float need not match exactly.
    /// </summary>
    public static When Is(MotionId number, int value) => new(number, value - Half, value + Half);

    public static When Triggered(MotionId trigger) => new(trigger, Half, float.PositiveInfinity, isTrigger: true);

    internal bool Holds(RigAnimator animator) => animator.Number(_parameter) is var value && value > _above && value < _below;

    /// <summary>
    /// StateExit calls this only after all its conditions hold, so a trigger stays on while another
    /// condition still blocks the exit.
    /// </summary>
    internal void Spend(RigAnimator animator)
    {
        if (IsTrigger)
            animator.Set(_parameter, false);
    }
}
