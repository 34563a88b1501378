/*
 * Puts a grabbed gun on the weapon handle, passes its events on, switches it between aimed and
 * lowered, and runs its reload. TryGrabAsRangeWeapon subscribes to the gun and readies its reload
 * clip; UnmountRangeWeapon undoes both, so the two must stay mirror images. A reload starts in
 * PlayReload, moves the gun from the handle into one hand, and ends either in FinishReloading,
 * which refills it, or in TryStopReloading, which does not. The methods share _rangeWeapon, mostly
 * read through HeldGun, which is null once the gun is destroyed.
 */
namespace Core.Systems.InteractableSystem;

using Game.DamageSystem;
using Tarnwick.Engine.Animation;
using Tarnwick.Toolkit.Cameras;

// Carrying, firing and reloading a gun.
public partial class Humanoid
{
    private const int UpperBodyLayerIndex = 1;

    [Authored] internal WeaponHandle _weaponHandle = null!;
    [Authored] internal BoneMask? _upperBodyMask;

    /// <summary>
    /// Keeps its reference even after the gun is destroyed, so that UnmountRangeWeapon can still
    /// unsubscribe from it.
    /// </summary>
    private RangeWeapon? _rangeWeapon;
    private Routine? _reloadIKRoutine;

    /// <summary>A round is about to leave the held gun.</summary>
    public event Action? Firing;

    public event Action? ShottedWithNoAmmo;

    public event Action? Reloaded;

    public BoneMask? UpperBodyMask => _upperBodyMask;

    /// <summary>
    /// Tells only whether this kind of gun reloads at all; a reload that is already running does
    /// not make it false.
    /// </summary>
    public bool CanReload => HeldGun is { InfiniteAmmo: false };

    private RangeWeapon? HeldGun => _rangeWeapon.IfAlive();

    private ClipLayer UpperBodyLayer => AnimationPlayer.Layer(UpperBodyLayerIndex);

    public void PointGunAt(Vector3 point) => _weaponHandle.PointAt(point);

    public void Shot() => HeldGun?.Shot();

    public void StopShooting() => HeldGun?.StopShooting();

    public void ShotPortal(PortalGun.PortalType portalType)
    {
        if (HeldGun is not PortalGun.PortalGun gun)
            return;

        // The type has to be set before the shot that is to use it.
        gun.ChangePortalType(portalType);
        gun.Shot();
    }

    /// <summary>
    /// Expects the hands to be free of a gun: _rangeWeapon is overwritten without unsubscribing
    /// from an earlier one. Anything but a RangeWeapon is refused with false and changes nothing.
    /// </summary>
    public bool TryGrabAsRangeWeapon(IGrabbable grabbable)
    {
        if (grabbable is not RangeWeapon gun)
            return false;

        _rangeWeapon = gun;
        gun.Firing += ReportFiring;
        gun.Shoted += RangeWeaponOnShoted;
        gun.ShottedWithNoAmmo += ReloadCallback;
        Mount(gun.Transform, _weaponHandle.Handle);
        (_weaponHandle.ShotPosition, _weaponHandle.ShootableRoot) = (gun.ShotPosition, gun.Transform);
        // A skeleton without the named bone falls back to the person's own transform.
        _weaponHandle.AimTargetBone = BoneUtility.GetBone(_animator, gun.AimPose.TargetBone) ?? Transform;
        _weaponHandle.RelaxTargetBone = BoneUtility.GetBone(_animator, gun.RelaxPose.TargetBone) ?? Transform;
        _weaponHandle.Activate();
        _animator.Set(OverlayPoseNumber, 1f);
        // This and the next call read _rangeWeapon, so they must follow its assignment above.
        RefreshRangeWeaponPoseOffsets();
        InitReloadAnimationFromRangeWeapon();
        gun.Grab(null);
        return true;
    }

    /// <summary>Brings the gun to the shoulder, or lowers it.</summary>
    public void SetCombatMode(bool combatMode, bool immediate)
    {
        if (HeldGun is { } gun)
            SetIKPreset(combatMode ? gun.AimPose : gun.RelaxPose, lookAtTarget: combatMode, immediate);
    }

    public void SetIKPreset(HandlingPose handPose, bool lookAtTarget, bool immediate)
    {
        if (lookAtTarget)
            _weaponHandle.SetAimMode(immediate);
        else
            _weaponHandle.SetRelaxMode(immediate);

        PutHandsOnGun(handPose.EnableLeftHandIK, handPose.EnableRightHandIK);
    }

    public void ApplyRangeWeaponPoseOffsets()
    {
        if (HeldGun is not { } gun)
            return;

        bool isFirstPerson = FPVCamera is { IsRunning: true };
        _weaponHandle.AimPositionOffset = gun.AimPose.GetPosition(isFirstPerson);
        _weaponHandle.RelaxPositionOffset = gun.RelaxPose.GetPosition(isFirstPerson);
        _weaponHandle.RelaxRotationOffset = gun.RelaxPose.GetRotation(isFirstPerson);
    }

    public void RefreshRangeWeaponPoseOffsets()
    {
        ApplyRangeWeaponPoseOffsets();
        // Reapplies the pose at once with the new offsets. Every mode but Concentrated counts as
        // lowered.
        SetCombatMode(CombatMode == CombatMode.Concentrated, immediate: true);
    }

    public bool ReloadIsPlaying() => HeldGun is { ReloadAction.IsPlaying: true };

