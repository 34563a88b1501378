/*
 * Turns combat input into actions of the humanoid. ListenToCombat subscribes the handlers and
 * registers the removal of its event handlers. Punches and kicks are only noted by Ask, and
 * StrikeWhenFree, which has to be called repeatedly, carries them out once the body is free. Shots
 * act at once, but may first reload or raise the weapon. Aiming is held in the humanoid's movement
 * mode, so code that changes it calls ApplyCurrentCamera afterwards.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;
using Core.Systems.InteractableSystem.PortalGun;
using Tarnwick.Engine.Input;

// Fists, weapons and whatever else is in the hands.
public sealed partial class HumanoidController
{
    /// <summary>A click so late in one blow is meant for the next.</summary>
    private const float ClickPatience = 0.3f;

    /// <summary>
    /// Holds one blow at most: a later click replaces it, and null means that none is waiting.
    /// </summary>
    private Action? _nextBlow;
    private float _clickedAt;

    private bool IsAiming => Humanoid.MovementMode == MovementMode.Strafing;

    /// <summary>Drops the aiming view, but leaves the humanoid ready to fire.</summary>
    public void Reload()
    {
        if (!Humanoid.CanReload || Humanoid.ReloadIsPlaying())
            return;

        // Must precede ApplyCurrentCamera, which picks the aiming camera for as long as the
        // movement mode is Strafing.
        Humanoid.SetMovementMode(MovementMode.Directional);
        ApplyCurrentCamera();
        Humanoid.PlayReload();
    }

    private void ListenToCombat(InputData.HumanoidActions actions)
    {
        OnPerformed(actions.Throw, Throw);
        OnPerformed(actions.CombatMode, ToggleAiming);
        OnPerformed(actions.Punch, () => Ask(Strike));
        OnPerformed(actions.Hit, () => Ask(Strike));
        OnPerformed(actions.Kick, () => Ask(Kick));
        OnStarted(actions.LaserEyes, StartLasers);
        OnCanceled(actions.LaserEyes, () => Humanoid.LaserEyeShooting(false));
        OnPerformed(actions.Shot, Shoot);
        OnCanceled(actions.Shot, Humanoid.StopShooting);
        OnStarted(actions.Reload, Reload);
        OnStarted(actions.PushGravityGun, () => (Humanoid.CurrentGrabbedObject as GravityGun)?.Push());
        OnPerformed(actions.ShotBluePortal, () => ShootPortal(PortalType.Blue));
        OnPerformed(actions.ShotYellowPortal, () => ShootPortal(PortalType.Yellow));

        InputAction[] quickSlots =
            [actions.QuickSlotOne, actions.QuickSlotTwo, actions.QuickSlotThree, actions.QuickSlotFour, actions.QuickSlotFive];
        // Index counts from 0, so QuickSlotOne takes slot 0 and QuickSlotFive slot 4.
        foreach ((int slot, InputAction action) in quickSlots.Index())
            OnStarted(action, () => Humanoid.GrabObjectFromInventory(slot));

        // These are named methods rather than lambdas, so the release below can remove the same
        // handlers.
        Humanoid.Firing += AimAtCrosshair;
        Humanoid.ShottedWithNoAmmo += Reload;
        Humanoid.Reloaded += FireOn;
        OnRelease(() =>
        {
            Humanoid.Firing -= AimAtCrosshair;
            Humanoid.ShottedWithNoAmmo -= Reload;
            Humanoid.Reloaded -= FireOn;
        });
    }

    private void Ask(Action blow) => (_nextBlow, _clickedAt) = (blow, Clock.Time);

    private void StrikeWhenFree()
    {
        if (Humanoid.IsDealingBlow)
            return;

        // With a click at 10.0 during a blow, a body free at 10.2 strikes, since 10.2 is below
        // 10.3; one free only at 10.4 does not.
        if (Clock.Time < _clickedAt + ClickPatience)
            _nextBlow?.Invoke();

        // Cleared whether the blow was struck or came too late, so one click gives one blow at
        // most.
        _nextBlow = null;
    }

    private void Strike()
    {
        FaceFoe();
        if (Humanoid.CurrentHandledObjectType == HandledObject.MeleeWeapon)
            Humanoid.SwingMeleeWeapon();
        else
            Humanoid.Strike();
    }

    private void Kick()
    {
        FaceFoe();
        Humanoid.TryKick();
    }

    /// <summary>A blow is chosen by who stands where the body turns, which is known only a frame later otherwise.</summary>
    private void FaceFoe() => Humanoid.RootMotionMovement.FaceMoveTargetOverride = true;

    private void ToggleAiming()
    {
        // A falling body keeps its ragdoll camera and its present mode; the press is dropped, not
        // kept for later.
        if (Humanoid.IsRagdollFalling)
            return;

        SetAiming(!IsAiming);
        ApplyCurrentCamera();
    }

    private void SetAiming(bool aims)
    {
        // The three modes change together, but IsAiming reads only this one, while RaiseWeapon
        // reads the combat mode.
        Humanoid.SetMovementMode(aims ? MovementMode.Strafing : MovementMode.Directional);
        Humanoid.SetCombatMode(aims ? CombatMode.Concentrated : CombatMode.Relax, false);
        Humanoid.SetAimingMode(aims ? AimingMode.FullAim : AimingMode.Relax, false);
    }

    /// <returns>Whether it was up already: the press that raises a weapon does not fire it.</returns>
    private bool RaiseWeapon()
    {
        // Tests the combat mode, not IsAiming, because Reload ends Strafing but leaves the combat
        // mode alone. A weapon that was up before a reload therefore fires on the next press.
        if (Humanoid.CombatMode != CombatMode.Relax)
            return true;

        SetAiming(true);
        ApplyCurrentCamera();
        return false;
    }

    private void Shoot()
    {
        if (Humanoid.ReloadIsPlaying() || Humanoid.CurrentGrabbedObject is not RangeWeapon weapon)
            return;

        // Checked before the weapon is raised, so pulling the trigger on an empty gun reloads it
        // without aiming.
        if (weapon.CurrentAmmoCount == 0)
            Reload();
        else if (RaiseWeapon())
            Humanoid.Shot();
    }

    /// <summary>The gun as it is seen follows the view with a lag, but a round does not.</summary>
    private void AimAtCrosshair() => Humanoid.PointGunAt(FindAimPoint());

    /// <summary>An automatic gun whose trigger was held throughout the reload.</summary>
    private void FireOn()
    {
        if (!Input.Humanoid.Shot.IsHeld || Humanoid.CurrentGrabbedObject is not RangeWeapon { ShotType: ShotType.Auto })
            return;

        // The result is ignored, unlike in Shoot: the trigger is already held, so firing goes on
        // even if the weapon had to be raised just now.
        RaiseWeapon();
        Humanoid.Shot();
    }

    private void ShootPortal(PortalType type)
    {
        // The order matters: RaiseWeapon runs only with a portal gun in hand. From a relaxed
        // stance the first press raises it and the second shoots.
        if (Humanoid.CurrentGrabbedObject is PortalGun && RaiseWeapon())
            Humanoid.ShotPortal(type);
    }

    private void StartLasers()
    {
        // Starting needs empty hands, but releasing the button stops the lasers whatever the hands
        // hold by then.
        if (Humanoid.CurrentHandledObjectType == HandledObject.None)
            Humanoid.LaserEyeShooting(true);
    }

    private void Throw()
    {
        if (!Humanoid.HasGrabbedObject)
            return;

        // Chosen directly, because ApplyCurrentCamera would return to the aiming camera while the
        // movement mode is still Strafing.
        SetActiveCamera(TravelCamera);
        Humanoid.Throw();
    }
}
