namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player flying a helicopter, whose missiles lock on what is in the middle of the screen.</summary>
public sealed class HelicopterController : DrivingController<Helicopter>
{
    public Helicopter Helicopter => Entity;

    protected override void TakeOver()
    {
        InputData.HelicopterActions actions = Input.Helicopter;
        TakeWheel(Helicopter.TPVCamera, Helicopter.FPVCamera, actions.Out, actions.SwitchViewMode);
        Helicopter.GetInChildren<HelicopterPathFollower>()?.StopFollowing();
        Helicopter.ControlShotAll(false);
        OnHeld(actions.Shot, Helicopter.ControlShotAll);
        SetLockOn(true);
    }

    protected override void Steer()
    {
        Helicopter.Move(Input.Helicopter.Move.Vector);
        Helicopter.Lift((Input.Helicopter.Lift.IsHeld ? 1f : 0f) - (Input.Helicopter.Lower.IsHeld ? 1f : 0f));
    }

    // The keys' releases would never arrive, and it would fly on for good.
    protected override void HandBack()
    {
        Helicopter.StopMoving();
        Helicopter.ControlShotAll(false);
        SetLockOn(false);
    }

    private void SetLockOn(bool isOn) =>
        Helicopter.AttackTargetLockerIsEnabled = Helicopter.AttackTargetLockerAimAtScreenCenterIsEnabled = isOn;
}
