namespace Game.InteractiveSystem;

/// <summary>Something that picks things up, one at a time.</summary>
public interface IGrabber
{
    event Action<GrabData>? Grabbed;

    event Action<GrabData>? Ungrabbed;

    IGrabbable? CurentGrabbable { get; }

    bool HasGrabbable { get; }

    bool GrabbingBlocked { get; set; }

    /// <summary>Grabs what is in reach.</summary>
    void Grab();

    void Grab(IGrabbable? grabbable);

    void Ungrab();
}
