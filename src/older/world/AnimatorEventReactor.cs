using Tarnwick.Engine.Animation;

/// <summary>Raises its event once in each visit to an animator state: at a point of its progress, or on leaving before that.</summary>
public sealed class AnimatorEventReactor : StateBehaviour
{
    internal string _reactorTag = "";
    internal float reactNormilizedTime = 0.1f;

    // A controller, and so its behaviours, may be shared by many animators.
    private readonly HashSet<RigAnimator> _reacted = [];

    public event Action<AnimatorEventReactor>? EventHappened;

    public string Tag => _reactorTag;

    public override void WhenEntered(RigAnimator animator, StateView state) =>
        _reacted.RemoveWhere(other => other == animator || !other.IsAlive());

    public override void EachFrame(RigAnimator animator, StateView state)
    {
        if (state.Progress >= reactNormilizedTime && _reacted.Add(animator))
            EventHappened?.Invoke(this);
    }

    public override void WhenLeft(RigAnimator animator, StateView state)
    {
        if (!_reacted.Remove(animator))
            EventHappened?.Invoke(this);
    }
}
