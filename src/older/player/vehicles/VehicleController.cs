/*
 * Drives the vehicle straight from the stick each frame, and lets a selected turret follow the
 * view while its sight is in use.
 */
namespace Core.Player.Controllers;

using CodeBase.Infrastructure.Services;
using Game.InteractiveSystem;

/// <summary>Drives an older car, or any vehicle that has no controller of its own.</summary>
public sealed class VehicleController(InputService inputService, IPlayer player, IVehicle vehicle)
    : SeatedController(inputService, player, vehicle, vehicle.Interactable.GetAllInteractivesByType<VehicleStaticGun>())
{
    public IVehicle Vehicle { get; } = vehicle;

    public override void Init()
    {
        base.Init();
        OnPerformed(Input.Car.Siren, ToggleSiren);
        OnPerformed(Input.Car.Out, GetOut);
        Player.PlayerDetector.Deactivate();
        // Switches off random driving, if the vehicle has it, so that it does not compete with the
        // player's input.
        Vehicle.TargetRoot.Get<RandomDriving>()?.IsEnabled = false;
    }

    public override void Update()
    {
        Vehicle.Move(Input.Car.Move.Vector);
        TrackWithTurret();
    }
}