    public void PlayReload()
    {
        if (HeldGun is not { InfiniteAmmo: false } gun || ReloadIsPlaying())
            return;

        // An earlier routine may still be in its two-frame wait, and would otherwise go on beside
        // the new one.
        StopReloadingIKRoutine();
        gun.ReloadAction.PlayOnLayer(UpperBodyLayer);
        _reloadIKRoutine = StartRoutine(TakeGunInOneHand(gun));
        gun.PlayReloadSound();
    }

    /// <summary>Breaks a reload off, leaving the magazine as it was.</summary>
    public void TryStopReloading()
    {
        // Comes before the check, so that a routine still waiting cannot put the gun in a hand
        // later, even if the clip has already ended.
        StopReloadingIKRoutine();
        if (HeldGun is not { InfiniteAmmo: false, ReloadAction.IsPlaying: true } gun)
            return;

        gun.ReloadAction.Stop();
        Mount(gun.Transform, _weaponHandle.Handle);
    }

    public void StopReloadingIKRoutine() => _reloadIKRoutine?.Stop();

    private void OnEnableWeapons()
    {
        (UpperBodyLayer.Mask, UpperBodyLayer.Weight) = (_upperBodyMask, 0f);
        _healthContainer.OnHealthEnded += TryStopReloading;
    }

    private void OnDisableWeapons()
    {
        StopReloadingIKRoutine();
        _healthContainer.OnHealthEnded -= TryStopReloading;
    }

    /// <summary>
    /// Fits the signature of OnHealthEnded, and gives a named method that can be unsubscribed
    /// again.
    /// </summary>
    private void TryStopReloading(HealthContainer healthContainer, float value) => TryStopReloading();

    private void InitReloadAnimationFromRangeWeapon()
    {
        Prepare(_rangeWeapon!.ReloadAction);
        _rangeWeapon.ReloadAction.ClipTransition.Ended += FinishReloading;
    }

    private void UnmountRangeWeapon()
    {
        // Tests the field and not HeldGun, as a destroyed gun needs its handlers removed too.
        if (_rangeWeapon is not { } gun)
            return;

        gun.Firing -= ReportFiring;
        gun.Shoted -= RangeWeaponOnShoted;
        gun.ShottedWithNoAmmo -= ReloadCallback;
        // Removed before TryStopReloading below, so that stopping the clip cannot pass for a
        // finished reload and fill the magazine.
        gun.ReloadAction.ClipTransition.Ended -= FinishReloading;
        _weaponHandle.Deactivate();

        HeldGun?.Transform.Pose = PlaceToDrop(gun);
        _weaponHandle.ShotPosition = _weaponHandle.ShootableRoot = null;
        // Needs _rangeWeapon still set, as it finds the gun through HeldGun.
        TryStopReloading();
        gun.ReloadAction.Dispose();
        _animator.Set(OverlayPoseNumber, 0f);
        _rangeWeapon = null;
    }

    private void PutHandsOnGun(bool left, bool right)
    {
        HumanoidIK.ApplyLeftHandIKTarget(HeldGun?.LeftHandIK);
        HumanoidIK.ApplyRightHandIKTarget(HeldGun?.RightHandIK);
        HumanoidIK.ApplyLeftHandIKWeight(left ? 1f : 0f);
        HumanoidIK.ApplyRightHandIKWeight(right ? 1f : 0f);
    }

    private IEnumerator<Wait> TakeGunInOneHand(RangeWeapon gun)
    {
        SetCombatMode(CombatMode.Relax, immediate: true);
        SetAimingMode(AimingMode.Relax, immediate: true);

        // Two frames for the hands to settle on the lowered gun, which then keeps its place in one of them.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        // In those two frames the gun may have been dropped or swapped, or the reload broken off.
        if (HeldGun != gun || !ReloadIsPlaying())
            yield break;

        // The hands' targets come from the gun, so a hand must let go of them before the gun hangs
        // on it, or each would follow the other.
        PutHandsOnGun(left: false, right: false);
        // A pistol stays in the right hand, any other gun in the left.
        gun.Transform.SetParent(_animator.Bone(gun.Pistol ? HumanBone.RightHand : HumanBone.LeftHand));
    }

    private void FinishReloading()
    {
        if (HeldGun is not { } gun)
            return;

        Mount(gun.Transform, _weaponHandle.Handle);
        // Refills only here, at the clip's end, which is why a broken-off reload adds no rounds.
        gun.Reload();
        SetIKPreset(gun.RelaxPose, lookAtTarget: false, immediate: false);
        Reloaded?.Invoke();
    }

    private void ReportFiring() => Firing?.Invoke();

    private void ReloadCallback() => ShottedWithNoAmmo?.Invoke();

    private void RangeWeaponOnShoted(ShotData shotData)
    {
        if (HeldGun is not { } gun)
            return;

        if (AimCamera.Stage<OrbitAim>() is { } view)
        {
            view.Pitch.Value -= gun.VerticalRecoil;
            // The view kicks to either side at random: with a HorizontalRecoil of 0.5, yaw changes
            // by 0.5 or -0.5.
            view.Yaw.Value += Chance.Range(0, 2) == 1 ? gun.HorizontalRecoil : -gun.HorizontalRecoil;
        }

        _weaponHandle.Recoil(-gun.BackRecoil, gun.VerticalRecoil);
        // A shot breaks off a reload that is still playing.
        TryStopReloading();
    }
}
