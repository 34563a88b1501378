/// <summary>Tells a driver which vehicle it enters. Without one, the driver hides instead of sitting down.</summary>
public readonly record struct DriverDriveArgs(IVehicle? Vehicle)
{
    public static DriverDriveArgs Make(IVehicle? vehicle) => new(vehicle);
}
