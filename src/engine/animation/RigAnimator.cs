namespace Tarnwick.Engine.Animation;

using System.Runtime.InteropServices;

/// <summary>
/// Poses the objects below it each frame: its controller's layers first, then the clip player's, then the IK pass. It finds its
/// bones, and takes their rest pose, the first time it needs them. While disabled it writes nothing and keeps its place.
/// </summary>
public sealed partial class RigAnimator : Component, IHasParts
{
    private static readonly List<RigAnimator> Running = [];
    private static readonly List<RigAnimator> ThisFrame = [];

    [Authored] private HumanBoneMap? _humanBones;

    // Copied too, or the copy of a running figure would take its pose of the moment for its rest.
    [Authored] private Dictionary<Transform, LocalPose> _restPoses = [];

    private readonly List<ClipEvent> _pendingEvents = new(8);
    private readonly Transform?[] _bonesById = new Transform?[HumanBoneMap.IdCount];
    private BoundRig? _rig;
    private PoseMixer? _mixer;
    private IkPass? _ik;

    static RigAnimator()
    {
        FrameLoop.On(FramePhase.Animation, AnimateAll);
        Runtime.OnReset(Running.Clear);
    }

    /// <summary>Raised for each clip event, after the frame's pose is written.</summary>
    public event Action<ClipEvent>? EventRaised;

    public float Speed { get; set; } = 1f;

    /// <summary>Goes on while the game is paused or slowed, as a figure in a menu does.</summary>
    public bool UsesRealTime { get; set; }

    /// <summary>None for anything that is not human. Human bones, goals and looking need it.</summary>
    public HumanBoneMap? HumanBones
    {
        get => _humanBones;
        set
        {
            _humanBones = value;
            if (_rig is not null)
                FindBones();
        }
    }

    public bool IsHuman => _humanBones is not null;

    public IkPass Ik => _ik ??= new IkPass(this);

    internal ClipPlayer? Player { get; set; }

    internal BoundRig Rig => _rig ?? FindBones();

    private PoseMixer Mixer => _mixer ??= new PoseMixer(Rig);

    public Transform? Bone(HumanBone id)
    {
        _rig ??= FindBones();
        return (uint)id < _bonesById.Length && _bonesById[(int)id] is { } bone && bone.IsAlive() ? bone : null;
    }

    /// <summary>Looks for the bones again and restarts the controller, with its parameters at their defaults.</summary>
    public void Restart()
    {
        FindBones();
        ForgetController();
    }

    /// <summary>Poses the bones at one moment of a clip, now. Also works on an inactive object.</summary>
    public void Show(MotionClip clip, float progress = 0f)
    {
        Mixer.Begin();
        Mixer.Add(clip, clip.Wrap(progress), weight: 1f, pace: 0f);
        Mixer.EndLayer(weight: 1f, mask: null);
        Mixer.Apply();
    }

    /// <summary>Plays on by a time and writes the pose. The frame loop does this; call it with 0 to see a change at once.</summary>
    public void Advance(float seconds)
    {
        ClipPlayer? player = Player;
        AdvanceLayers(seconds * Speed, player);
        Mix(player);
        MoveRoot(seconds);
        RaiseEvents(player);
        if (IsEnabled)
            _ik?.Run();
    }

    /// <summary>Each of these is made in one go with the small objects that belong to it, which therefore follow it in memory.</summary>
    void IHasParts.PrefetchParts()
    {
        Prefetch.Object(_layers, bytes: 2048);
        Prefetch.Object(Player, bytes: 1024);
        Prefetch.Object(_rig, bytes: 256);
        Prefetch.Object(_ik, bytes: 512);
    }

    protected override void WhenEnabled()
    {
        _rig ??= FindBones();
        Running.Add(this);
    }

    protected override void WhenDisabled()
    {
        Running.Remove(this);
        (Velocity, AngularVelocity, FrameTravel) = (Vector3.Zero, Vector3.Zero, Vector3.Zero);
    }

    private static void AnimateAll()
    {
        // A copy, because clip events switch animators on and off.
        ThisFrame.AddRange(Running);
        foreach (RigAnimator animator in Prefetch.Ahead<RigAnimator>(CollectionsMarshal.AsSpan(ThisFrame), bytes: 512))
        {
            try
            {
                if (animator.IsRunning)
                    animator.Advance(animator.UsesRealTime ? Clock.RealDeltaTime : Clock.DeltaTime);
            }
            catch (Exception failure)
            {
                Log.Exception(failure);
            }
        }

        ThisFrame.Clear();
    }

    private BoundRig FindBones()
    {
        BoundRig rig = _rig = new BoundRig(Transform, _restPoses);
        _mixer = null;
        _ik?.ForgetLimbs();
        Array.Clear(_bonesById);
        foreach ((HumanBone id, string name) in _humanBones?.Names ?? new Dictionary<HumanBone, string>())
        {
            int index = rig.IndexOf(name);
            if (index < 0)
                continue;

            // Always written, so that what IK or a ragdoll did to a bone never carries over into the next frame.
            rig.Driven[index] |= BoundRig.Channels.Position | BoundRig.Channels.Rotation;
            _bonesById[(int)id] = rig.Bones[index];
        }

        return rig;
    }

    private void AdvanceLayers(float seconds, ClipPlayer? player)
    {
        foreach (RunningLayer layer in Layers)
            layer.Advance(seconds);

        for (int i = 0; i < player?.Layers.Count; i++)
            player.Layers[i].Advance(this, seconds);
    }

    private void Mix(ClipPlayer? player)
    {
        Mixer.Begin();
        foreach (RunningLayer layer in Layers)
            MixLayer(layer.Stack, layer.Weight, layer.Layer.Mask);

        for (int i = 0; i < player?.Layers.Count; i++)
            MixLayer(player.Layers[i].Stack, player.Layers[i].Weight, player.Layers[i].Mask);

        Mixer.Apply();
    }

    private void MixLayer(PlaybackStack stack, float weight, BoneMask? mask)
    {
        if (weight <= 0f)
            return;

        stack.AddTo(Mixer);
        Mixer.EndLayer(MathF.Min(weight, 1f), mask);
    }

    private void RaiseEvents(ClipPlayer? player)
    {
        // The controller runs on unseen under a whole-body clip, but its footsteps must not be heard.
        bool isCovered = player is { Layers: [{ IsPlaying: true, Mask: null }, ..] };
        foreach (RunningLayer layer in Layers)
            layer.Stack.CollectEvents(isCovered ? 0f : layer.Weight, _pendingEvents);

        for (int i = 0; i < player?.Layers.Count; i++)
            player.Layers[i].Stack.CollectEvents(player.Layers[i].Weight, _pendingEvents);

        while (_pendingEvents.Count > 0)
        {
            ClipEvent moment = _pendingEvents[0];
            _pendingEvents.RemoveAt(0);
            EventRaised?.Invoke(moment);
            player?.Raise(moment);
        }

        for (int i = 0; i < player?.Layers.Count; i++)
            player.Layers[i].RaiseCallbacks();
    }
}
