namespace Tarnwick.Engine.Animation;

/// <summary>
/// Plays single clips on top of an animator's controller, which runs on underneath. Layer 0 takes the whole body; the higher ones
/// are usually masked. While the player is disabled its clips stand still and do not show.
/// </summary>
public sealed class ClipPlayer : Component
{
    public const float ReturnSeconds = 0.2f;

    [Authored] private RigAnimator? _animator;
    [Authored] private List<ClipLayer> _layers = [];

    private readonly Dictionary<string, Action?> _listeners = [];

    /// <summary>The animator that is played on: the one given, else the first on this object or below it.</summary>
    public RigAnimator Animator
    {
        get => _animator ??= GetInChildren<RigAnimator>(includeInactive: true)
            ?? throw new InvalidOperationException($"The clip player of \"{SceneObject.Name}\" has no animator.");
        set => _animator = value;
    }

    /// <summary>The speed of all the animator's motion, that of its controller too.</summary>
    public float Speed
    {
        get => Animator.Speed;
        set => Animator.Speed = value;
    }

    internal List<ClipLayer> Layers => _layers;

    /// <summary>A layer by number, made on first use.</summary>
    public ClipLayer Layer(int index)
    {
        while (_layers.Count <= index)
            _layers.Add(new ClipLayer());

        return _layers[index];
    }

    public ClipRun Play(ClipCue cue) => Layer(0).Play(cue);

    /// <summary>Fades out the whole-body clip. The other layers go on.</summary>
    public void ReturnToController(float fadeSeconds = ReturnSeconds) => Layer(0).Stop(fadeSeconds);

    /// <summary>Hands the body back to the controller, in the named state.</summary>
    public void FadeTo(MotionId state, float fadeSeconds, float startProgress = 0f)
    {
        ReturnToController(fadeSeconds);
        Animator.FadeTo(state, fadeSeconds, startProgress: startProgress);
    }

    /// <summary>Ends the clips of all layers at once.</summary>
    public void Stop()
    {
        for (int i = 0; i < _layers.Count; i++)
            _layers[i].Stop(fadeSeconds: 0f);
    }

    /// <summary>Listens for one clip event by name, whichever clip raises it.</summary>
    public void Listen(string eventName, Action listener) => _listeners[eventName] = _listeners.GetValueOrDefault(eventName) + listener;

    public void StopListening(string eventName, Action listener) =>
        _listeners[eventName] = _listeners.GetValueOrDefault(eventName) - listener;

    internal void Raise(ClipEvent moment) => _listeners.GetValueOrDefault(moment.Name)?.Invoke();

    protected override void WhenEnabled() => Animator.Player = this;

    protected override void WhenDisabled() => Animator.Player = null;
}
