namespace Tarnwick.Engine.Animation;

/// <summary>
/// Local values of one object at evenly spaced moments, from a clip's start to its end inclusive. An empty list leaves that
/// value alone.
/// </summary>
public sealed class BoneTrack(string bone)
{
    /// <summary>The name that stands for the object the animator is on.</summary>
    public const string OwnObject = "";

    public string Bone { get; } = bone;

    public Quaternion[] Rotations { get; init; } = [];

    public Vector3[] Positions { get; init; } = [];

    public Vector3[] Scales { get; init; } = [];

    public static Quaternion Sample(Quaternion[] frames, float place)
    {
        (int frame, float share) = Locate(frames.Length, place);
        return share > 0f ? Maths.Lerp(frames[frame], frames[frame + 1], share) : frames[frame];
    }

    public static Vector3 Sample(Vector3[] frames, float place)
    {
        (int frame, float share) = Locate(frames.Length, place);
        return share > 0f ? Maths.Lerp(frames[frame], frames[frame + 1], share) : frames[frame];
    }

    private static (int Frame, float Share) Locate(int frameCount, float place)
    {
        float position = Math.Clamp(place, 0f, 1f) * (frameCount - 1);
        int frame = (int)position;
        return (frame, position - frame);
    }
}
