/*
 * Turns the rider's keys into wishes on the bike: Init binds the keys, and Update writes the stick
 * and the lean each frame before it calls InputUpdate.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Rides an older motorbike. It has a gun only once one is chosen for it.</summary>
public sealed class BikeController(InputService inputService, IPlayer player, IBike bike)
    : SeatedController(inputService, player, bike, guns: [])
{
    public IBike Bike { get; } = bike;

    public override void Init()
    {
        base.Init();
        InputData.BikeActions actions = Input.Bike;
        OnPerformed(actions.Siren, ToggleSiren);
        OnPerformed(actions.Out, GetOut);
        OnPerformed(actions.Aim, ToggleAim);
        ShootOn(actions.Shot, ShootAndAim);
        OnPerformed(actions.SwitchViewMode, () => SwitchView(Bike));
        OnHeld(actions.Turbo, isHeld => Bike.WishUseTurbo = isHeld);
        Player.PlayerDetector.Deactivate();
    }

    public override void Update()
    {
        Vector2 stick = Input.Bike.Move.Vector;
        (Bike.WishThrottleValue, Bike.WishSteerValue, Bike.WishLeanValue) = (stick.Y, stick.X, Input.Bike.Lean.Vector);
        Bike.InputUpdate();
        TrackWithTurret();
    }

    /// <summary>
    /// Turbo is set only when its key changes, so it is cleared here lest the wish outlast the
    /// rider's control.
    /// </summary>
    protected override void HandBack()
    {
        base.HandBack();
        Bike.WishUseTurbo = false;
    }

    /// <summary>
    /// The first shot also opens the sight. Later shots find it open and leave it so, where a plain
    /// toggle would close it. With no gun chosen, both steps do nothing.
    /// </summary>
    private void ShootAndAim()
    {
        SelectedGun?.Shot();
        StartAiming();
    }
}
