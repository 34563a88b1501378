namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>Something that can be picked up. It is the grabber that moves it into the hand.</summary>
public interface IGrabbable
{
    event Action<GrabData>? Grabbed;

    event Action<GrabData>? Ungrabbed;

    Body GrabbableRigidbody { get; }

    Transform RightHandHandle { get; }

    Transform LeftHandHandle { get; }

    /// <summary>The child of the body that carries the colliders.</summary>
    Transform PhysicalRoot { get; }

    /// <summary>The child of the body that carries the model.</summary>
    Transform VisualRoot { get; }

    GrabbableParameters GrabbableParameters { get; }

    IGrabber? CurentGrabber { get; }

    bool IsGrabbed { get; }

    void Grab(IGrabber grabber);

    void Ungrab();
}
