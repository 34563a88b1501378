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
        OnPerformed(Input.TowerCrane.Out, GetOut);

        // A player who comes back from the free camera is already in the seat.
        if (!towerCrane.HasDriver)
        {
            towerCrane.Operator = Player.BindedInteractable;
            towerCrane.Operator?.GetInteractive<ICharacter>()?.Drive(DriverDriveArgs.Make(null));
        }

        Camera.SetObserveSetup(towerCrane.TPPSetup);
        towerCrane.PutDriver();
    }

    private void GetOut()
    {
        if (!towerCrane.HasDriver)
            return;

        towerCrane.OutDriver();
        Player.BindInteractable(towerCrane.Operator.IfAlive());
        Player.BindedInteractable?.GetInteractive<ICharacter>()
            ?.StopDrive(DriverStopDriveArgs.Make(null).WithPosition(towerCrane.ExitPoint.Position));
    }
}
