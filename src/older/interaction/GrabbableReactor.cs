/*
 * Ties a reaction to its source's two events from Init until Dispose.
 */
namespace Game.InteractiveSystem;

/// <summary>One reaction to an object being picked up and let go.</summary>
public abstract class GrabbableReactor : IReactor<IGrabbable>
{
    private IGrabbable? _grabbable;

    public abstract string Name { get; }

    public virtual void Init(IGrabbable reactSource)
    {
        // Remembered so that Dispose unsubscribes from the same source; Dispose before Init does
        // nothing. A second Init needs a Dispose in between, or the first subscription stays.
        _grabbable = reactSource;
        _grabbable.Grabbed += ReactOnGrab;
        _grabbable.Ungrabbed += ReactOnUngrab;
    }

    public virtual void Dispose()
    {
        _grabbable?.Grabbed -= ReactOnGrab;
        _grabbable?.Ungrabbed -= ReactOnUngrab;
    }

    public abstract void ReactOnGrab(GrabData grabData);

    public abstract void ReactOnUngrab(GrabData grabData);
}
