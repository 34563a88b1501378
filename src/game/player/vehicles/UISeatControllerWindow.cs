/*
 * Adds a belt button and a driver-dependent button to the turn-over window. Construct must precede
 * Open, which hooks the seat's belt event; Close unhooks it, so both must see the same seat.
 */
namespace CodeBase.UI.Windows;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.Player;
using CodeBase.Infrastructure.Systems.Player.Controllers;
using Core.Systems.InteractableSystem;

/// <summary>The HUD of a seat.</summary>
public sealed class UISeatControllerWindow : UIRightableVehicleWindow
{
    [Authored] internal UIHighlightedButton _toggleBeltButton = null!;
    [Authored] internal UIButton _breakControllButton = null!;

    private SeatController _seatController = null!;

    protected override RightableVehicle Vehicle => Seat;

    private Seat Seat => _seatController.Seat;

    public void Construct(SeatController seatController) => _seatController = seatController;

    public override Task Open(params object?[] parameters)
    {
        // Hidden only when the player's own body drives; an empty driver's place or another driver
        // shows it.
        _breakControllButton.SetActive(Seat.Driver is not { } driver || !PlayerPresence.IsOwnBody(driver));
        Seat.BeltChanged += ShowBelt;
        // The event tells of later changes, so the present state is drawn once by hand.
        ShowBelt();
        return base.Open(parameters);
    }

    public override void Close()
    {
        _breakControllButton.SetActive(false);
        Seat.BeltChanged -= ShowBelt;
        base.Close();
    }

    private void ShowBelt() => _toggleBeltButton.SetHighlighted(Seat.BeltIsEnabled);
}
