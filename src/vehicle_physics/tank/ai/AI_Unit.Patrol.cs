/*
 * Gives the route agent its destinations and leaves a heading and a distance in drivingTargetAngle
 * and drivingTargetDistance, which Auto_Drive turns into orders later in the frame.
 * Get_Follow_Transform picks between following and waypoints, and must run before the first
 * Patrol, because nextWayPoint starts at -1 and wayPoints empty. Follow_Mode calls it again once
 * the leader is gone. Both modes share the destination timer and isStaying.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

// Where the tank goes while it has no one to chase.
public sealed partial class AI_Unit
{
    private const int OnWayPoints = 0;
    private const int Following = 1;
    private const float updateDestinationPeriod = 1f;
    private const float followDistance = 15f;

    /// <summary>How much further than it came the tank must be before it sets off again.</summary>
    private const float StayingSlack = 5f;

    /// <summary>
    /// Facing a distant point keeps the heading nearly parallel to the place's own: standing 15 to
    /// one side shifts it by only about 8.5 degrees.
    /// </summary>
    private const float FarAhead = 100f;

    public float WayPoint_Radius = 10f;

    private int defensiveType = OnWayPoints;
    private Transform[] wayPoints = [];
    private int nextWayPoint = -1;
    private Transform? followBodyTransform;
    private float updateDestinationCount;
    private bool isStaying;

    private Transform WayPoint => wayPoints[nextWayPoint];

    private void Patrol()
    {
        if (defensiveType == Following)
            Follow_Mode();
        else
            WayPoint_Mode();
    }

    private void WayPoint_Mode()
    {
        RefreshDestination(WayPoint.Position);
        // With a single waypoint the next index would be the same one, so the tank holds its
        // ground there instead of advancing.
        if (wayPoints.Length == 1)
            DriveOrStayAt(WayPoint, WayPoint_Radius);
        else if (DistanceTo(WayPoint) < WayPoint_Radius)
            Update_Next_WayPoint();
        else
            Set_Driving_Target_Angle_And_Distance();
    }

    private void Follow_Mode()
    {
        if (followBodyTransform.IfAlive() is not { } leader)
        {
            // Either finds a leader or falls back to waypoints. This frame still drives on the
            // heading and distance set before.
            Get_Follow_Transform();
            return;
        }

        RefreshDestination(leader.Position);
        bool wasStaying = isStaying;
        DriveOrStayAt(leader, followDistance);
        if (isStaying && wasStaying)
        {
            // Only from the second staying frame on; it keeps the agent at the tank although
            // RefreshDestination still sends it to the leader.
            RecallAgent();
        }
        else if (!isStaying && Agent.Corners.Count is 1 or 2)
        {
            // On the last leg it brakes for where it will stay, not for the leader itself.
            drivingTargetDistance -= followDistance;
        }
    }

    private void DriveOrStayAt(Transform place, float radius)
    {
        // The limit depends on the previous state, so the tank does not stop and start at the
        // edge: with a radius of 15 it halts below 15 and then holds until the distance reaches
        // 20.
        isStaying = DistanceTo(place) < radius + (isStaying ? StayingSlack : 0f);
        if (isStaying)
            (drivingTargetAngle, drivingTargetDistance) = (Calculate_2D_Angle(place.Position + place.Forward * FarAhead), 0f);
        else
            Set_Driving_Target_Angle_And_Distance();
    }

    private void Get_Follow_Transform()
    {
        Transform? leader = Settings_Script.Follow_Target.IfAlive();
        followBodyTransform = leader?.GetInChildren<Body>()?.Transform;
        (defensiveType, isStaying) = (followBodyTransform is null ? OnWayPoints : Following, false);
        if (defensiveType == Following)
            return;

        // Having no leader at all is an ordinary patrol and is not reported.
        if (leader is not null)
            Log.Error("'Follow Target' has no rigidbody. AI cannot follow the target tank.");

        Set_WayPoints();
        Update_Next_WayPoint();
    }

    private void Set_WayPoints()
    {
        if (Settings_Script.WayPoint_Pack.IfAlive() is { Children.Count: > 0 } pack)
        {
            wayPoints = [.. pack.Children];
            return;
        }

        // Without a pack, the tank's own pose becomes the only waypoint, so it guards the spot and
        // the facing it has now.
        wayPoints = [new SceneObject("Waypoint (1)", Top).Transform];
        wayPoints[0].Pose = Transform.Pose;
    }

    private void Update_Next_WayPoint()
    {
        bool isRandom = Settings_Script.Patrol_Type == AI_Settings_Unit.AtRandom;
        // In order, -1 leads to 0 and the last index wraps to 0; at random, the current waypoint
        // can be drawn again.
        nextWayPoint = isRandom ? Chance.Range(0, wayPoints.Length) : (nextWayPoint + 1) % wayPoints.Length;
        Agent.GoTo(WayPoint.Position);
    }

    private void RefreshDestination(Vector3 destination)
    {
        updateDestinationCount += Clock.DeltaTime;
        if (updateDestinationCount <= updateDestinationPeriod)
            return;

        updateDestinationCount = 0f;
        Agent.GoTo(destination);
    }

    private float DistanceTo(Transform place) => Vector3.Distance(Transform.Position, place.Position);
}
