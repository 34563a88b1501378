/*
 * Turns a point on the screen, or a side to switch to, into the target that the guns are laid on.
 * Each public method writes some of Target_Transform, Target_Rigidbody, targetOffset and
 * Target_Position, and from then on EachPhysicsStep moves the point along with a living target.
 * Cast_Ray_Lock and Auto_Lock also change Mode, while Cast_Ray_Free and Reticle_Aiming leave it
 * alone. Without a main camera, none of them changes anything.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

// Choosing a target through the camera.
public sealed partial class Aiming_Control_Unit
{
    public const int LockLeft = 0;
    public const int LockRight = 1;
    public const int LockFront = 2;

    private const float Reach = 2048f;
    private const float FreeDepth = 64f;
    private const float LockDepth = 1024f;
    private const float TooNear = 16f;
    private const float spherecastRadius = 3f;

    private static readonly Vector3 HullOffset = new(0f, 0.5f, 0f);

    public void Cast_Ray_Free(Vector3 screenPoint)
    {
        if (Camera.Main is not { } view)
            return;

        bool isHit = CastThrough(view, screenPoint, out RayHit hit) && !IsOwn(hit);
        // Cleared first, so that a target found further down can only have come from this cast.
        Target_Transform = null;
        if (isHit && hit.Body is not null && !hit.Transform.IsWreck())
            Follow(hit, OffsetOf(hit));

        // Scenery within 16 of the tank is passed over for a point 64 deep under the cursor, while
        // a live target counts at any distance. Ground hit 10 away is thus ignored, but a tank 10
        // away is aimed at.
        bool aimsAtHit = Target_Transform is not null || (isHit && Vector3.Distance(hit.Point, Transform.Position) > TooNear);
        Target_Position = aimsAtHit ? hit.Point : view.ScreenToWorld(screenPoint with { Z = FreeDepth });
    }

    public void Cast_Ray_Lock(Vector3 screenPoint)
    {
        if (Camera.Main is not { } view)
            return;

        bool isHit = CastThrough(view, screenPoint, out RayHit hit);
        Target_Transform = null;
        // Pointing at the own tank is the way to release the lock; AtRest also sends the turrets
        // and guns home.
        if (isHit && IsOwn(hit))
        {
            Enter(AtRest);
            return;
        }

        // Target_Position is left to the next physics step, which works it out from the offset.
        if (isHit && hit.Body is not null)
            Follow(hit, OffsetOf(hit));
        else
            Target_Position = isHit ? hit.Point : view.ScreenToWorld(screenPoint with { Z = LockDepth });

        Enter(LockedOn);
    }

    /// <summary>Follows the first enemy in plain sight near the point. Without one, nothing changes.</summary>
    public void Reticle_Aiming(Vector3 screenPoint, int thisRelationship)
    {
        if (Camera.Main?.RayThroughScreen(screenPoint.XY) is not { } ray)
            return;

        foreach (RayHit hit in Cast.SphereAll(ray.Origin, spherecastRadius, ray.Direction, Reach, LayerUtility.TankAimLayerMask))
        {
            if (!IsEnemy(hit, thisRelationship) || IsHidden(hit, ray.Origin))
                continue;

            // The aim settles on HullOffset, not on the spot that was hit: hit.Point only serves
            // until the next physics step. An earlier manual correction is dropped as well.
            Follow(hit, HullOffset);
            (Target_Position, Adjust_Angle) = (hit.Point, Vector3.Zero);
            return;
        }
    }

    /// <summary>Moves the lock to the next enemy tank on one side, wrapping round, or to the one most nearly ahead.</summary>
    public void Auto_Lock(int direction, int thisRelationship)
    {
        if (AI_Headquaters_Unit.Instance is not { } headquarters || Camera.Main is not { } view)
            return;

        // Bearings are measured from the camera; 0 is straight ahead, used when there is no living
        // target to start from.
        float current = direction == LockFront || !Target_Transform.IsAlive() ? 0f : BearingOf(Target_Position);
        Transform? next =
            (thisRelationship == ID_Settings_Unit.Friendly ? headquarters.Hostile_Tanks_List : headquarters.Friendly_Tanks_List)
            .Select(enemy => enemy.Body_Transform.IfAlive())
            .Where(hull => hull is not null && !hull.IsWreck() && hull != Target_Transform)
            .MinBy(hull => WayTo(BearingOf(hull!.Position)));
        if (next is null)
            return;

        // AI_Lock_On keeps whatever offset is set, so the one belonging to the former target is
        // replaced here.
        targetOffset = HullOffset;
        AI_Lock_On(next);
        StartRoutine(Send_Target_Position());

        float BearingOf(Vector3 point) => view.Transform.PointToLocal(point).Yaw;

        float WayTo(float bearing)
        {
            float difference = MathF.Abs(Maths.DeltaAngle(current, bearing));
            // Differences reach 180 at most, so an enemy on the wrong side scores 180 or more and
            // is chosen only when the wanted side is empty. Locking right from bearing 10, an
            // enemy at 40 scores 30, one at -20 scores 330 and one at -100 scores 250; of the last
            // two, -100 wins, which is the wrap round.
            bool isOnFarSide = direction == LockLeft ? bearing > current : direction == LockRight && bearing < current;
            return isOnFarSide ? 360f - difference : difference;
        }
    }

    private static bool CastThrough(Camera view, Vector3 screenPoint, out RayHit hit) =>
        Cast.Ray(view.RayThroughScreen(screenPoint.XY), out hit, Reach, LayerUtility.TankAimLayerMask, Triggers.Ignore);

    /// <summary>
    /// Multiplied by the scale because Update_Target_Position applies the offset through Pose and
    /// not through the scaled transform: at scale 2, a local 1.5 is kept as 3.
    /// </summary>
    private static Vector3 OffsetOf(RayHit hit) => hit.Transform.PointToLocal(hit.Point) * hit.Transform.LocalScale;

    private IEnumerator<Wait> Send_Target_Position()
    {
        yield return Wait.PhysicsStep;
        // The target may be gone after the wait, so it is checked again.
        if (Target_Transform.IsAlive())
            Transform.Root.GetInChildren<Camera_Rotation_Unit>()?.Look_At_Target(Target_Transform.Position);
    }

    private bool IsOwn(RayHit hit) => hit.Transform.Root == Transform.Root;

    /// <summary>
    /// A hit without a body is never an enemy, but a body with no ID_Settings_Unit above it is,
    /// since a missing relationship differs from any number.
    /// </summary>
    private bool IsEnemy(RayHit hit, int thisRelationship) =>
        !IsOwn(hit) && hit.Body?.SceneObject.Layer == LayerUtility.PhysicalObjectLayer && !hit.Transform.IsWreck()
        && hit.Transform.GetInParents<ID_Settings_Unit>()?.Relationship != thisRelationship;

    // The line ends on the target, which therefore does not count as being in the way.
    private bool IsHidden(RayHit target, Vector3 eye) =>
        Cast.Line(eye, target.Point, out RayHit first, LayerUtility.TankAimLayerMask, Triggers.Ignore)
        && !IsOwn(first) && first.Transform.Root != target.Transform.Root;

    private void Follow(RayHit hit, Vector3 offset) =>
        (Target_Transform, Target_Rigidbody, targetOffset) = (hit.Transform, hit.Body, offset);
}
