using Game.InteractiveSystem;

/// <summary>Takes the vehicle that is the nearest target for a joyride, until the driver is put out. Stopping leaves them in it.</summary>
public sealed class Drive : CharacterTask
{
    private IVehicle? _vehicle;

    protected override void WhenStarted()
    {
        IVehicle? vehicle = (Target as IInteractive<IInteractable>)?.Interactable.IfAlive()?.GetInteractive<IVehicle>();
        if (vehicle is not { CurrentDriver: null } || !Character.IsBalanced)
        {
            End();
            return;
        }

        Character.StopMoving();
        Character.Drive(DriverDriveArgs.Make(vehicle));
        vehicle.PutDriver(Character);
        RandomDriving.Begin(vehicle);
        _vehicle = vehicle;
        _vehicle.DriverOut += Alight;
    }

    protected override void WhenStopped()
    {
        _vehicle?.DriverOut -= Alight;
        _vehicle = null;
    }

    private void Alight(IDriver driver) => End();
}
