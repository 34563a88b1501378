/*
 * Takes an item into the hands and lets it go again, keeping its pose and scale, the inventory and
 * the listeners in step. Grabbing and dropping both pass through Release, which empties the hands
 * of a person or an item before anything new is taken. GrabItem then mounts a weapon, scales the
 * item and raises ObjectGrabbed, which the inventory uses to file it in a slot. Release and
 * GrabItem both end in NotifyHandsChanged, so a swap raises the change events twice: first with
 * null, then with the new item.
 */
namespace Core.Systems.InteractableSystem;

using CodeBase.Gameplay.Entities.Beings;

public enum HandledObject { None, Prop, RangeWeapon, MeleeWeapon, Character }

// Taking things into the hands and letting them go. The hands hold one item or one person, never both.
public partial class Humanoid
{
    private const int FistsLayer = 4;

    [Authored] internal Transform _meleeWeaponRoot = null!;

    /// <summary>
    /// May still point to an item that has been destroyed. CurrentGrabbedObject hides that from
    /// readers, but Release tests the field itself, so the cleanup and ObjectUngrabbed still
    /// happen.
    /// </summary>
    private IGrabbable? _currentGrabbedObject;
    /// <summary>
    /// The scale last given to an IScalable item, handed over as the previous one at the next
    /// change.
    /// </summary>
    private float _grabbedObjectScale = 1f;

    public event Action<IGrabbable>? ObjectGrabbed;

    public event Action<IGrabbable>? ObjectUngrabbed;

    /// <summary>Raised before the item is let go, and with none for empty hands.</summary>
    public event Action<IGrabbable?>? ObjectThrowed;

    public event Action<IGrabbable?>? CurrentGrabbableObjectChanged;

    public event Action? GrabbedStateChanged;

    public IGrabbable? CurrentGrabbedObject => _currentGrabbedObject.IfAlive();

    public bool HasGrabbedObject => CurrentGrabbedObject is not null || _grabbedHumanoid.IsAlive();

    public HandledObject CurrentHandledObjectType => _grabbedHumanoid.IsAlive() ? HandledObject.Character : CurrentGrabbedObject switch
    {
        RangeWeapon => HandledObject.RangeWeapon,
        MeleeWeapon => HandledObject.MeleeWeapon,
        _ => HandledObject.None,
    };

    public void GrabItem(IGrabbable grabbable)
    {
        // An item can be in one pair of hands only.
        if (grabbable.IsGrabbed && ((Component)grabbable).GetInParents<Humanoid>() is { } holder && holder != this)
            holder.Ungrab(changeModes: true);

        // The old item stays filed, so that FileItem can hide it when the new one goes to another
        // slot. The movement, combat and aiming modes carry over to the new item.
        Release(changeModes: false, keepsSlot: true);
        _currentGrabbedObject = grabbable;
        if (!TryGrabAsRangeWeapon(grabbable))
            TryGrabAsMeleeWeapon(grabbable);

        GrabbedObjectTryUpdateLocalScale();
        ObjectGrabbed?.Invoke(grabbable);
        NotifyHandsChanged(grabbable);
    }

    public void Switch(IGrabbable grabbable) => GrabItem(grabbable);

    public void GrabNearestItem()
    {
        // Only the first entry counts. If it cannot be grabbed, or the list is empty, the hands
        // keep what they hold.
        if (InteractSensor.InteractableObjects is not [IGrabbable nearest, ..])
            return;

        // The release inside GrabItem leaves the modes alone, so they are reset here first.
        Release(changeModes: true, keepsSlot: true);
        GrabItem(nearest);
    }

    /// <summary>Lets go of whatever is held, which then no longer has a slot.</summary>
    /// <param name="changeModes">Also stops strafing and aiming.</param>
    public void Ungrab(bool changeModes) => Release(changeModes, keepsSlot: false);

