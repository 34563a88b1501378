/*
 * Picks a point on the ground beside the bike for a rider who gets off without being thrown.
 * UpdatePhysics keeps the sideways direction current, FindDismountSpot tries one side and then the
 * other, and HasRoom measures each. StopInteract uses the result.
 */
namespace Game.InteractiveSystem;

using Tarnwick.Engine.Physics;

// Finding room beside the bike for a rider who gets off.
public sealed partial class Bike
{
    private const float ProbeDistance = 5f;
    private const float Clearance = 0.05f;

    [Authored] internal float _driverOutColliderRadius;
    [Authored] internal bool _driverOutTryRightDirectionFirst;
    [Authored] internal float _driverOutGroundCheckLength;

    /// <summary>What counts as ground, and as an obstacle.</summary>
    [Authored] internal LayerMask _driverOutGroundCheckLayerMask;
    [Authored] internal Collider _driverOutBikeCollider = null!;

    private Vector3 _driverOutRightDirection = Vector3.Right;

    /// <summary>
    /// Only the heading is taken from the rotation, so a leaning or fallen bike still gives a level
    /// direction.
    /// </summary>
    private void UpdateRightDirection() =>
        _driverOutRightDirection = Quaternion.Around(Vector3.Up, Rigidbody.Rotation.Angles.Y) * Vector3.Right;

    /// <summary>With no room on either side, the side that is tried first must do.</summary>
    private Vector3 FindDismountSpot()
    {
        Vector3 side = _driverOutTryRightDirectionFirst ? _driverOutRightDirection : -_driverOutRightDirection;
        return !HasRoom(side, out Vector3 first) && HasRoom(-side, out Vector3 second) ? second : first;
    }

    private bool HasRoom(Vector3 side, out Vector3 spot)
    {
        float reach = _driverOutColliderRadius + Clearance;
        LayerMask mask = _driverOutGroundCheckLayerMask;
        Vector3 edge = _driverOutBikeCollider.ClosestPoint(DriverData.BodyIK.Position + side * ProbeDistance);
        // Steps outward from the bike's surface, on the level. A radius of 0.3 gives a reach of
        // 0.35, which leaves 0.05 between rider and bike.
        spot = edge + (edge - Rigidbody.Position).Horizontal.Normalized * reach;
        // Without ground in range the spot keeps the height of the bike's edge, and may still be
        // used as the fallback.
        if (!Cast.Ray(spot, Vector3.Down, out RayHit ground, _driverOutGroundCheckLength, mask, Triggers.Ignore))
            return false;

        spot.Y = ground.Point.Y;
        // The ground is in the same mask as the obstacles. Raising the centre by reach, not by the
        // radius alone, keeps the sphere 0.05 above flat ground, which would otherwise count as an
        // obstacle.
        return Overlap.Sphere(spot + Vector3.Up * reach, _driverOutColliderRadius, mask, Triggers.Ignore).Length == 0;
    }
}
