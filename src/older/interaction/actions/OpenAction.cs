/// <summary>Opens a door that is shut, and shuts one that is open.</summary>
public abstract class OpenAction : NamedAction
{
    [Authored] internal IOpenable _physicalDoor = null!;

    public override void DoAction()
    {
        if (_physicalDoor.IsOpen)
            _physicalDoor.Close();
        else
            _physicalDoor.Open();
    }
}

/// <summary>For a door at the side of a vehicle.</summary>
public sealed class OpenVehicleDoorAction : OpenAction
{
    public override string ActionName => "DOOR";
}

/// <summary>For the lid at its front.</summary>
public sealed class OpenVehicleHoodAction : OpenAction
{
    public override string ActionName => "HOOD";
}

/// <summary>For the lid at its back.</summary>
public sealed class OpenVehicleTrunkAction : OpenAction
{
    public override string ActionName => "TRUNK";
}
