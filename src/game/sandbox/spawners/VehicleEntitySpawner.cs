namespace CodeBase.Gameplay.Helpers;

using Core.Systems.InteractableSystem;

/// <summary>Parks one of a location's vehicles, without a driver.</summary>
public sealed class VehicleEntitySpawner : GameplayEntitySpawner
{
    /// <summary>When not empty, a humanoid on the vehicle's own object has its AI switched on.</summary>
    [Authored] internal string _driverEntity = "";

    protected override async Task<InteractableObject?> Create()
    {
        InteractableObject? vehicle = await base.Create();
        if (_driverEntity.Length > 0)
            vehicle?.Get<Humanoid>()?.ActivateAI();

        return vehicle;
    }
}
