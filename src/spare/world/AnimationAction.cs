using Tarnwick.Engine.Animation;

/// <summary>A clip with the way in which it is faded in, to be shared. Nothing uses it.</summary>
public sealed class AnimationAction : Asset
{
    public required ClipCue Clip { get; init; }
}
