/*
 * Passes state changes to the rig animator and relays that animator's clip events to its own
 * listeners while enabled. Animator must be set before enabling, because the relay is attached to
 * it then.
 */
using Tarnwick.Engine.Animation;

/// <summary>The animation front of a character that only plays states.</summary>
public sealed class SimpleCharacterAnimator : Component, ICharacterAnimator
{
    public event Action<ClipEvent>? AnimatorEvent;

    public RigAnimator Animator { get; set; } = null!;

    public void PlayState(string stateName, float crossTime, int layer) => Animator.FadeOverShare(stateName, crossTime, layer);

    public void TriggerEvent(ClipEvent animationEvent) => AnimatorEvent?.Invoke(animationEvent);

    protected override void WhenEnabled() => Animator.EventRaised += TriggerEvent;

    protected override void WhenDisabled() => Animator.EventRaised -= TriggerEvent;
}
