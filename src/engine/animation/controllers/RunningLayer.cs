/*
 * Runs one layer for one animator: it tracks the current state, plays its motion on the stack and
 * tells the state's behaviours what happens. Enter switches the state at once, while the stack
 * handles the fade. WhenEntered waits for the next Advance, so a state that is replaced before
 * then gets neither WhenEntered nor WhenLeft.
 */
namespace Tarnwick.Engine.Animation;

/// <summary>One animator's place in one layer of its controller.</summary>
internal sealed class RunningLayer
{
    private readonly RigAnimator _animator;
    private readonly Dictionary<MotionState, StateBehaviour[]> _behaviours = [];
    private MotionState _state;
    private Playback _playback;
    private bool _isAnnounced;

    public RunningLayer(RigAnimator animator, MotionLayer layer)
    {
        _animator = animator;
        Layer = layer;
        Weight = layer.Weight;
        // Made here, once per animator, because the layer and its states are shared between
        // animators.
        foreach (MotionState state in layer.States.Where(state => state.Behaviours.Length > 0))
            _behaviours[state] = Array.ConvertAll(state.Behaviours, make => make());

        _state = layer.States[0];
        _playback = Stack.Start(_state.Motion, fadeSeconds: 0f, progress: 0f);
    }

    public MotionLayer Layer { get; }

    public PlaybackStack Stack { get; } = new();

    public float Weight { get; set; }

    public StateView View => new(_state.Name, _state.Tag, _playback.Progress, _playback.Weight < 1f);

    public IEnumerable<StateBehaviour> Behaviours => _behaviours.Values.SelectMany(behaviours => behaviours);

    private StateBehaviour[] CurrentBehaviours => _behaviours.GetValueOrDefault(_state, []);

    public void Enter(MotionState state, float fadeSeconds, float progress)
    {
        (StateBehaviour[] leaving, StateView view) = (_isAnnounced ? CurrentBehaviours : [], View);
        _state = state;
        _playback = Stack.Start(state.Motion, fadeSeconds, progress);
        _isAnnounced = false;
        // Called once the new state is in place, so a behaviour that switches states here acts on
        // the new one. The view was taken beforehand and still describes the state being left.
        foreach (StateBehaviour behaviour in leaving)
            behaviour.WhenLeft(_animator, view);
    }

    public void Advance(float seconds)
    {
        // At most one exit is taken per call. Shared exits go first, and when one opens, the
        // state's own are not tried and keep their triggers.
        if ((OpenExit(Layer.SharedExits) ?? OpenExit(_state.Exits)) is { } exit)
            Enter(Layer.Find(exit.Target)!, exit.FadeSeconds, progress: 0f);

        if (!_isAnnounced)
        {
            // Set before the calls, so that if a behaviour enters another state, the flag Enter
            // clears stays cleared and that state is announced next time.
            _isAnnounced = true;
            foreach (StateBehaviour behaviour in CurrentBehaviours)
                behaviour.WhenEntered(_animator, View);
        }

        // Worked out anew each time, as the parameter may change and Enter may have replaced the
        // playback. A parameter with neither value nor default reads 0, which makes the speed 0.
        _playback.Speed = _state.Speed * (_state.SpeedParameter.IsNone ? 1f : _animator.Number(_state.SpeedParameter));
        Stack.Advance(_animator, seconds);
        foreach (StateBehaviour behaviour in CurrentBehaviours)
            behaviour.EachFrame(_animator, View);
    }

    private StateExit? OpenExit(StateExit[] exits)
    {
        foreach (StateExit exit in exits)
        {
            if (exit.TryTake(_animator, _playback.Progress, _state.Name))
                return exit;
        }

        return null;
    }
}
