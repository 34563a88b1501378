namespace Tarnwick.Engine.Animation;

/// <summary>The objects below an animator, numbered, with the pose they had when it first looked.</summary>
internal sealed class BoundRig
{
    private readonly Dictionary<string, int> _indexByName = [];
    private readonly Dictionary<MotionClip, int[]> _trackBones = [];
    private readonly Dictionary<BoneMask, bool[]> _masks = [];
    private readonly List<int> _parents = [];

    /// <param name="root">The animator's own transform.</param>
    /// <param name="restPoses">The rest poses known from earlier, of bones that are posed by now. New bones are added.</param>
    public BoundRig(Transform root, Dictionary<Transform, LocalPose> restPoses)
    {
        var bones = new List<Transform>();
        Collect(root, parent: -1, bones);
        Bones = [.. bones];
        Rest = new LocalPose[Bones.Length];
        Driven = new Channels[Bones.Length];
        for (int i = 0; i < Bones.Length; i++)
        {
            restPoses.TryAdd(Bones[i], new LocalPose(Bones[i].LocalPosition, Bones[i].LocalRotation, Bones[i].LocalScale));
            Rest[i] = restPoses[Bones[i]];
        }
    }

    [Flags]
    public enum Channels
    {
        None = 0,
        Position = 1,
        Rotation = 2,
        Scale = 4,
    }

    public Transform[] Bones { get; }

    public LocalPose[] Rest { get; }

    /// <summary>What is written each frame. The rest belongs to the game, such as the zero scale that hides a lost limb.</summary>
    public Channels[] Driven { get; }

    public int IndexOf(string name) => _indexByName.GetValueOrDefault(name, -1);

    /// <summary>A bone's rest pose in the animator's own axes.</summary>
    public Pose RestFromRoot(int bone) =>
        bone <= 0 ? Pose.Identity : RestFromRoot(_parents[bone]) * new Pose(Rest[bone].Position, Rest[bone].Rotation);

    /// <summary>The bone of each track of a clip, or -1 where the rig has none.</summary>
    public int[] BonesOf(MotionClip clip) => _trackBones.TryGetValue(clip, out int[]? bones) ? bones : _trackBones[clip] = Bind(clip);

    public bool[] Covered(BoneMask mask)
    {
        if (_masks.TryGetValue(mask, out bool[]? covered))
            return covered;

        covered = _masks[mask] = new bool[Bones.Length];
        for (int i = 0; i < Bones.Length; i++)
            covered[i] = (i > 0 && covered[_parents[i]]) || (Bones[i].IsAlive() && mask.Branches.Contains(Bones[i].Name));

        return covered;
    }

    public void PrefetchBones()
    {
        for (int i = 0; i < Bones.Length; i++)
        {
            if (Driven[i] != Channels.None)
                Prefetch.Object(Bones[i], Transform.Footprint);
        }
    }

    public void Write(LocalPose[] pose)
    {
        for (int i = 0; i < Bones.Length; i++)
        {
            (Transform bone, Channels channels) = (Bones[i], Driven[i]);
            if (channels == Channels.None || !bone.IsAlive())
                continue;

            bone.SetLocalPose(
                (channels & Channels.Position) != 0 ? pose[i].Position : bone.LocalPosition,
                (channels & Channels.Rotation) != 0 ? pose[i].Rotation : bone.LocalRotation);
            if ((channels & Channels.Scale) != 0)
                bone.LocalScale = pose[i].Scale;
        }
    }

    private int[] Bind(MotionClip clip)
    {
        int[] bones = new int[clip.Tracks.Length];
        for (int i = 0; i < bones.Length; i++)
        {
            BoneTrack track = clip.Tracks[i];
            bones[i] = IndexOf(track.Bone);
            if (bones[i] < 0)
                continue;

            Driven[bones[i]] |= (track.Positions.Length > 0 ? Channels.Position : Channels.None)
                | (track.Rotations.Length > 0 ? Channels.Rotation : Channels.None)
                | (track.Scales.Length > 0 ? Channels.Scale : Channels.None);
        }

        return bones;
    }

    private void Collect(Transform bone, int parent, List<Transform> bones)
    {
        int index = bones.Count;
        bones.Add(bone);
        _parents.Add(parent);
        _indexByName.TryAdd(parent < 0 ? BoneTrack.OwnObject : bone.Name, index);
        foreach (Transform child in bone.Children)
            Collect(child, index, bones);
    }
}

internal record struct LocalPose(Vector3 Position, Quaternion Rotation, Vector3 Scale);
