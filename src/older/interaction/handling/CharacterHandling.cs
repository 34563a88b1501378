/*
 * Grab empties this hand and any other hand that holds the thing, fills the inventory slots,
 * dresses the animator and hangs the thing from the hand. Every way of losing it, whether dropped,
 * thrown, taken away or destroyed, ends in LetGo, which undoes those steps. A throw is a release
 * followed by a push: Throw hands Release to the animator, and the thing stays held until that is
 * called.
 */
namespace Game.Character;

using Game.InteractiveSystem;
using Game.WeaponSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Puppets;

/// <summary>Picks things up, carries them in the right hand, puts them down, and throws them where the character looks.</summary>
public sealed class CharacterHandling : CharacterCapability, ICharacterHandling
{
    [Authored] internal InteractableObjectCollector _interactiveObjectCollector = null!;
    [Authored] internal MotorControls _controlls = null!;
    [Authored] internal CharacterInventory _characterInventory = null!;
    [Authored] internal Transform _visualRoot = null!;
    [Authored] internal Transform _physicalRoot = null!;
    [Authored] internal ForceParameters _throwForce = null!;
    [Authored] internal ForceParameters _throwTorqueForce = null!;
    [Authored] internal CollidersContainer _collidersForIgnore = null!;

    private Action? _afterThrow;
    /// <summary>
    /// True while LetGo runs, so that a handler or the thing itself calling Ungrab in the middle of
    /// it does not start a second release.
    /// </summary>
    private bool _isLettingGo;

    public event Action<GrabData>? Grabbed;

    /// <summary>Raised while <see cref="CurentGrabbable"/> still names the thing.</summary>
    public event Action<GrabData>? Ungrabbed;

    public override string Name => "CHARACTER HANDLING";

    public InteractableObjectCollector InteractiveObjectCollector => _interactiveObjectCollector;

    /// <summary>For callers to honour.</summary>
    public bool GrabbingBlocked { get; set; }

    public IGrabbable? CurentGrabbable { get; private set; }

    public bool HasGrabbable => CurentGrabbable is not null;

    public override void StopInteract() => Ungrab();

    public void Grab() => Grab(_interactiveObjectCollector.NearestObject?.GetInteractive<IGrabbable>());

    public void Grab(IGrabbable? grabbable)
    {
        if (grabbable is null)
            return;

        // Also covers a thing that is already in this hand: it is let go completely, and then
        // taken anew.
        Ungrab();
        // A thing has one holder at a time, so the other one lets go before the thing gets its new
        // parent.
        grabbable.CurentGrabber.IfAlive()?.Ungrab();
        CurentGrabbable = grabbable;
        IInteractable? entity = (grabbable as IInteractive<IInteractable>)?.Interactable;
        // Has to come before EquipView, which reads the gun from the slot filled here.
        FillSlots(grabbable, entity);
        if (entity is InteractableObject root)
            CollidersContainer.IgnoreBetween([_collidersForIgnore], root.CollidersContainers);

        grabbable.GrabbableRigidbody.Interpolates = false;
        EquipView(grabbable);
        HandPlacement.PutIn(grabbable, _physicalRoot, _visualRoot);
        grabbable.Grab(this);
        // LetGo takes this handler off before it tells the thing, so only a release that began
        // elsewhere arrives here.
        grabbable.Ungrabbed += OnTakenAway;
        Grabbed?.Invoke(new GrabData(grabbable, this));
    }

    /// <summary>The thing goes on passing through the character, so that it is not flung out of the hand that it overlaps.</summary>
    public void Ungrab() => LetGo(tellsGrabbable: true);

    /// <summary>The thing stays in the hand until the clip lets go of it.</summary>
    public void Throw(Action? callback = null)
    {
        if (!HasGrabbable)
            return;

        // A second Throw before the release replaces the callback of the first.
        _afterThrow = callback;
        _characterAnimator.Throw(Release);
    }

    public void StateChangedReact(RagdollState state)
    {
        // The default state leaves the hand alone; any other one empties it.
        if (state != default)
            Ungrab();
    }

