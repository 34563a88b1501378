namespace Game.InteractiveSystem;

/// <summary>What was taken or let go, and by whom.</summary>
public readonly record struct GrabData(IGrabbable Grabbable, IGrabber? Grabber);
