/*
 * Lets the player move a seat about, jump, right it and work its belt. TakeOver applies the seat's
 * centre of mass and HandBack resets it, so the two must stay paired.
 */
namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using Core.Systems.InteractableSystem;

/// <summary>The player scooting about in a seat.</summary>
public sealed class SeatController : DrivingController<Seat>
{
    public Seat Seat => Entity;

    protected override void TakeOver()
    {
        InputData.SeatActions actions = Input.Seat;
        TakeWheel(Seat.TppViewCamera, Seat.FppViewCamera, actions.Out, actions.SwitchViewMode);
        OnStarted(actions.TurnOver, Seat.TurnOver);
        OnStarted(actions.Jump, Seat.Jump);
        OnStarted(actions.BreakControll, RequestReturn);
        OnStarted(actions.ToggleBelt, Seat.ToggleBelt);
        // Covers a driver who comes out by the seat's own event, without Leave being run.
        Seat.DriverOutBySelf += ReturnToDriver;
        OnRelease(() => Seat.DriverOutBySelf -= ReturnToDriver);
        Seat.ApplyCenterOfMass();
    }

    protected override void Steer() => Seat.MoveInput = Input.Seat.Move.Vector;

    protected override void HandBack()
    {
        // The seat would otherwise keep the last push.
        Seat.MoveInput = Vector2.Zero;
        Seat.ResetCenterOfMass();
    }
}
