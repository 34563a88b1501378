/*
 * Holds at most one object, telling first the object and then its own listeners about each change.
 * Grab lets go of the old object before taking the new one, and the IGrabber members that it does
 * not support throw.
 */
namespace Game.InteractiveSystem;

/// <summary>The simplest grabber. It is used through its own members: most of a character's are not offered.</summary>
public sealed class Hand : Component, IGrabber
{
    public event Action<Grabbable, Hand>? Grabbed;

    public event Action<Grabbable, Hand>? Ungrabbed;

    event Action<GrabData>? IGrabber.Grabbed { add => throw NotOffered(); remove => throw NotOffered(); }

    event Action<GrabData>? IGrabber.Ungrabbed { add => throw NotOffered(); remove => throw NotOffered(); }

    public Grabbable? CurentGrabbable { get; private set; }

    IGrabbable? IGrabber.CurentGrabbable => throw NotOffered();

    bool IGrabber.HasGrabbable => throw NotOffered();

    bool IGrabber.GrabbingBlocked { get => throw NotOffered(); set => throw NotOffered(); }

    public void Grab(IGrabbable? grabbable)
    {
        Ungrab();
        // Grabbing null just empties the hand. An IGrabbable that is not a Grabbable fails this
        // cast, after the old object has been let go.
        CurentGrabbable = (Grabbable?)grabbable;
        if (CurentGrabbable is not { } held)
            return;

        held.Grab(this);
        Grabbed?.Invoke(held, this);
    }

    public void Ungrab()
    {
        if (CurentGrabbable is not { } held)
            return;

        held.Restore();
        held.Ungrab();
        // Cleared before the event, so listeners find the hand empty, whereas Restore and Ungrab
        // still run with it occupied.
        CurentGrabbable = null;
        Ungrabbed?.Invoke(held, this);
    }

    void IGrabber.Grab() => throw NotOffered();

    private static NotImplementedException NotOffered() => new("A hand offers only its own events and its own CurentGrabbable.");
}
