namespace Core.Systems.InteractableSystem;

/// <summary>A punch or a kick, as its owner keeps it in a list.</summary>
public abstract class HumanoidMeleeAttack
{
    public string Name { get; set; } = "";

    /// <summary>Also hits someone who is short for its owner, or who lies there.</summary>
    public bool ReachesDown { get; set; }

    /// <summary>From the wind-up until the blow has landed; the recovery after it may be cut short.</summary>
    public abstract bool IsPlaying { get; }

    protected Humanoid Owner { get; private set; } = null!;

    public virtual void Construct(Humanoid humanoid) => Owner = humanoid;

    public abstract void Init();

    public abstract void Dispose();

    public abstract void Play();

    public virtual void Stop()
    {
    }

    /// <summary>Follows a change of the owner's size, given as the ratios of its scale and of its reach.</summary>
    public abstract void Resize(float scaleChange, float strikeScaleChange);
}
