namespace Core.Systems.InteractableSystem;

/// <summary>An entity that a humanoid can get into and drive.</summary>
public interface IDriveable
{
    /// <summary>None while it is empty. It is cleared only at the end of the frame in which the driver left.</summary>
    DriverData? DriverData { get; }

    /// <summary>Nobody new may take the wheel. Whoever seats a driver asks first.</summary>
    bool DrivingBlocked { get; }

    void Drive(DriverData? driverData);

    void OutDriver();
}
