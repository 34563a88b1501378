using Tarnwick.Engine.Animation;

/// <summary>Plays one clip over a character's normal animation, and hands the character back when the clip ends.</summary>
public class CharacterAction
{
    [Authored] internal ClipCue _clipTransition = new();

    private ClipRun? _playing;
    private ClipLayer? _layer;
    private Action? _cachedCallback;

    public ClipCue ClipTransition => _clipTransition;

    public ClipPlayer? Player { get; set; }

    public bool IsPlaying => _playing is { IsPlaying: true };

    /// <summary>For templates.</summary>
    public static CharacterAction Of(MotionClip clip, float speed = 1f, float fadeSeconds = ClipCue.DefaultFadeSeconds) =>
        new() { _clipTransition = new ClipCue { Clip = clip, Speed = speed, FadeSeconds = fadeSeconds } };

    public void Construct(ClipPlayer player) => Player = player;

    /// <summary>Until this is called, the action does not end by itself.</summary>
    public void Init() => _clipTransition.Ended += EndAction;

    public void Dispose() => _clipTransition.Ended -= EndAction;

    /// <summary>The callback runs on <see cref="Stop"/>, not when the clip plays through.</summary>
    public void Play(Action? callback = null)
    {
        _cachedCallback = callback;
        _playing = Player?.Play(_clipTransition);
    }

    public void PlayOnLayer(ClipLayer layer, Action? callback = null)
    {
        _cachedCallback = callback;
        _layer = layer;
        _playing = layer.Play(_clipTransition);
    }

    public void Stop()
    {
        Action? callback = _cachedCallback;
        _cachedCallback = null;
        callback?.Invoke();
        EndAction();
    }

    public void EndAction()
    {
        if (Player is null)
            Log.Warning("A character action has no clip player to return control to.");
        else
            Player.ReturnToController();

        // By now its layer may play something else.
        if (IsPlaying)
            _layer?.Stop();

        _playing = null;
    }
}
