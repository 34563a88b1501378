/*
 * Holds at most one joint between its own body and another. A contact of an allowed collider makes
 * the joint through TryStick, and being grabbed destroys it through LetGo, with a sound for each.
 * The subscriptions last from Init to Dispose.
 */
using Game.InteractiveSystem;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;

/// <summary>Sticks by its cup to the first body that cannot itself be picked up, and lets go when it is grabbed.</summary>
public sealed class Plunger : Capability
{
    [Authored] internal CollisionObserver _collisionObserver = null!;
    [Authored] internal ConfigurableJointParameters _connectParameters = null!;
    [Authored] internal Body _selfRigidbody = null!;
    [Authored] internal CollidersContainer _allowedColliders = null!;
    [Authored] internal SoundSource _source = null!;
    [Authored] internal SoundClip? _connectClip;
    [Authored] internal SoundClip? _disconnectClip;
    [Authored] internal IGrabbable _grabbable = null!;

    private AxisJoint? _connection;

    public override string Name => "PLUNGER";

    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        _collisionObserver.CollisionEnter += TryStick;
        _grabbable.Grabbed += LetGo;
    }

    public override void Dispose()
    {
        _collisionObserver.CollisionEnter -= TryStick;
        _grabbable.Grabbed -= LetGo;
    }

    public override void StopInteract() => _source.PlayOnce(_disconnectClip);

    private void TryStick(Contact contact)
    {
        // The plunger's own collider is tested, not the struck one, so touching with another part
        // does not stick. Scenery without a body is refused as well.
        if (!_allowedColliders.ContainsCollider(contact.OwnCollider) || contact.Body is not { } body)
            return;

        InteractableObject? entity = body.Get<InteractableObject>();
        // A body with no entity yields null here, not true, and can therefore be stuck to.
        if (entity?.HasInteractive<IGrabbable>() == true)
            return;

        // This comes before the connection check, so it happens even when the plunger is already
        // stuck to something.
        entity?.GetInteractive<Skibidi>()?.EndHealth();
        if (_connection.IsAlive())
            return;

        _connection = _selfRigidbody.SceneObject.Add(new AxisJoint { ConnectedBody = body });
        _connectParameters.ApplyParametersToJoint(_connection);
        _source.PlayOnce(_connectClip);
    }

    private void LetGo(GrabData grab)
    {
        if (!_connection.IsAlive())
            return;

        _connection.DestroyComponent();
        // Clearing the reference leaves the plunger free to stick at its next contact.
        _connection = null;
        _source.PlayOnce(_disconnectClip);
    }
}
