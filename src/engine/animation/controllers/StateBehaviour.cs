namespace Tarnwick.Engine.Animation;

/// <summary>Code that runs while an animator is in a state.</summary>
public abstract class StateBehaviour
{
    public virtual void WhenEntered(RigAnimator animator, StateView state)
    {
    }

    public virtual void EachFrame(RigAnimator animator, StateView state)
    {
    }

    public virtual void WhenLeft(RigAnimator animator, StateView state)
    {
    }
}
