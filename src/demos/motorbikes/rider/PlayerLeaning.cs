/*
 * Turns the control inputs into a local offset of the object. Each axis keeps an offset and a
 * timer; EachFrame passes both through Lean and stores what comes back, then moves the object in X
 * and Z and leaves its height alone.
 */
namespace Wendleby;

/// <summary>Shifts its object, and so the rider's weight, forwards, back and sideways with the controls. Lengths are in metres.</summary>
public sealed class PlayerLeaning : Component
{
    private const int SettlingFrames = 10;

    /// <summary>Just off the middle, so that the timers set out to find it.</summary>
    private const float StartOffset = -0.01f;

    public float maxLeanForward = 0.5f;
    public float maxLeanBack = -0.3f;
    public float maxLeanSide = 0.45f;
    public float forwardLeanSmoothTime = 0.5f;
    public float rightLeanSmoothTime = 0.5f;

    private Input_Manager inputs = null!;
    private float forwardPos = StartOffset, rightPos = StartOffset;
    private float forwardT, rightT;
    private int updateCount;

    protected override void WhenStarted() => inputs = GetInParents<Input_Manager>()!;

    protected override void EachFrame()
    {
        (forwardPos, forwardT) = Lean(forwardPos, forwardT, inputs.WheelieInput, forwardLeanSmoothTime, maxLeanBack, maxLeanForward);
        (rightPos, rightT) = Lean(rightPos, rightT, inputs.LeanInput, rightLeanSmoothTime, -maxLeanSide, maxLeanSide);
        // The timers already run during the first ten frames, but the object is not moved until
        // they are over.
        if (updateCount < SettlingFrames)
            updateCount++;
        else
            Transform.LocalPosition = new Vector3(rightPos, Transform.LocalPosition.Y, forwardPos);
    }

    private static (float Offset, float Timer) Lean(float offset, float timer, float input, float duration, float least, float most)
    {
        // Without the clamp, a held control would wind the timer far past its end, and the rider
        // would be slow to come back.
        timer = Maths.Clamp(timer, 0f, duration);
        if (input != 0f)
            Run(input);
        if (input == 0f && offset > 0f)
            Run(-1f);
        if (input == 0f && offset < 0f)
            Run(1f);

        return (offset, timer);

        void Run(float rate)
        {
            timer += rate * Clock.DeltaTime;
            // The timer's share of the duration picks the place between the limits. With limits of
            // -0.08 and 0.08 over 0.5 seconds, 0.25 is the middle.
            offset = Maths.Lerp(least, most, Maths.InverseLerp(0f, duration, timer));
        }
    }
}
