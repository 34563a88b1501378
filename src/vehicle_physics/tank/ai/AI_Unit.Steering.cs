namespace Pelloran.Ironrut;

// From the agent's route to the two orders for the drive, and getting out of a jam.
public sealed partial class AI_Unit
{
    private const float StraightBack = 180f;

    /// <summary>The bends for which it slows right down: when it is heading straight, and when it is already turning.</summary>
    private const float SharpBend = 30f;

    private const float SharpBendWhileTurning = 45f;
    private const float EscapeSeconds = 20f;

    /// <summary>With the heading further off than this, the tank turns on the spot.</summary>
    public float Pivot_Turn_Angle = 45f;

    public float Min_Target_Angle = 2.5f;
    public float Min_Turn_Rate;
    public float Max_Turn_Rate = 1f;
    public float Min_Speed_Rate;
    public float Max_Speed_Rate = 1f;

    /// <summary>How far before a corner it begins to brake.</summary>
    public float SlowDown_Range = 15f;

    /// <summary>Left where the tank got stuck, for routes to go round.</summary>
    public SceneObject? Obstacle_Prefab;

    /// <summary>Seconds of being blocked after which it tries another way.</summary>
    public float Stuck_Count = 2f;

    private float drivingTargetAngle;
    private float drivingTargetDistance;
    private float drivingNextCornerAngle;
    private float currentMaxSpeedRate;
    private bool isEscapingFromStuck;

    public float Speed_Order { get; private set; }

    /// <summary>Positive is to the right.</summary>
    public float Turn_Order { get; private set; }

    public void Escape_From_Stuck()
    {
        RecallAgent();
        if (Action_Type == Attacking && !Settings_Script.Breakthrough)
            TryBlockingTheWay(oneIn: 2);
        else if (defensiveType == OnWayPoints && !TryBlockingTheWay(oneIn: 3))
            Update_Next_WayPoint();
    }

    private bool TryBlockingTheWay(int oneIn)
    {
        if (isEscapingFromStuck || Obstacle_Prefab is null || Chance.Range(0, oneIn) != 0)
            return false;

        StartRoutine(Create_NavMeshObstacle_Object(Obstacle_Prefab));
        return true;
    }

    private IEnumerator<Wait> Create_NavMeshObstacle_Object(SceneObject template)
    {
        isEscapingFromStuck = true;
        template.Instantiate(Transform.Position, Transform.Rotation);
        yield return Wait.Seconds(EscapeSeconds);
        isEscapingFromStuck = false;
    }

    private float Calculate_2D_Angle(Vector3 point) =>
        Transform.PointToLocal(point).Horizontal is { HasDirection: true } way ? way.Yaw : 0f;

    private void Set_Driving_Target_Angle_And_Distance()
    {
        IReadOnlyList<Vector3> corners = Agent.Corners;
        if (corners.Count == 0)
        {
            drivingTargetAngle = drivingTargetDistance = 0f;
            return;
        }

        Vector3 corner = corners[Math.Min(1, corners.Count - 1)];
        drivingTargetAngle = Calculate_2D_Angle(Agent.Transform.Position);
        drivingTargetDistance = Vector3.Distance(Transform.Position, corner);
        drivingNextCornerAngle = corners.Count > 2 ? Maths.Angle(corner - Transform.Position, corners[2] - corner) : StraightBack;
    }

    private void Auto_Drive()
    {
        (float error, float side) = (MathF.Abs(drivingTargetAngle), Maths.Sign(drivingTargetAngle));
        if (error <= Min_Target_Angle)
        {
            (Turn_Order, Speed_Order) = (0f, SpeedFor(SharpBend, share: 1f));
        }
        else if (error <= Pivot_Turn_Angle)
        {
            float turn = Maths.Lerp(Min_Turn_Rate, Max_Turn_Rate, error / Pivot_Turn_Angle);
            (Turn_Order, Speed_Order) = (side * turn, SpeedFor(SharpBendWhileTurning, share: 1f - turn));
        }
        else
        {
            (Turn_Order, Speed_Order) = (side, 0f);
        }
    }

    private float SpeedFor(float sharpBend, float share)
    {
        if (drivingTargetDistance == 0f)
            return 0f;

        float atCorner = Maths.Lerp(Max_Speed_Rate, Min_Speed_Rate, drivingNextCornerAngle / sharpBend);
        float speed = share * Maths.Lerp(atCorner, Max_Speed_Rate, drivingTargetDistance / SlowDown_Range);
        return MathF.Max(MathF.Min(speed, currentMaxSpeedRate), Min_Speed_Rate);
    }
}
