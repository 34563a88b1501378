/*
 * Turns a contact with a pierceable into an attachment. TryPierce listens to the collision
 * observer, lets PierceTo attach the body, and then raises Pierce, on which the reactors act.
 * StopInteract leads to UnpierceFrom, which frees the body, switches its colliders on again and
 * raises Unpierce. Init and Dispose must come in pairs, as they add and remove the subscriptions.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Physics;

/// <summary>Makes an entity stick in any pierceable that it touches, however gently, and ride along as its child.</summary>
public sealed class SimplePiercer : Capability, IPiercer
{
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal CollisionObserver _collisionObserver = null!;
    [Authored] internal CollidersContainer _collidersContainer = null!;

    public event Action<PierceData>? Pierce;

    public event Action<IPiercer, IPirceable>? Unpierce;

    public override string Name => "Simple Piercer";

    public List<IReactor<IPiercer>> Reactors { get; set; } = [];

    /// <summary>What it is stuck in, or was last.</summary>
    public IPirceable? PiercedObject { get; private set; }

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _collisionObserver.CollisionEnter += TryPierce;
        // A PierceReactor subscribes to Pierce in its Init, so it hears nothing before this.
        Reactors.ForEach(reactor => reactor.Init(this));
    }

    public override void Dispose()
    {
        _collisionObserver.CollisionEnter -= TryPierce;
        Reactors.ForEach(static reactor => reactor.Dispose());
    }

    public override void StopInteract()
    {
        if (PiercedObject is not null)
            UnpierceFrom(PiercedObject);
    }

    /// <summary>
    /// Attaches without raising Pierce, so a direct call sets off no reactor.
    /// </summary>
    public void PierceTo(IPirceable pirceable)
    {
        _selfRigidbody.Transform.SetParent(pirceable.PierceParent);
        _selfRigidbody.SetHeld(true);
        _collidersContainer.DeactivateAllColliders();
        PiercedObject = pirceable;
        pirceable.AddPiercer(this);
    }

    /// <summary>
    /// The argument only goes to the listeners; what is undone is on this object's own side.
    /// </summary>
    public void UnpierceFrom(IPirceable pirceable)
    {
        _selfRigidbody.Transform.SetParent(null);
        _selfRigidbody.SetHeld(false);
        _collidersContainer.ActivateAllColliders();
        Unpierce?.Invoke(this, pirceable);
    }

    private void TryPierce(Contact contact)
    {
        // The contacts of one step arrive together; only the first may stick.
        if (!_selfRigidbody.DetectsCollisions || contact.Collider.Get<IPirceable>() is not { } pirceable)
            return;

        PierceTo(pirceable);
        // Comes after PierceTo, so that listeners find the body already attached and PiercedObject
        // set.
        Pierce?.Invoke(new PierceData(contact.Point, -contact.Normal, contact.Collider, this, pirceable));
    }
}
