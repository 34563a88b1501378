namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;

/// <summary>Gets a character into a crane and out again. The crane's view has the levers.</summary>
public sealed class TowerCraneController(InputService inputService, IPlayer player, ITowerCrane towerCrane)
    : CapabilityController(inputService, player)
{
    public ITowerCrane TowerCrane => towerCrane;

    public override void Init()
    {
        OnPerformed(Input.TowerCrane.SwitchViewMode, () => SwitchView(towerCrane));
        OnPerformed(Input.TowerCrane.Out, GoBack);
        Camera.SetObserveSetup(towerCrane.TPPSetup);

        // A player who comes back from the free camera is already in the seat.
        if (!towerCrane.HasDriver)
            towerCrane.PutDriver(Player.BindedInteractable?.GetInteractive<ICharacter>());
    }
}
