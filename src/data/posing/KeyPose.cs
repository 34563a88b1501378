namespace Tarnwick.Data.Posing;

/// <summary>
/// A pose as an animator thinks of it: some bones turned, some hands and feet put in places. Every operation gives a new pose.
/// Angles are degrees: pitch tips an upright bone forward and swings a hanging one back, yaw turns right, roll tips to the left.
/// </summary>
public sealed class KeyPose
{
    // The heel lies this share of the toe's distance behind the ankle.
    private const float HeelShare = 0.45f;

    internal KeyPose(Skeleton skeleton, Vector3[]? channels = null)
    {
        Skeleton = skeleton;
        Channels = channels ?? new Vector3[2 * (skeleton.Bones.Count + skeleton.Limbs.Count)];
    }

    public Skeleton Skeleton { get; }

    /// <summary>
    /// Angles and offset of each bone, then target and (weight, swivel, 0) of each limb: one list, so it interpolates as one.
    /// </summary>
    internal Vector3[] Channels { get; }

    public KeyPose Turn(string bone, float pitch, float yaw = 0, float roll = 0) => With(2 * Skeleton.IndexOf(bone), new(pitch, yaw, roll));

    /// <summary>Turns a bone further from where the pose has it.</summary>
    public KeyPose Nudge(string bone, float pitch, float yaw = 0, float roll = 0) =>
        With(2 * Skeleton.IndexOf(bone), Angles(Skeleton.IndexOf(bone)) + new Vector3(pitch, yaw, roll));

    /// <summary>Moves a bone this far from where it rests.</summary>
    public KeyPose Shift(string bone, float x, float y, float z) => With(2 * Skeleton.IndexOf(bone) + 1, new(x, y, z));

    /// <summary>Puts the end of a limb at a point of the model's space. Swivel turns the knee or elbow about the limb's line.</summary>
    public KeyPose Reach(string end, Vector3 point, float swivel = 0) => WithLimb(Skeleton.LimbIndexOf(end), point, 1f, swivel);

    /// <summary>Lets a limb follow its bones' angles again.</summary>
    public KeyPose Release(string end) => WithLimb(Skeleton.LimbIndexOf(end), Vector3.Zero, 0f, 0f);

    /// <summary>
    /// Stands a foot on a point. With a positive pitch it rolls up on its toes and with a negative one back on its heel, and what
    /// touches the ground stays where it is.
    /// </summary>
    public KeyPose Plant(string foot, Vector3 ground, float yaw = 0, float pitch = 0)
    {
        Skeleton.Limb limb = Skeleton.Limbs[Skeleton.LimbIndexOf(foot)];
        Vector3 ankle = Skeleton.Bones[limb.End].Position;
        Vector3 toe = limb.Toe < 0 ? Vector3.Zero : Skeleton.Bones[limb.Toe].Position - ankle;
        Vector3 pivot = pitch > 0 || limb.Toe < 0 ? toe : new Vector3(0, -ankle.Y, -toe.Z * HeelShare);
        Vector3 rolled = Quaternion.FromAngles(0, yaw, 0) * (pivot - Quaternion.FromAngles(pitch, 0, 0) * pivot);
        KeyPose planted = Reach(foot, ground + Vector3.UnitY * ankle.Y + rolled).Turn(foot, pitch, yaw);
        return limb.Toe < 0 ? planted : planted.Turn(Skeleton.Bones[limb.Toe].Name, -Math.Clamp(pitch, 0, 70));
    }

    /// <summary>Sends a wave down a chain, each bone a lag (in cycles) behind the last: a tail, a neck, a beating wing.</summary>
    public KeyPose Ripple(IReadOnlyList<string> chain, Vector3 swing, float phase, float lag)
    {
        KeyPose pose = this;
        for (int i = 0; i < chain.Count; i++)
        {
            Vector3 angles = swing * Gait.Wave(phase - lag * i);
            pose = pose.Nudge(chain[i], angles.X, angles.Y, angles.Z);
        }

        return pose;
    }

    /// <summary>The same wave down a chain on the right and, mirrored, down its twin: a pair of wings.</summary>
    public KeyPose RipplePair(IReadOnlyList<string> chain, Vector3 swing, float phase, float lag) =>
        Ripple(chain, swing, phase, lag).Ripple([.. chain.Select(Skeleton.Twin)], swing * new Vector3(1, -1, -1), phase, lag);

    internal Vector3 Angles(int bone) => Channels[2 * bone];

    internal Vector3 Offset(int bone) => Channels[2 * bone + 1];

    internal Vector3 Target(int limb) => Channels[LimbChannel(limb)];

    internal float TargetWeight(int limb) => Channels[LimbChannel(limb) + 1].X;

    internal float Swivel(int limb) => Channels[LimbChannel(limb) + 1].Y;

    internal KeyPose WithLimb(int limb, Vector3 target, float weight, float swivel) =>
        With(LimbChannel(limb), target).With(LimbChannel(limb) + 1, new Vector3(weight, swivel, 0));

    private int LimbChannel(int limb) => 2 * (Skeleton.Bones.Count + limb);

    private KeyPose With(int channel, Vector3 value)
    {
        Vector3[] changed = [.. Channels];
        changed[channel] = value;
        return new KeyPose(Skeleton, changed);
    }
}
