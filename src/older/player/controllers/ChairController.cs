/*
 * Passes the stick to a seat every frame, and goes back to the player's WayBack on the Out key or
 * when the seat reports that its driver is out.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Steers a seat. The character has been put into it before the seat is bound.</summary>
public sealed class ChairController(InputService inputService, IPlayer player, IChair chair) : CapabilityController(inputService, player)
{
    public IChair Chair => chair;

    public override void Init()
    {
        OnPerformed(Input.Chair.SwitchViewMode, () => SwitchView(chair));
        OnPerformed(Input.Chair.Out, GoBack);
        // BindedInteractable is still the entity before the seat here, so this order goes to the
        // character and not to the chair.
        Player.BindedInteractable?.GetInteractive<ICharacter>()?.Drive(DriverDriveArgs.Make(null));
        chair.DriverOut += GoBackWith;
        OnRelease(() => chair.DriverOut -= GoBackWith);
        Camera.SetObserveSetup(chair.TPPSetup);
    }

    public override void Update() => (chair.TurnInput, chair.MoveInput) = (Input.Chair.Move.Vector.X, Input.Chair.Move.Vector.Y);

    protected override void HandBack() => (chair.TurnInput, chair.MoveInput) = (0f, 0f);
}
