namespace Tarnwick.Engine.Animation;

/// <summary>A cross-fade to another state, taken once all its conditions hold.</summary>
public sealed class StateExit(MotionId target, float fadeSeconds, params When[] conditions)
{
    public MotionId Target { get; } = target;

    public float FadeSeconds { get; } = fadeSeconds;

    /// <summary>How far the state must have played before this exit opens; 1 is once through.</summary>
    public float After { get; init; }

    /// <summary>If the exit is open, uses up the triggers that opened it.</summary>
    internal bool TryTake(RigAnimator animator, float progress, MotionId current)
    {
        if (After > 0f && progress < After)
            return false;

        // A flag that stays on would restart its state every frame; a trigger or a played-out state may start over.
        if (Target == current && After <= 0f && !Array.Exists(conditions, static condition => condition.IsTrigger))
            return false;

        foreach (When condition in conditions)
        {
            if (!condition.Holds(animator))
                return false;
        }

        foreach (When condition in conditions)
            condition.Spend(animator);

        return true;
    }
}
