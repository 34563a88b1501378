namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Entities._Base;

/// <summary>The player manning a cannon, which lays itself on the middle of the view.</summary>
public sealed class CannonController : DrivingController<Cannon>
{
    public Cannon Cannon => Entity;

    // The barrel follows the view, so a view that swung back would spoil the aim.
    protected override bool ViewRecenters => false;

    protected override void TakeOver()
    {
        InputData.CannonActions actions = Input.Cannon;
        Cannon.DriverIsPlayer = true;
        Cannon.ControlShotAll(false);
        TakeWheel(Cannon.TPPViewCamera, Cannon.FPPViewCamera, actions.Out, actions.ChangeView);
        OnHeld(actions.Shot, Cannon.ControlShotAll);
    }

    protected override void HandBack()
    {
        Cannon.DriverIsPlayer = false;
        Cannon.AimStay();
        Cannon.ControlShotAll(false);
    }
}
