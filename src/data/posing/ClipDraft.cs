/*
 * Describes a clip as a function from progress to pose and bakes it into keyframes. Bake samples
 * PoseAt at even steps and solves the poses, then Track regroups the frames by bone and Shortened
 * drops repeated values.
 */
namespace Tarnwick.Data.Posing;

using Tarnwick.Engine.Animation;

/// <summary>A clip before it is baked: a pose for every progress from 0 to 1, and the clip's settings.</summary>
public sealed record ClipDraft(string Name, float Seconds, Func<float, KeyPose> PoseAt)
{
    private const float FramesPerSecond = 60f;
    private const int MostFrames = 120;

    public bool Loops { get; init; }

    public bool KeepsOwnPace { get; init; }

    public Vector3 Velocity { get; init; }

    public float TurnRate { get; init; }

    public ClipEvent[] Events { get; init; } = [];

    /// <summary>A loop that goes nowhere and keeps its own pace in a blend: breathing, hovering, dangling.</summary>
    public static ClipDraft Idle(string name, float seconds, Func<float, KeyPose> poseAt) =>
        new(name, seconds, poseAt) { Loops = true, KeepsOwnPace = true };

    public static ClipDraft Still(string name, KeyPose pose) => Idle(name, 0.1f, _ => pose);

    /// <summary>
    /// Time is in seconds and stored as a share of the clip: 0.5 in a clip of 2 seconds becomes
    /// 0.25.
    /// </summary>
    public ClipDraft Event(string name, float time) => this with { Events = [.. Events, new ClipEvent(name, time / Seconds)] };

    public MotionClip Bake()
    {
        // A clip of 1.5 seconds gets 90 steps; one of 3 seconds is held to 120, or 40 a second.
        // The minimum of 1 keeps the division below from being 0 / 0.
        int steps = Math.Clamp((int)MathF.Ceiling(Seconds * FramesPerSecond), 1, MostFrames);
        // One frame more than steps, so that progress 0 and 1 are both sampled.
        SolvedPose[] frames = [.. Enumerable.Range(0, steps + 1).Select(frame => new SolvedPose(PoseAt((float)frame / steps)))];
        IEnumerable<BoneTrack> tracks = PoseAt(0f).Skeleton.Bones.Select((bone, index) => Track(bone.Name, index, frames));
        return new MotionClip(Name, Seconds, [.. tracks])
        {
            Loops = Loops,
            KeepsOwnPace = KeepsOwnPace,
            RootVelocity = [Velocity],
            RootTurnRate = TurnRate,
            Events = Events,
        };
    }

    private static BoneTrack Track(string name, int bone, SolvedPose[] frames) => new(name)
    {
        Rotations = Shortened(Array.ConvertAll(frames, frame => frame.Rotations[bone])),
        Positions = Shortened(Array.ConvertAll(frames, frame => frame.Positions[bone])),
    };

    /// <summary>
    /// A single differing frame keeps the whole array. Reading values[0] relies on Bake making at
    /// least two frames.
    /// </summary>
    private static T[] Shortened<T>(T[] values)
        where T : IEquatable<T> => Array.TrueForAll(values, values[0].Equals) ? [values[0]] : values;
}
