namespace CodeBase.Gameplay.Sandbox;

using CodeBase.Gameplay.Entities._Base;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;

// A character that is spawned onto a vehicle takes the wheel.
public sealed partial class SandboxSpawnerTool
{
    /// <summary>In frames and in physics steps: how long a new character needs to find its feet, and an old driver to get out.</summary>
    private const int SettlingTicks = 5;

    /// <summary>Where a driver waits to be seated: out of sight, and touching nothing.</summary>
    private static readonly Vector3 FarAway = new(1000f);

    private Vehicle? _caughtVehicle;

    /// <summary>Raised with <see cref="CanSpawnToVehicle"/> whenever that is worked out again.</summary>
    public event Action<bool>? VehicleCatchStateChanged;

    /// <summary>The chosen resource would drive the vehicle under the marker.</summary>
    public bool CanSpawnToVehicle { get; private set; }

    /// <summary>Seats the character in place of any driver. False when it does not fit, or when either is gone meanwhile.</summary>
    public async Task<bool> TryPutHumanoidInVehicle(Humanoid? character, Vehicle? vehicle)
    {
        if (character is null || vehicle is null)
            return false;

        (int frame, int step) = (Clock.Frame, Clock.StepCount);
        await Wait.Until(() => Clock.Frame - frame >= SettlingTicks && Clock.StepCount - step >= SettlingTicks);
        if (!CanSeat())
            return false;

        await UnseatDriver(vehicle);
        if (!CanSeat())
            return false;

        vehicle.DeactivateAI();
        vehicle.Drive(new DriverData(character));
        if (SpawnWithAI)
            vehicle.ActivateAI();

        return true;

        bool CanSeat() => vehicle.IfAlive() is { DrivingBlocked: false }
            && character.IfAlive() is { IsDead: false, IsGrabbed: false, Size: HumanoidSize.Normal };
    }

    private static async Task UnseatDriver(Vehicle vehicle)
    {
        if (vehicle.DriverData is not { Humanoid: var driver })
            return;

        vehicle.OutDriver();
        driver.IfAlive()?.ActivateAI();
        for (int check = 0; check < SettlingTicks && vehicle.HasDriver; check++)
            await Wait.PhysicsStep;
    }

    /// <summary>Has a character made at the pose, or in the seat of the vehicle under the marker.</summary>
    private async Task<Humanoid?> CreateCharacter(Pose pose, Func<Vector3, Task<Humanoid?>> createAt)
    {
        if (_caughtVehicle.IfAlive() is not { } vehicle)
            return await createAt(pose.Position);

        Humanoid? character = await createAt(FarAway);
        if (!await TryPutHumanoidInVehicle(character, vehicle) && character.IsAlive())
            character.RagdollAnimator.Teleport(pose.Position, pose.Rotation);

        return character;
    }

    private void Catch(Vehicle? vehicle)
    {
        if (vehicle == _caughtVehicle)
            return;

        _caughtVehicle = vehicle;
        UpdateVehicleCatchState();
    }

    private void UpdateVehicleCatchState()
    {
        CanSpawnToVehicle = CurrentResourceEntity is CharacterEntity or StickmanSaveEntity or StickmanSave && _caughtVehicle.IsAlive();
        VehicleCatchStateChanged?.Invoke(CanSpawnToVehicle);
    }
}
