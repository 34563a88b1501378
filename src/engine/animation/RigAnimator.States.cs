namespace Tarnwick.Engine.Animation;

public sealed partial class RigAnimator
{
    /// <summary>In place of a layer's number: the first layer that has the state.</summary>
    public const int AnyLayer = -1;

    [Authored] private MotionController? _controller;

    private readonly Dictionary<MotionId, float> _parameters = new(16);
    private RunningLayer[]? _layers;

    /// <summary>Setting another controller starts it afresh. One that only swaps clips keeps states and parameters.</summary>
    public MotionController? Controller
    {
        get => _controller;
        set
        {
            bool hasSameStates = value is not null && _controller is not null && value.Layers.SequenceEqual(_controller.Layers);
            _controller = value;
            if (!hasSameStates)
                ForgetController();
        }
    }

    private RunningLayer[] Layers => _layers ??= [.. (_controller?.Layers ?? []).Select(layer => new RunningLayer(this, layer))];

    /// <summary>Any name may be set; a controller ignores those it does not use.</summary>
    public void Set(MotionId number, float value) => _parameters[number] = value;

    public void Set(MotionId flag, bool isOn) => _parameters[flag] = isOn ? 1f : 0f;

    /// <summary>Switches a flag on until an exit uses it up.</summary>
    public void Trigger(MotionId trigger) => Set(trigger, true);

    public float Number(MotionId number) =>
        _parameters.TryGetValue(number, out float value) || (_controller is not null && _controller.Defaults.TryGetValue(number, out value))
            ? value
            : 0f;

    public bool Flag(MotionId flag) => Number(flag) != 0f;

    public float LayerWeight(int layer) => LayerAt(layer)?.Weight ?? 0f;

    public void SetLayerWeight(int layer, float weight) => LayerAt(layer)?.Weight = weight;

    /// <summary>The state a layer is in or is fading to. All empty where there is no such layer.</summary>
    public StateView State(int layer = 0) => LayerAt(layer)?.View ?? default;

    public bool HasState(MotionId state, int layer = AnyLayer) => LayerWith(state, layer) is not null;

    /// <summary>Jumps to a state. Without a progress, a state that is already playing goes on from where it is.</summary>
    public void Play(MotionId state, int layer = AnyLayer, float? progress = null)
    {
        if (progress is not null || LayerWith(state, layer)?.View.Name != state)
            FadeTo(state, fadeSeconds: 0f, layer, progress ?? 0f);
    }

    /// <summary>Cross-fades to a state. A name that the controller lacks is warned of and changes nothing.</summary>
    public void FadeTo(MotionId state, float fadeSeconds, int layer = AnyLayer, float startProgress = 0f)
    {
        if (LayerWith(state, layer) is { } running)
            running.Enter(running.Layer.Find(state)!, fadeSeconds, startProgress);
        else if (_controller is not null)
            Log.Warning($"The animator of \"{SceneObject.Name}\" has no state \"{state}\".");
    }

    /// <summary>Cross-fades to a state over a share of its clip's length. A blend counts as a second long.</summary>
    public void FadeOverShare(MotionId state, float share, int layer = AnyLayer)
    {
        float seconds = LayerWith(state, layer)?.Layer.Find(state)!.Motion is MotionClip clip ? _controller!.Resolve(clip).Seconds : 1f;
        FadeTo(state, share * seconds, layer);
    }

    /// <summary>This animator's own state behaviours of one kind.</summary>
    public List<T> Behaviours<T>() => [.. Layers.SelectMany(layer => layer.Behaviours).OfType<T>()];

    private RunningLayer? LayerAt(int index) => index >= 0 && index < Layers.Length ? Layers[index] : null;

    private RunningLayer? LayerWith(MotionId state, int layer)
    {
        for (int i = 0; i < Layers.Length; i++)
        {
            if ((layer == AnyLayer || layer == i) && Layers[i].Layer.Find(state) is not null)
                return Layers[i];
        }

        return null;
    }

    private void ForgetController()
    {
        _layers = null;
        _parameters.Clear();
    }
}
