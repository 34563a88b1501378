namespace Tarnwick.Engine.Animation;

/// <summary>A recorded movement of named objects, with the travel of their root and the events on the way.</summary>
public sealed class MotionClip : Motion
{
    public MotionClip(string name, float seconds, params BoneTrack[] tracks)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(seconds);
        AssetName = name;
        Seconds = seconds;
        Tracks = tracks;
    }

    public float Seconds { get; }

    public bool Loops { get; init; }

    /// <summary>Clips in a blend share one cycle, so that their steps coincide. An idle keeps its own pace instead.</summary>
    public bool KeepsOwnPace { get; init; }

    public BoneTrack[] Tracks { get; }

    /// <summary>Metres a second in the root's own axes, at evenly spaced moments. One value holds throughout.</summary>
    public Vector3[] RootVelocity { get; init; } = [];

    /// <summary>Degrees a second about the root's up axis.</summary>
    public float RootTurnRate { get; init; }

    public ClipEvent[] Events { get; init; } = [];

    /// <summary>The place in the clip, 0 to 1, after a number of passes through it.</summary>
    internal float Wrap(float progress) => Loops ? progress - MathF.Floor(progress) : Math.Clamp(progress, 0f, 1f);

    internal override void Gather(RigAnimator animator, float weight, List<WeightedClip> clips) =>
        clips.Add(new WeightedClip(animator.Controller?.Resolve(this) ?? this, weight));
}
