/// <summary>
/// Tells a driver where and how to leave its vehicle. Always give a position: the driver goes there whatever the flag says.
/// </summary>
public readonly record struct DriverStopDriveArgs
{
    public IVehicle? Vehicle { get; init; }

    public bool ApplyPosition { get; private init; }

    public Vector3 Position { get; private init; }

    public bool ApplyRotation { get; private init; }

    public Quaternion Rotation { get; private init; }

    public bool ApplyPoseStorage { get; private init; }

    public PoseStorage? PoseStorage { get; init; }

    public bool ApplyUnpinAndVelocity { get; private init; }

    public Vector3 Velocity { get; private init; }

    public static DriverStopDriveArgs Make(IVehicle? vehicle) => new() { Vehicle = vehicle, Rotation = Quaternion.Identity };

    public DriverStopDriveArgs WithPosition(Vector3 position) => this with { ApplyPosition = true, Position = position };

    public DriverStopDriveArgs WithRotation(Quaternion rotation) => this with { ApplyRotation = true, Rotation = rotation };

    /// <summary>Makes the ragdoll start from the seated pose, also when no storage is given.</summary>
    public DriverStopDriveArgs WithPoseStorage(PoseStorage? poseStorage) =>
        this with { ApplyPoseStorage = true, PoseStorage = poseStorage };

    public DriverStopDriveArgs WithUnpinAndVelocity(Vector3 velocity) => this with { ApplyUnpinAndVelocity = true, Velocity = velocity };
}
