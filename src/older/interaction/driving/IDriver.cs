using Tarnwick.Engine.Physics;

/// <summary>The capability of sitting in a vehicle. It is the vehicle that makes these calls.</summary>
public interface IDriver
{
    Body Driver { get; }

    IVehicle? CurrentVehicle { get; }

    /// <summary>Whoever seats drivers asks this first.</summary>
    bool DrivingBlocked { get; set; }

    bool DrivingDisabled { get; set; }

    void Drive(DriverDriveArgs args);

    void StopDrive(DriverStopDriveArgs args);

    void KnockOut(IVehicle vehicle, Vector3 direction);

    /// <summary>Lets the physical body go loose.</summary>
    void UnpinAndSetVelocity(Vector3 velocity);
}
