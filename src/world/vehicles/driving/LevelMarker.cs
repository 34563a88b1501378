/// <summary>
/// Stays at an offset from its parent as if the parent stood level, so that nobody leaves an overturned vehicle into the ground.
/// </summary>
public sealed class LevelMarker : Component
{
    [Authored] internal Vector3 _offset;

    protected override void EachPhysicsStep()
    {
        Transform vehicle = Transform.Parent!;
        Vector3 level = vehicle.Position + Quaternion.Around(Vector3.Up, vehicle.Forward.Yaw) * (_offset * vehicle.WorldScale);

        // On a slope, the place beside the vehicle may be the higher one.
        Transform.Position = level with { Y = MathF.Max(level.Y, vehicle.PointToWorld(_offset).Y) };
    }
}
