using Tarnwick.Engine.Animation;

/// <summary>Passes on the events of the clips that its object's animator plays, by name.</summary>
public sealed class AnimatorEventHandler : Component
{
    public event Action<string>? AnimationEvent;

    public void TriggerEvent(string eventName) => AnimationEvent?.Invoke(eventName);

    protected override void WhenEnabled() => Get<RigAnimator>()?.EventRaised += Relay;

    protected override void WhenDisabled() => Get<RigAnimator>()?.EventRaised -= Relay;

    private void Relay(ClipEvent raised) => TriggerEvent(raised.Name);
}
