namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities._Base;
using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Cameras;

/// <summary>
/// The base of a vehicle's controller. It stops the vehicle's own behaviour, borrows its two views, and hands control to the driver
/// when they get out, in whichever way.
/// </summary>
public abstract class DrivingController<TVehicle> : EntityController<TVehicle> where TVehicle : Vehicle
{
    // Remembered, as the vehicle forgets its driver before the driver has finished getting out.
    private Humanoid? _driver;

    protected VehicleView View { get; private set; } = null!;

    protected virtual bool ViewRecenters => true;

    /// <summary>Call it first when taking over.</summary>
    protected void TakeWheel(VirtualCamera? thirdPerson, VirtualCamera? firstPerson, InputAction leave, InputAction switchView)
    {
        TakeSeat(leave);
        View = new VehicleView(Entity, thirdPerson, firstPerson) { Recenters = ViewRecenters };
        View.TakeOver();
        if (View.CanSwitch)
            OnStarted(switchView, View.Switch);
    }

    /// <summary>In place of <see cref="TakeWheel"/>, for a vehicle that sees to its own camera.</summary>
    protected void TakeSeat(InputAction leave)
    {
        Entity.DeactivateAI();
        Entity.RunEngine(true);
        OnRelease(() => Entity.IfAlive()?.RunEngine(Entity.Driver is not null));
        _driver = Entity.Driver;
        _driver?.DeactivateAI();
        _driver?.DriveBreaked += ReturnToDriver;
        OnRelease(() => _driver?.DriveBreaked -= ReturnToDriver);
        OnCanceled(leave, Leave);
    }

    protected override void ReleaseView() => View.HandBack();

    /// <summary>Does nothing in a vehicle that was taken over empty.</summary>
    protected void ReturnToDriver()
    {
        if (_driver is not null)
            RequestControlOf(_driver);
    }

    protected virtual void Leave()
    {
        Entity.OutDriver();
        ReturnToDriver();
    }
}
