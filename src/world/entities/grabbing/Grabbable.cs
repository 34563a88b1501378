/*
 * Tracks which grabber holds an entity and tells listeners when that changes. Grab stores the
 * grabber and raises Grabbed; Ungrab raises Ungrabbed and clears it; neither moves anything.
 * StopInteract lets go and then restores the free shape. Reactors get this object as their source
 * in Init and are disposed with it.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

/// <summary>The capability of being picked up: it knows who holds it, and how to get back into its free shape.</summary>
public sealed class Grabbable : Capability, IGrabbable, IRestoreable
{
    public event Action<GrabData>? Grabbed;

    public event Action<GrabData>? Ungrabbed;

    public override string Name => "GRABBABLE";

    public Body GrabbableRigidbody { get; set; } = null!;

    public Transform RightHandHandle { get; set; } = null!;

    public Transform LeftHandHandle { get; set; } = null!;

    public Transform PhysicalRoot { get; set; } = null!;

    public Transform VisualRoot { get; set; } = null!;

    public GrabbableParameters GrabbableParameters { get; set; } = null!;

    public List<IReactor<IGrabbable>> Reactors { get; set; } = [];

    public IGrabber? CurentGrabber { get; private set; }

    /// <summary>
    /// A grabber that was destroyed while holding no longer counts, even though the reference is
    /// still set.
    /// </summary>
    public bool IsGrabbed => CurentGrabber.IsAlive();

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose() => Reactors.ForEach(reactor => reactor.Dispose());

    public override void StopInteract()
    {
        Ungrab();
        Restore();
    }

    public void Grab(IGrabber grabber)
    {
        CurentGrabber = grabber;
        Grabbed?.Invoke(new GrabData(this, grabber));
    }

    public void Ungrab()
    {
        // Raised before the field is cleared, so that listeners still learn who let go. With
        // nobody holding, it is raised with a null grabber.
        Ungrabbed?.Invoke(new GrabData(this, CurentGrabber));
        CurentGrabber = null;
    }

    public void Restore()
    {
        GrabbableRigidbody.IsKinematic = false;
        ReturnToBody(PhysicalRoot);
        ReturnToBody(VisualRoot);
    }

    private void ReturnToBody(Transform root)
    {
        // The parent is set first, since the pose is local to it.
        root.SetParent(GrabbableRigidbody.Transform);
        root.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }
}
