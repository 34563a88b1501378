using Game.InteractiveSystem;

/// <summary>The hand of a character that only carries things. What it holds is not told so.</summary>
public sealed class CharacterObjectGrabber : CapabilityComponent, IGrabber
{
    [Authored] internal Transform _visualRoot = null!;
    [Authored] internal Transform _physicalRoot = null!;

    public event Action<GrabData>? Grabbed;

    public event Action<GrabData>? Ungrabbed;

    public override string Name => "CHARACTER GRABBER";

    public IGrabbable? CurentGrabbable { get; private set; }

    public bool HasGrabbable => CurentGrabbable is not null;

    public bool GrabbingBlocked { get; set; }

    public override void StopInteract() => Ungrab();

    /// <summary>This hand has no reach of its own: it takes only what it is given.</summary>
    public void Grab()
    {
    }

    public void Grab(IGrabbable? grabbable)
    {
        if (grabbable is null)
            return;

        Ungrab();
        CurentGrabbable = grabbable;
        HandPlacement.PutIn(grabbable, _physicalRoot, _visualRoot);
        Grabbed?.Invoke(new GrabData(grabbable, this));
    }

    public void Ungrab()
    {
        if (CurentGrabbable is not { } held)
            return;

        HandPlacement.TakeOut(held);
        CurentGrabbable = null;
        Ungrabbed?.Invoke(new GrabData(held, this));
    }
}
