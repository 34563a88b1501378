using Tarnwick.Engine.Animation;

/// <summary>Passes on the events in the clips of the animator beside it. It is on no template.</summary>
public sealed class CallbackAnimator : Component
{
    public event Action<ClipEvent>? AnimatorEvent;

    public void TriggerEvent(ClipEvent clipEvent) => AnimatorEvent?.Invoke(clipEvent);

    protected override void WhenEnabled() => Get<RigAnimator>()?.EventRaised += TriggerEvent;

    protected override void WhenDisabled() => Get<RigAnimator>()?.EventRaised -= TriggerEvent;
}
