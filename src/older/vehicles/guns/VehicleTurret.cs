/// <summary>A vehicle's gun on a mount that turns and tilts.</summary>
public sealed class VehicleTurret : VehicleStaticGun
{
    /// <summary>The mount turns about its up axis.</summary>
    public Transform VehicleRoot { get; set; } = null!;

    public Transform TurretHorizontalRoot { get; set; } = null!;
    public Transform TurretVerticalRoot { get; set; } = null!;
    public float HorizontalRotateSpeed { get; set; }
    public float VerticalRotateSpeed { get; set; }

    /// <summary>Turns one frame's worth towards a point.</summary>
    public void LookAt(Vector3 point)
    {
        Vector3 direction = (point - TurretHorizontalRoot.Position).Normalized;
        Vector3 right = TurretHorizontalRoot.Right;
        Turn(TurretHorizontalRoot, direction.ProjectedOnPlane(VehicleRoot.Up), VehicleRoot.Up, HorizontalRotateSpeed);
        Turn(TurretVerticalRoot, direction.ProjectedOnPlane(right), TurretHorizontalRoot.Up, VerticalRotateSpeed);
    }

    // A point on the axis itself gives no direction to turn to.
    private static void Turn(Transform part, Vector3 direction, Vector3 up, float speed)
    {
        if (direction.Normalized != Vector3.Zero)
            part.Rotation = Maths.Lerp(part.Rotation, Quaternion.Looking(direction, up), Clock.DeltaTime * speed);
    }
}
