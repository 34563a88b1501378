/*
 * Hears the engine's trigger callbacks and raises an event for a collider when Catch or Release of
 * the base class returns true. IsCollidingNow asks that same base.
 */
using Tarnwick.Engine.Physics;

/// <summary>Turns what enters and leaves its object's trigger into events.</summary>
public sealed class TriggerObserver : FilteringRelay
{
    public event Action<Collider>? TriggerEnter;

    public event Action<Collider>? TriggerExit;

    public bool IsCollidingNow => IsTouched();

    public bool IsReadyToCatchTrigger(Collider other) => IsReadyToCatch(other);

    public bool IsTriggerOnAllowedLayer(Collider other) => IsOnAllowedLayer(other);

    /// <summary>
    /// Goes past the filter: a direct call raises TriggerEnter without passing through Catch.
    /// </summary>
    public void NotifyAboutCollisionEnter(Collider other) => TriggerEnter?.Invoke(other);

    public void NotifyAboutCollisionExit(Collider other) => TriggerExit?.Invoke(other);

    protected override void WhenTriggerEntered(Collider other)
    {
        if (Catch(other))
            NotifyAboutCollisionEnter(other);
    }

    protected override void WhenTriggerLeft(Collider other)
    {
        if (Release(other))
            NotifyAboutCollisionExit(other);
    }
}
