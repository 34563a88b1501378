/// <summary>The base of the views of what drives on roads, and may have a siren.</summary>
public abstract class UIRoadControllerView<TVehicle>(string name) : UISeatedControllerView<TVehicle> where TVehicle : class, IVehicle
{
    /// <summary>The siren's action has no control of its own to imitate.</summary>
    [Authored] internal UIButton _sirenButton = null!;

    protected override void WhenApplied()
    {
        base.WhenApplied();
        _sirenButton.SetActive(Controlled.Interactable.HasInteractive<ISiren>());
        OnClick(_sirenButton, Controller.ToggleSiren);
        UndoWhenDisposed(() => Log.Info($"{name} disposed!"));
    }
}

/// <summary>The controls of a car.</summary>
public sealed class UIPlayerVehicleControllerView() : UIRoadControllerView<IVehicle>("VehicleControllerView");

/// <summary>The controls of a motorbike.</summary>
public sealed class UIPlayerBikeControllerView() : UIRoadControllerView<IBike>("BikeControllerView");
