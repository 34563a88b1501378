/*
 * Writes the player's input into the tank as wishes: the fire key as it changes, the stick and the
 * look each frame before InputUpdate. It passes no guns to the base, so aiming uses the tank's own
 * sight.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>Drives an older tank, which aims and fires by its own wishes.</summary>
public sealed class TankController(InputService inputService, IPlayer player, ITank tank)
    : SeatedController(inputService, player, tank, guns: [])
{
    private const float ReverseShare = 0.5f;

    public ITank Tank { get; } = tank;

    public override void Init()
    {
        base.Init();
        InputData.TankActions actions = Input.Tank;
        OnPerformed(actions.Out, GetOut);
        // The sight is passed in because ToggleAim without one relies on SelectedGun and does
        // nothing while that is null.
        OnPerformed(actions.Aim, () => ToggleAim(Tank.Aim.ObserveSetup));
        OnHeld(actions.Shot, isHeld => Tank.WishFire = isHeld);
        OnPerformed(actions.SwitchViewMode, SwitchView);
        Player.PlayerDetector.Deactivate();
    }

    public override void Update()
    {
        InputData.TankActions actions = Input.Tank;
        // Reverse is halved: a stick at -1 gives a throttle of -0.5, while 1 stays 1.
        Vector2 stick = actions.Move.Vector;
        (Tank.WishThrottle, Tank.WishTurn) = (stick.Y < 0f ? stick.Y * ReverseShare : stick.Y, stick.X);
        Tank.WishAimChangeAngle = actions.Look.Vector;
        Tank.Aim.Magnification += actions.AimMagnification.Value;
        Tank.InputUpdate();
    }

    /// <summary>
    /// Clears the wishes so that none of them outlasts the player's control.
    /// </summary>
    protected override void HandBack() => (Tank.WishThrottle, Tank.WishTurn, Tank.WishFire, Tank.WishAim) = (0f, 0f, false, false);

    protected override void SetAiming(bool isAiming)
    {
        // Set before the base raises AimStateChanged, so listeners find the tank's wish already up
        // to date.
        Tank.WishAim = isAiming;
        base.SetAiming(isAiming);
    }
}
