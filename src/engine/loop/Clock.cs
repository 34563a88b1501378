namespace Tarnwick.Engine;

/// <summary>Game time, which <see cref="Scale"/> slows down, and real time, which it does not.</summary>
public static class Clock
{
    public const float DefaultStep = 0.02f;

    /// <summary>A longer frame slows the game down instead of making the next frame longer still.</summary>
    public const float LongestFrame = 0.1f;

    private const int MostStepsInAFrame = 5;

    // Not quite zero, because speeds are worked out by dividing by the time of a frame or a step.
    private const float HeldShare = 0.001f;

    private static double _realTime;
    private static float _frameTime;
    private static int _holds;

    // Counted in steps rather than seconds: the step shrinks a thousandfold on a pause, and what was owed must shrink with it.
    private static double _stepsOwed;

    /// <summary>Game seconds per real second.</summary>
    public static float Scale { get; set => field = MathF.Max(value, 0f); } = 1f;

    /// <summary>The game seconds that one physics step covers.</summary>
    public static float Step { get => field * HeldScale; set => field = MathF.Max(value, 1e-6f); } = DefaultStep;

    /// <summary>All hooks go on, in next to no time, and physics stands still: by a <see cref="Hold"/>, or at such a scale.</summary>
    public static bool IsHeld => _holds > 0 || Scale <= HeldShare;

    /// <summary>Game seconds since the last frame; inside a physics step, the step.</summary>
    public static float DeltaTime => IsInStep ? Step : _frameTime;

    public static float RealDeltaTime { get; private set; }

    /// <summary>Game seconds since the start; inside a physics step, the time of that step.</summary>
    public static float Time => (float)PreciseTime;

    public static float RealTime => (float)_realTime;

    public static int Frame { get; private set; }

    public static int StepCount { get; private set; }

    public static bool IsInStep { get; private set; }

    /// <summary>How far the frame is between the last physics step and the next, from 0 to 1.</summary>
    public static float StepFraction => Maths.Clamp01((float)_stepsOwed);

    internal static double PreciseTime => IsInStep ? FrameStartTime - _stepsOwed * Step : FrameStartTime;

    internal static double PreciseRealTime => _realTime;

    private static double FrameStartTime { get; set; }

    private static float HeldScale => _holds > 0 ? HeldShare : 1f;

    /// <summary>Holds the game still without touching <see cref="Scale"/>, until as many calls of <see cref="Release"/> have followed.</summary>
    public static void Hold() => _holds++;

    public static void Release() => _holds--;

    internal static void BeginFrame(float realSeconds)
    {
        Frame++;
        RealDeltaTime = realSeconds;
        _realTime += realSeconds;
        _frameTime = MathF.Min(realSeconds, LongestFrame) * Scale * HeldScale;
        FrameStartTime += _frameTime;
        _stepsOwed = Math.Min(_stepsOwed + (double)_frameTime / Step, MostStepsInAFrame);
    }

    internal static bool TryBeginStep()
    {
        // Frames exactly as long as the step must each get one, whatever the rounding.
        const double AlmostOne = 1 - 1e-5;
        IsInStep = _stepsOwed >= AlmostOne;
        if (IsInStep)
        {
            _stepsOwed -= 1;
            StepCount++;
        }

        return IsInStep;
    }

    internal static void Reset()
    {
        (Scale, Step, Frame, StepCount, IsInStep) = (1f, DefaultStep, 0, 0, false);
        _holds = 0;
        FrameStartTime = _realTime = _stepsOwed = _frameTime = RealDeltaTime = 0f;
    }
}
