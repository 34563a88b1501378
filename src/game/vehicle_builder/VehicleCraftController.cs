namespace CodeBase.Infrastructure.Systems.Player.Controllers;

using CodeBase.Gameplay.Crafts;

/// <summary>The player driving a craft from its seat, on a test drive or with a character in it.</summary>
public sealed class VehicleCraftController : DrivingController<Chair>
{
    public Chair Chair => Entity;

    public bool CanSwitchView => View.CanSwitch;

    /// <summary>Does nothing on a test drive, which has no driver.</summary>
    public void Out()
    {
        if (Chair.IsAlive() && Chair.HasDriver)
            base.Leave();
    }

    /// <summary>Ends a test drive, and removes the craft that was driven.</summary>
    public void ReturnToBuilding()
    {
        // Found from the seat and beforehand, as the builder gives the same name to the copy that it brings back.
        Transform? driven = Chair.Transform.Parent is { Name: VehicleBuilding.DefaultVehicleCraftName } craft ? craft : null;
        RequestReturn();
        if (Chair.IsAlive())
        {
            Chair.OutDriver();
            Chair.HideCharacterModel();
        }

        driven.IfAlive()?.SceneObject.DestroyNow();
    }

    protected override void TakeOver()
    {
        InputData.VehicleCraftActions actions = Input.VehicleCraft;
        TakeWheel(Chair.TPVCamera, Chair.FPVCamera, actions.Out, actions.SwitchViewMode);
        Chair.DriverOutBySelf += ReturnToDriver;
        OnRelease(() => Chair.DriverOutBySelf -= ReturnToDriver);

        OnCanceled(actions.Move, HandBack);
        OnStarted(actions.ToggleHovers, Chair.ToggleHovers);
        OnStarted(actions.ToggleTurbines, Chair.ToggleTurbines);
        OnStarted(actions.ToggleSaws, Chair.ToggleSaws);
        OnStarted(actions.TogglePropellers, Chair.TogglePropellers);
        OnStarted(actions.ToggleTurnChains, Chair.ToggleTurnChain);
        OnStarted(actions.ToggleBendChains, Chair.ToggleBendChain);
        OnStarted(actions.ToggleExpandChains, Chair.ToggleExpandChain);
    }

    protected override void Steer() =>
        (Chair.TurnInput, Chair.MoveInput) = (Input.VehicleCraft.Move.Vector.X, Input.VehicleCraft.Move.Vector.Y);

    // Or a craft that is left at full throttle would drive off for good.
    protected override void HandBack() => Chair.MoveInput = Chair.TurnInput = 0f;

    protected override void Leave() => Out();
}
