using Tarnwick.Engine.Animation;

/// <summary>Passes on the events of the clips that a body plays.</summary>
public interface IAnimatorEventsProvider
{
    event Action<ClipEvent>? AnimatorEvent;

    void TriggerEvent(ClipEvent animationEvent);
}
