using Game.InteractiveSystem;

/// <summary>A developer's switch that puts one entity in the hand of another.</summary>
public sealed class TestGrab : Component
{
    public InteractableObject Grabber { get; set; } = null!;

    public InteractableObject Grabbable { get; set; } = null!;

    public void Grab() => Grabber.GetInteractive<IGrabber>()?.Grab(Grabbable.GetInteractive<IGrabbable>());

    public void Ungrab() => Grabber.GetInteractive<IGrabber>()?.Ungrab();
}
