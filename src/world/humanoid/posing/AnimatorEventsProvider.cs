namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Animation;

/// <summary>Passes on the clip events of the animator beside it, and runs the reactions that are bound to them.</summary>
public sealed class AnimatorEventsProvider : Component
{
    [Authored] internal List<CharacterActionReactor> _reactors = [];

    private RigAnimator? _animator;

    public event Action<ClipEvent>? AnimatorEvent;

    public void TriggerEvent(ClipEvent animationEvent) => AnimatorEvent?.Invoke(animationEvent);

    protected override void WhenEnabled()
    {
        _animator = Get<RigAnimator>();
        _animator?.EventRaised += TriggerEvent;
        foreach (CharacterActionReactor reactor in _reactors)
        {
            reactor.Construct(Require<ClipPlayer>());
            reactor.Init();
        }
    }

    protected override void WhenDisabled()
    {
        _animator?.EventRaised -= TriggerEvent;
        _reactors.ForEach(reactor => reactor.Dispose());
    }
}