    protected override void EachFrame()
    {
        // Catches a body that was destroyed without the thing raising Ungrabbed. The thing is not
        // told, as its body is gone.
        if (CurentGrabbable is { } held && !held.GrabbableRigidbody.IsAlive())
            LetGo(tellsGrabbable: false);
    }

    /// <summary>A thing that is destroyed in the hand lets go by itself.</summary>
    private void OnTakenAway(GrabData data) => LetGo(tellsGrabbable: false);

    private void LetGo(bool tellsGrabbable)
    {
        if (CurentGrabbable is not { } held || _isLettingGo)
            return;

        _isLettingGo = true;
        _characterAnimator.BreakOffThrow();
        held.Ungrabbed -= OnTakenAway;
        HandPlacement.TakeOut(held);
        held.GrabbableRigidbody.IfAlive()?.Interpolates = true;
        if (tellsGrabbable)
            held.Ungrab();

        ResetView();
        // Reads the slot, so it has to run before the slots are emptied.
        if (held.GrabbableRigidbody.IsAlive())
            _characterInventory.ShootableInHand?.Restore();

        FillSlots(null, null);
        Ungrabbed?.Invoke(new GrabData(held, this));
        (CurentGrabbable, _isLettingGo) = (null, false);
    }

    /// <summary>
    /// Nulls empty the slots. A thing without an entity fills only the first one.
    /// </summary>
    private void FillSlots(IGrabbable? grabbable, IInteractable? entity)
    {
        _characterInventory.GrabbableInHand = grabbable;

        // A vehicle's gun is no hand weapon.
        _characterInventory.ShootableInHand = entity?.HasInteractive<IVehicle>() == true ? null : entity?.GetInteractive<IShootable>();
        _characterInventory.HittableInHand = entity?.GetInteractive<IHittable>();
    }

    private void EquipView(IGrabbable grabbable)
    {
        GrabbableParameters hold = grabbable.GrabbableParameters;
        _characterAnimator.OverrideAnimatorController(hold.OverrideAnimator);
        // The two layers exclude each other: a one-handed hold gives the right hand 1 and both
        // hands 0, and any other hold the reverse.
        _characterAnimator.SetRightHandLayerWeigth(hold.OnlyRightHand ? 1f : 0f);
        _characterAnimator.SetHandsLayerWeight(hold.OnlyRightHand ? 0f : 1f);
        _characterAnimator.SetUpperBodyLayerWeight(_characterAnimator.IsStrafing ? 1f : 0f);
        // The rest is for guns only; other things keep just the controller and the layer weights.
        if (_characterInventory.ShootableInHand?.FirearmParameters is not { } gun)
            return;

        _characterAnimator.CoreAnimationComponent.Equip(gun.AnimData, grabbable.RightHandHandle, gun.Scopes.FirstOrDefault());
        _characterAnimator.RecoilAnimation.Load(gun.RecoilData, gun.Firerate);
        _characterAnimator.RecoilAnimation.IsEnabled = true;
    }

    private void ResetView()
    {
        _characterAnimator.ResetAnimatorController();
        _characterAnimator.CoreAnimationComponent.Unequip();
        _characterAnimator.SetRightHandLayerWeigth(0f);
    }

    private void Release()
    {
        // Thing and callback are copied first, because Ungrab clears CurentGrabbable and the
        // callback may begin another throw.
        IGrabbable? thrown = CurentGrabbable;
        Action? afterThrow = _afterThrow;
        _afterThrow = null;
        // Has to come before the push: it makes the body non-kinematic again, and a kinematic body
        // does not answer to forces.
        Ungrab();
        afterThrow?.Invoke();
        if (thrown?.GrabbableRigidbody.IfAlive() is not { } body)
            return;

        // Aims from the thing itself and not from the eye, so that its path leads to the point
        // looked at.
        Vector3 direction = (_controlls.LookPoint - thrown.PhysicalRoot.Position).Normalized;
        body.AddForce(direction * _throwForce.Force, _throwForce.ForceMode);
        // Clears the spin left over from the hand, so that the torque alone sets how the thing
        // turns.
        body.AngularVelocity = Vector3.Zero;
        body.AddTorque(body.Transform.Right * _throwTorqueForce.Force, _throwTorqueForce.ForceMode);
    }
}
