namespace Core.Systems.InteractableSystem;

using Tarnwick.Engine.Physics;

// Where a released gun, or a piece of clothing, is put down.
public partial class Humanoid
{
    private const float DropDistance = 1.3f;
    private const float DropClearance = 0.2f;

    /// <summary>Nearer than this, an item would be inside the person who drops it.</summary>
    private const float LeastDropDistance = 0.35f;

    private static readonly float[] DropTurns = [0f, 90f, -90f, 180f];

    /// <summary>Lets a weapon fall on its side, where it would else stand on its grip.</summary>
    public static Quaternion WeaponRoll { get; } = Quaternion.FromAngles(0f, 0f, 50f);

    /// <summary>Ahead and short of whatever stands there, or on another side if that leaves no room.</summary>
    private Pose PlaceToDrop(InteractableObject item)
    {
        // At the height it was held, as at the feet it would be half under the floor.
        Vector3 waist = _animator.Transform.PointToWorld(Vector3.Up);
        foreach (float turn in DropTurns)
        {
            Quaternion facing = _animator.Transform.Rotation * Quaternion.Around(Vector3.Up, turn);
            Vector3 way = facing * Vector3.Forward;
            float distance = RoomAlong(way) - item.Bounds.Max.Z;
            if (distance + item.Bounds.Min.Z >= LeastDropDistance)
                return new Pose(waist + way * distance, facing * WeaponRoll);
        }

        return new Pose(waist, _animator.Transform.Rotation);

        float RoomAlong(Vector3 way)
        {
            float wanted = DropDistance + item.Bounds.Max.Z;
            LayerMask solid = _rootMotionMovement._floorMask;
            return Cast.Sphere(waist, DropClearance, way, out RayHit hit, wanted, solid, Triggers.Ignore) ? hit.Distance : wanted;
        }
    }
}
