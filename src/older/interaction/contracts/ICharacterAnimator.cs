using Tarnwick.Engine.Animation;

/// <summary>The front of a character's animation.</summary>
public interface ICharacterAnimator : IAnimatorEventsProvider
{
    RigAnimator Animator { get; }

    /// <summary>Fades to a state. The fade's length is a fraction of that state's own.</summary>
    void PlayState(string stateName, float crossTime, int layer);
}
