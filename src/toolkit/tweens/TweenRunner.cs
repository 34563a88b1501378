/*
 * Holds the tweens in one list, which the Tween constructor fills, and advances them in frame
 * phases by clock: each pass moves only tweens whose Timing matches. The Tweens phase first sweeps
 * out those that ended or joined a sequence.
 */
namespace Tarnwick.Toolkit.Tweens;

internal enum TweenClock { GameTime, RealTime, PhysicsSteps, AfterAnimation }

/// <summary>Moves every running tween on, each at its own moment of the frame.</summary>
internal static class TweenRunner
{
    private static readonly List<Tween> Running = [];

    static TweenRunner()
    {
        Runtime.OnReset(Running.Clear);
        FrameLoop.On(FramePhase.BeforeStep, () => Advance(TweenClock.PhysicsSteps, Clock.Step));
        FrameLoop.On(FramePhase.LateTweens, () => Advance(TweenClock.AfterAnimation, Clock.DeltaTime));
        FrameLoop.On(FramePhase.Tweens, () =>
        {
            Running.RemoveAll(static tween => !tween.IsRunning || tween.IsInSequence);
            Advance(TweenClock.GameTime, Clock.DeltaTime);
            Advance(TweenClock.RealTime, Clock.RealDeltaTime);
        });
    }

    public static void Add(Tween tween) => Running.Add(tween);

    public static List<Tween> Of(object target) =>
        Running.FindAll(tween => tween.Target == target && tween.IsRunning && !tween.IsInSequence);

    private static void Advance(TweenClock timing, float seconds)
    {
        // The count is taken first, because a callback may add tweens while the list is walked;
        // those wait for a later pass.
        for (int i = 0, count = Running.Count; i < count; i++)
        {
            Tween tween = Running[i];
            if (tween.Timing != timing || tween.IsInSequence)
                continue;

            try
            {
                tween.Advance(seconds);
            }
            catch (Exception exception)
            {
                // Killed so that it does not fail again each frame; the others still move on.
                tween.Kill();
                Log.Exception(exception, $"A tween of {tween.Target} failed");
            }
        }
    }
}
