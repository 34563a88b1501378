/*
 * Writes the player's input into the tank's wishes and calls InputUpdate to have them taken up.
 * The tank has its own look camera, so TakeOver uses TakeSeat and makes that camera live itself,
 * and ReleaseView parks it. Aiming is a toggle, kept in IsAiming and announced by AimStateChanged.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities._Base;

/// <summary>The player driving a tank, whose turret follows the view.</summary>
public sealed class TankController : DrivingController<Tank>
{
    public event Action<bool>? AimStateChanged;

    public Tank Tank => Entity;

    /// <summary>Whether the reticle is up.</summary>
    public bool IsAiming { get; private set; }

    protected override void TakeOver()
    {
        InputData.TankActions actions = Input.Tank;
        TakeSeat(actions.Out);
        Tank.Get<TankPathFollower>()?.StopFollowingAndCancelPathRequests();
        Tank.LookCamera.GoLive();
        Tank.LookCamera.ForcePose(Tank.Root.Position, Tank.Root.Rotation);
        SetAimingByView(true);
        OnPerformed(actions.Aim, () => ApplyAim(!IsAiming));
        OnPerformed(actions.Shot, () => Tank.WishFire = true);
        OnCanceled(actions.Shot, () => Tank.WishFire = false);
    }

    protected override void Steer()
    {
        InputData.TankActions actions = Input.Tank;
        (Tank.WishThrottle, Tank.WishTurn) = (actions.Move.Vector.Y, actions.Move.Vector.X);
        Tank.WishAimChangeAngle = actions.Look.Vector;
        // Added in every frame, so the input is a change in magnification and not a level.
        Tank.Aim.Magnification += actions.AimMagnification.Value;
        Tank.InputUpdate();
    }

    protected override void HandBack()
    {
        // Cleared before SetAimingByView, whose InputUpdate then passes the cleared wishes on.
        Tank.WishThrottle = Tank.WishTurn = 0f;
        Tank.WishBrake = Tank.WishFire = false;
        SetAimingByView(false);
    }

    /// <summary>
    /// The base version needs View, which only TakeWheel creates and which is null here.
    /// </summary>
    protected override void ReleaseView() => Tank.LookCamera.Park(Tank.Root);

    private void SetAimingByView(bool isOn)
    {
        Tank.WishAimTrackingIsEnabled = Tank.WishAimAtScreenCenterIsEnabled = isOn;
        Tank.AttackTargetLockerIsEnabled = Tank.AttackTargetLockerAimAtScreenCenterIsEnabled = isOn;
        Tank.WishAimReticleIsEnabled = false;
        Tank.InputUpdate();
    }

    private void ApplyAim(bool isAiming)
    {
        // Set before the event, so that a listener reading IsAiming sees the new value.
        Tank.WishAimReticleIsEnabled = IsAiming = isAiming;
        AimStateChanged?.Invoke(isAiming);
    }
}
