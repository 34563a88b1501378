/*
 * Passes the player's input to the bike as wishes while the player has control. Steer writes
 * steering, throttle and lean before it calls InputUpdate, so that the call sees this frame's
 * values.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player riding a motorbike.</summary>
public sealed class BikeController : DrivingController<Bike>
{
    public Bike Bike => Entity;

    protected override void TakeOver()
    {
        TakeWheel(Bike.TppViewCamera, Bike.FppViewCamera, Input.Bike.Out, Input.Bike.SwitchViewMode);
        OnHeld(Input.Bike.Turbo, isHeld => Bike.WishUseTurbo = isHeld);
        // A rider who comes off by the bike's own event never passes through Leave, so control is
        // handed back from here.
        Bike.DriverOutBySelf += ReturnToDriver;
        OnRelease(() => Bike.DriverOutBySelf -= ReturnToDriver);
    }

    protected override void Steer()
    {
        (Bike.WishSteerValue, Bike.WishThrottleValue) = (Input.Bike.Move.Vector.X, Input.Bike.Move.Vector.Y);
        Bike.WishLeanValue = Input.Bike.Lean.Vector;
        Bike.InputUpdate(0f);
    }

    protected override void HandBack() => Bike.StopMoving();
}
