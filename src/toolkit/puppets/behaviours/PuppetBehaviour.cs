namespace Tarnwick.Toolkit.Puppets;

using Tarnwick.Engine.Physics;

/// <summary>Something that works a puppet's muscles. One of a puppet's behaviours is in charge at a time, and the puppet runs it.</summary>
public abstract class PuppetBehaviour : Component
{
    public Puppet Puppet { get; set; } = null!;

    public bool IsInCharge => Puppet.Leader == this;

    /// <summary>Takes the puppet over from whichever behaviour has it.</summary>
    public virtual void Activate() => Puppet.Leader = this;

    protected internal abstract void Step(float step);

    protected internal virtual void BeforeReading()
    {
    }

    protected internal virtual void WhenHit(Muscle muscle, float unpin, Vector3 force)
    {
    }

    protected internal virtual void WhenBumped(Muscle muscle, in Contact contact)
    {
    }
}
