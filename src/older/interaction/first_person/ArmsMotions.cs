using Tarnwick.Engine.Animation;

/// <summary>The states and triggers that every set of motions for the first-person arms has.</summary>
public static class ArmsMotions
{
    public const int HoldLayer = 0, ActionLayer = 1;

    public static readonly MotionId Empty = "EMPTY", Idle = "IDLE", Unholstering = "UNHOLSTER", Firing = "FIRE[NOT AIM]", Hitting = "HIT";
    public static readonly MotionId ShotTrigger = "Shot", HitTrigger = "Hit", UnholsterTrigger = "Unholster";

    /// <summary>Arms that have no set just now are left alone.</summary>
    internal static void JumpTo(this RigAnimator arms, MotionId state, int layer = HoldLayer)
    {
        if (arms.Controller is not null)
            arms.Play(state, layer, progress: 0f);
    }
}
