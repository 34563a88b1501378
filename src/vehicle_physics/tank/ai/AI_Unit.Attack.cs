/*
 * Takes a target from its choice to the shot. Set_Target stores what headquarters or the commander
 * picked, and Search_Target looks for it about once a second. Seeing it leads through BeginAttack
 * from Patrolling to Attacking; a wreck, or too long out of sight, leads back through Lost_Target.
 * Chase_Mode and Breakthrough_Mode see to the driving and call DecideOnFire, which sets
 * OpenFire_Flag and has the guns' lines tested.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

// Seeing a target, closing with it and deciding when the guns may fire.
public sealed partial class AI_Unit
{
    private const float searchingInterval = 1f;
    private const float MuzzleTestInterval = 2f;
    private const float AlertSeconds = 5f;

    /// <summary>Within this of the nose, the turret does the aiming and the hull stays as it is.</summary>
    private const float FrontalArc = 60f;

    /// <summary>The guns count as laid within this many degrees.</summary>
    public float Fire_Angle = 2f;

    /// <summary>The guns need a clear line to the target.</summary>
    public bool Direct_Fire = true;

    /// <summary>Seconds of aiming before each shot.</summary>
    public float Fire_Count = 0.5f;

    private List<Bullet_Generator_Unit> bulletGeneratorScripts = [];
    private Transform? targetRootTransform;
    private float targetUpperOffset;
    private float targetDistance;
    private float searchingCount;
    private float castRayCount;
    private int Wake_Up_Timer_ID;

    public Transform? Target_Transform { get; private set; }

    /// <summary>The target came from the commander, and counts as seen.</summary>
    public bool Is_Sharing_Target { get; set; }

    public bool Detect_Flag { get; private set; }

    /// <summary>Seconds until an unseen target is given up.</summary>
    public float Losing_Count { get; private set; }

    /// <summary>It was hit a moment ago, and so sees all round and at any distance.</summary>
    public bool Wakeful_Flag { get; private set; }

    public bool OpenFire_Flag { get; private set; }

    public bool GunsCanAim { get; private set; }

    public void Set_Target(AI_Headquaters_Helper_Unit enemy)
    {
        // A repeated order for the same hull must not restart the attack.
        if (Target_Transform == enemy.Body_Transform)
            return;

        // Must come before the assignment, since it clears the target fields along with the old
        // attack.
        Lost_Target();
        (Target_Transform, targetRootTransform) = (enemy.Body_Transform, enemy.Transform.Root);
        targetUpperOffset = enemy.Visibility_Upper_Offset;
    }

    public bool Check_for_Assigning(AI_Headquaters_Helper_Unit enemy) => enemy.Body_Transform is { } hull
        && IsClear(eyeTransform.Position, hull.Position + hull.Up * enemy.Visibility_Upper_Offset, hull.Root);

    public void Lost_Target()
    {
        if (!Settings_Script.Breakthrough)
            RecallAgent();

        (Action_Type, updateDestinationCount, searchingCount) = (Patrolling, 0f, 0f);
        Target_Transform = targetRootTransform = null;
        Detect_Flag = OpenFire_Flag = isStaying = false;
        Losing_Count = Settings_Script.Lost_Count;
        currentMaxSpeedRate = Max_Speed_Rate * Settings_Script.Patrol_Speed_Rate;
        aimingScript?.AI_Lock_Off();
        if (defensiveType == OnWayPoints)
            Agent.GoTo(WayPoint.Position);
    }

    public IEnumerator<Wait> Wake_Up_Timer()
    {
        Wakeful_Flag = true;
        int id = ++Wake_Up_Timer_ID;
        yield return Wait.Seconds(AlertSeconds);
        // Only the latest timer may end the alert. After hits at 0 and 3 seconds, the first timer
        // ends at 5, finds a newer ID and leaves the flag on; the second clears it at 8.
        Wakeful_Flag = id != Wake_Up_Timer_ID;
    }

    /// <summary>
    /// Comparing roots makes a hit on any part of the target's own tank count as a clear line.
    /// </summary>
    private static bool IsClear(Vector3 from, Vector3 to, Transform? targetRoot) =>
        !Cast.Line(from, to, out RayHit hit, LayerUtility.TankLayerMask, Triggers.Ignore) || hit.Transform.Root == targetRoot;

    private void Search_Target()
    {
        searchingCount -= Clock.DeltaTime;
        if (searchingCount > 0f)
            return;

        searchingCount = searchingInterval;
        if (Target_Transform!.IsWreck())
        {
            // Give_Order passes over a tank whose Detect_Flag is set, so the old target must be
            // dropped first.
            Lost_Target();
            AI_Headquaters_Unit.Instance?.Give_Order();
            return;
        }

        Vector3 point = Target_Transform!.Position + Target_Transform.Up * targetUpperOffset;
        // Measured only here, so Chase_Mode and DecideOnFire work with a distance that can be
        // about a second old.
        targetDistance = Vector3.Distance(eyeTransform.Position, point);
        Detect_Flag = Is_Sharing_Target
            || ((targetDistance < Settings_Script.Visibility_Radius || Wakeful_Flag) && Cast_Line_For_Searching(point));
        if (Action_Type == Attacking)
            KeepOrLoseTarget();
        else if (Detect_Flag)
            BeginAttack();
    }

    private bool Cast_Line_For_Searching(Vector3 point)
    {
        // The blind spot holds only on patrol. Once attacking, or just after a hit, the tank also
        // sees behind itself.
        bool isInBlindSpot = Action_Type == Patrolling && !Wakeful_Flag
            && StraightBack - MathF.Abs(Calculate_2D_Angle(point)) < Settings_Script.Dead_Angle;
        return !isInBlindSpot && IsClear(eyeTransform.Position, point, targetRootTransform);
    }

    private void BeginAttack()
    {
        Action_Type = Attacking;
        // In a breakthrough the route and speed stay as they are, and only the aiming turns to the
        // target.
        if (!Settings_Script.Breakthrough)
        {
            RecallAgent();
            (isStaying, updateDestinationCount) = (false, float.PositiveInfinity);
            currentMaxSpeedRate = Max_Speed_Rate * Settings_Script.Combat_Speed_Rate;
        }

        aimingScript?.AI_Lock_On(Target_Transform!);
    }

    private void KeepOrLoseTarget()
    {
        // This runs once per search, so an unseen one costs the whole interval and the frame time.
        // With 20 seconds and frames of 0.02, each takes 1.02, and the 20th in a row gives the
        // target up.
        Losing_Count = Detect_Flag ? Settings_Script.Lost_Count : Losing_Count - Clock.DeltaTime - searchingInterval;
        if (Losing_Count < 0f)
            Lost_Target();
    }

    private void Chase_Mode()
    {
        RefreshDestination(Target_Transform!.Position);
        // Null means that no test was due, so the last answer stands.
        GunsCanAim = DecideOnFire() ?? GunsCanAim;

        bool holdsPlace = float.IsPositiveInfinity(Settings_Script.Approach_Distance);
        // Being near is not enough: until the guns can aim, the tank drives on. An infinite
        // distance is met from anywhere and skips that condition.
        bool hasApproached = targetDistance < Settings_Script.Approach_Distance && (holdsPlace || GunsCanAim);
        if (!hasApproached)
        {
            Set_Driving_Target_Angle_And_Distance();
            return;
        }

        float angle = Calculate_2D_Angle(Target_Transform.Position);
        drivingTargetDistance = 0f;
        // With an offset of 20, a target at 90 asks for a turn of 70, which leaves it 20 off the
        // nose. At 40 the hull stays as it is, unless it holds its place; then it turns by 20.
        drivingTargetAngle =
            !holdsPlace && MathF.Abs(angle) < FrontalArc ? 0f : angle - Maths.Sign(angle) * Settings_Script.Face_Offest_Angle;
    }

    private void Breakthrough_Mode()
    {
        Patrol();
        DecideOnFire();
    }

    /// <returns>Whether a gun can reach the target, or null between two tests.</returns>
    private bool? DecideOnFire()
    {
        OpenFire_Flag = Detect_Flag && targetDistance < Settings_Script.OpenFire_Distance;
        // Out of range or unseen, the answer is false. With Direct_Fire off, being in range is
        // enough and no line is tested.
        if (!OpenFire_Flag || !Direct_Fire)
            return OpenFire_Flag;

        castRayCount += Clock.Step;
        if (castRayCount <= MuzzleTestInterval)
            return null;

        castRayCount = 0f;
        return Set_Can_Aim();
    }

    private bool Set_Can_Aim()
    {
        bool canAnyAim = false;
        // There is no early exit, because each gun needs its own Can_Aim.
        foreach (Bullet_Generator_Unit generator in bulletGeneratorScripts)
        {
            if (!generator.IsAlive() || aimingScript is null)
                continue;

            generator.Can_Aim = IsClear(generator.Transform.Position, aimingScript.Target_Position, targetRootTransform);
            canAnyAim |= generator.Can_Aim;
        }

        return canAnyAim;
    }
}
