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
        Bike.DriverOutBySelf += ReturnToDriver;
        OnRelease(() => Bike.DriverOutBySelf -= ReturnToDriver);
    }

    protected override void Steer()
    {
        (Bike.WishSteerValue, Bike.WishThrottleValue) = (Input.Bike.Move.Vector.X, Input.Bike.Move.Vector.Y);
        Bike.WishLeanValue = Input.Bike.Lean.Vector;
        Bike.InputUpdate(0f);
    }

    // The turbo's release would never arrive, and the next rider would set off at full boost.
    protected override void HandBack()
    {
        Bike.WishUseTurbo = false;
        Bike.StopMoving();
    }
}
