/*
 * Methods here act on the gun at _index. OnFirePressed shoots at once through FireNext, which also
 * starts _fireTimer; KeepFiring repeats the shot at the gun's rate until OnFireReleased sets the
 * timer to null. KeepFiring adds a frame's time per call, so it must run once a frame. Equipping
 * and dropping change the gun's object, the rig, the recoil and the pose layer together.
 */
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Cameras;
using Tarnwick.Toolkit.Posing;

// Holding, aiming and firing.
public sealed partial class NewCharacter
{
    private const int GunPoseLayer = 2;
    private const float SecondsAMinute = 60f;

    [Authored] internal List<ShooterGun> weapons = [];

    private int _index;
    private int _shotsLeftInBurst;

    /// <summary>None while it is not firing.</summary>
    private float? _fireTimer;

    private bool IsAiming => _actionState is ActionState.Aiming or ActionState.PointAiming;

    /// <summary>
    /// Needs at least one weapon in the list, as the index starts at 0.
    /// </summary>
    public ShooterGun GetGun() => weapons[_index];

    public void EquipWeapon()
    {
        ShooterGun gun = GetGun();
        _shotsLeftInBurst = gun.BurstAmount;
        Rig.Stance.Recoil?.Load(gun.Recoil, gun.ShotsAMinute);
        Rig.Equip(gun);
        Animator.SetLayerWeight(GunPoseLayer, 1f);
        gun.SceneObject.SetActive(true);
    }

    public void DropWeapon()
    {
        // Firing ends first, or the running timer would go on shooting with a hidden gun.
        OnFireReleased();
        GetGun().SceneObject.SetActive(false);
        Rig.Stance.Unequip();
        Animator.SetLayerWeight(GunPoseLayer, 0f);
    }

    public void ChangeWeapon()
    {
        GetGun().SceneObject.SetActive(false);
        // Wraps round: of three guns, index 2 is followed by 0. EquipWeapon reads the index, so it
        // has to come after.
        _index = (_index + 1) % weapons.Count;
        EquipWeapon();
    }

    public void ToggleAim()
    {
        _actionState = IsAiming ? ActionState.None : ActionState.Aiming;
        Rig.Nudge(aimMotion);
    }

    public void ChangeScope()
    {
        GetGun().UseNextSight();
        // A gun that is put away still changes its sight, but the rig is left alone until it is
        // equipped.
        if (GetGun().SceneObject.IsActive)
            Rig.Equip(GetGun());
    }

    public void Fire()
    {
        mainCamera.Get<ShakeSource>()?.Shake(-mainCamera.Forward);
        GetGun().Fired.Invoke();
        Rig.Stance.Recoil?.Play();
    }

    public void Reload() => Animator.Trigger("Reload");

    public void OnReloadPressed() => Reload();

    public void OnFirePressed()
    {
        // An inactive object means the gun has been dropped, and it must not fire.
        if (!GetGun().SceneObject.IsActive)
            return;

        _shotsLeftInBurst = GetGun().BurstAmount;
        FireNext();
    }

    public void OnFireReleased()
    {
        Rig.Stance.Recoil?.Stop();
        _fireTimer = null;
    }

    private void ReadGunKeys()
    {
        if (Mouse.WentDown(MouseButton.Left))
            OnFirePressed();
        if (Mouse.WentUp(MouseButton.Left))
            OnFireReleased();
        if (Keyboard.WentDown(Key.R))
            OnReloadPressed();
        if (Mouse.WentDown(MouseButton.Right))
            ToggleAim();
        if (Keyboard.WentDown(Key.V))
            ChangeScope();
        // B only switches between the two ways of aiming; ToggleAim starts and ends aiming itself.
        if (Keyboard.WentDown(Key.B) && IsAiming)
            _actionState = _actionState == ActionState.Aiming ? ActionState.PointAiming : ActionState.Aiming;
    }

    private void KeepFiring()
    {
        // A null timer makes the comparison false, and adding to it below leaves it null, so
        // nothing fires between presses. At 600 shots a minute the wait is 0.1 seconds.
        if (GetGun().Mode != TriggerMode.Semi && _fireTimer >= SecondsAMinute / GetGun().ShotsAMinute)
            FireNext();

        _fireTimer += Clock.DeltaTime;
    }

    private void FireNext()
    {
        Fire();
        // Set before the burst check, so that the null from OnFireReleased is what remains after
        // the last shot.
        _fireTimer = 0f;
        // Only burst mode counts down: with a burst of 3, the shots leave 2, 1 and 0, and the
        // third ends the firing.
        if (GetGun().Mode == TriggerMode.Burst && --_shotsLeftInBurst <= 0)
            OnFireReleased();
    }
}
