namespace Tarnwick.Engine.Animation;

/// <summary>A named moment of a clip, at a progress from 0 to 1.</summary>
public readonly record struct ClipEvent(string Name, float Progress)
{
    /// <summary>Filled in when raised: how much of the blend its clip made up, so that two blended walks need not both be heard.</summary>
    public float Weight { get; init; } = 1f;
}
