namespace Tarnwick.Engine.Animation;

/// <summary>Something a state can play: one clip, or a blend of several.</summary>
public abstract class Motion : Asset
{
    /// <summary>Adds the clips that this motion stands for right now, their weights summing to <paramref name="weight"/>.</summary>
    internal abstract void Gather(RigAnimator animator, float weight, List<WeightedClip> clips);
}

internal readonly record struct WeightedClip(MotionClip Clip, float Weight);
