/// <summary>Where a location was saved from.</summary>
public enum LocationSaveType { FromPauseMenu, FromExitMenu, FromCreateNewVehicleMenu }

/// <summary>Where coins came from.</summary>
public enum CoinsReceivedType { Shop, PopUp, Task }

/// <summary>The buttons of the older sandbox window that are reported.</summary>
public enum SandboxWindowButtonID
{
    SpawnerTool,
    MoverTool,
    ConnectTool,
    ExplodeTool,
    LoadVehicleCraftSaveTool,
    LoadVehicleCraftSave,
    OpenCreateNewVehicleCraftPanel,
    GoToCreateNewVehicleCraftMap,
}