    /// <summary>An item is only dropped. A person is hurled, at the right moment of the clip.</summary>
    public void Throw()
    {
        if (_grabbedHumanoid.IsAlive())
        {
            BeginHurling();
            return;
        }

        // Listeners can still read CurrentGrabbedObject at this point, because Ungrab clears it
        // only afterwards.
        ObjectThrowed?.Invoke(CurrentGrabbedObject);
        Ungrab(changeModes: true);
    }

    public bool TryGrabAsMeleeWeapon(IGrabbable grabbable)
    {
        if (grabbable is not MeleeWeapon weapon)
            return false;

        Mount(weapon.Transform, _meleeWeaponRoot);
        weapon.Grab(new MeleeWeaponGrabData(AnimationPlayer));
        return true;
    }

    public void GrabbedObjectTryUpdateLocalScale() =>
        ScaleItem(CurrentGrabbedObject, GrabbedObjectVisualLocalScale, SizeDescription.GrabbedObjectScale);

    public void LastGrabbedObjectTryResetLocalScale(IGrabbable? lastGrabbedObject) => ScaleItem(lastGrabbedObject, 1f, 1f);

    private static void Mount(Transform item, Transform mount)
    {
        // The parent comes first, since the local pose is relative to it.
        item.SetParent(mount);
        item.SetLocalPose(Vector3.Zero, Quaternion.Identity);
    }

    private void OnEnableHandling()
    {
        OnEnableCarrying();
        OnEnableWeapons();
    }

    private void OnDisableHandling()
    {
        OnDisableCarrying();
        OnDisableWeapons();
    }

    private void Release(bool changeModes, bool keepsSlot)
    {
        UngrabCharacter();
        if (_currentGrabbedObject is { } item)
            ReleaseItem(item, keepsSlot);

        if (changeModes)
        {
            SetMovementMode(MovementMode.Directional);
            SetCombatMode(CombatMode.Relax, immediate: false);
            SetAimingMode(AimingMode.Relax, immediate: false);
        }

        NotifyHandsChanged(null);
    }

    private void ReleaseItem(IGrabbable item, bool keepsSlot)
    {
        HumanoidIK.ResetRightHandIK();
        HumanoidIK.ResetLeftHandIK();
        UnmountRangeWeapon();
        (item.IfAlive() as MeleeWeapon)?.Transform.LocalRotation = WeaponRoll;
        item.IfAlive()?.Ungrab();
        LastGrabbedObjectTryResetLocalScale(item.IfAlive());
        // Cleared before ForgetItem and ObjectUngrabbed, so whoever reacts to them already sees no
        // item in the hands.
        _currentGrabbedObject = null;
        if (!keepsSlot)
            ForgetItem(item);

        ObjectUngrabbed?.Invoke(item);
    }

    private void ScaleItem(IGrabbable? item, float localScale, float scale)
    {
        // A Being is left at its own size, and so is null, because it is not a Component.
        if (item is Being || item is not Component component)
            return;

        component.Transform.LocalScale = new Vector3(localScale);
        if (item is not IScalable scalable)
            return;

        (float previous, _grabbedObjectScale) = (_grabbedObjectScale, scale);
        // The tuple above reads the old scale before it stores the new one. With a
        // GrabbedObjectScale of 2, the grab passes 2 with 1 as the previous scale, and the release
        // passes 1 with 2.
        scalable.ApplyScale(ScalableApplyScaleArgs.Make(scale, previous));
    }

    /// <summary>Around the handle of a weapon, or around the controls of a vehicle.</summary>
    private void CloseHands() => AnimationPlayer.Layer(FistsLayer).Weight = _isSeated || CurrentGrabbedObject is MeleeWeapon ? 1f : 0f;

    private void NotifyHandsChanged(IGrabbable? item)
    {
        CloseHands();
        CurrentGrabbableObjectChanged?.Invoke(item);
        GrabbedStateChanged?.Invoke();
    }
}
