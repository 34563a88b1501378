/*
 * Runs the computer's tank in a fixed order each frame: HoldLeash paces the route agent, a living
 * target is searched for, the mode for Action_Type runs, and Auto_Drive comes last because it
 * reads the heading and distance left by the steps before it. Initialize gathers the components
 * and creates the agent on start. Until that has succeeded, IsReady holds back both EachFrame and
 * Reset_Settings.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Toolkit.Paths;

/// <summary>
/// The computer's driver and gunner, on a child of the hull. It steers after a route agent that runs ahead on a leash, and is given
/// its targets by the headquarters or by its commander.
/// </summary>
public sealed partial class AI_Unit : PausableUnit
{
    public const int Patrolling = 0;
    public const int Attacking = 1;
    public const string EyeName = "AI_Eye";

    private const float AgentAcceleration = 120f;
    private const float AgentTopSpeed = 64f;

    public SceneObject? NavMeshAgent_Prefab;

    /// <summary>The length of the leash at rest.</summary>
    public float Agent_Distance = 5f;

    /// <summary>By how much it is longer at full speed.</summary>
    public float Agent_Additional_Distance = 5f;

    private RouteAgent? navAgent;
    private Transform eyeTransform = null!;
    private Aiming_Control_Unit? aimingScript;
    private Drive_Control_Unit? driveControlScript;
    private AI_Hand_Unit? handScript;

    public AI_Settings_Unit Settings_Script { get; private set; } = null!;

    public int Action_Type { get; private set; } = Patrolling;

    /// <summary>It has started, and has all that it needs.</summary>
    public bool IsReady => navAgent.IsAlive() && this.IsAlive();

    /// <summary>The square of the share of its top speed at which the tank moves.</summary>
    internal float Momentum =>
        driveControlScript is { } drive ? MathF.Min(MathF.Pow(drive.Current_Velocity / drive.Max_Speed, 2f), 1f) : 0f;

    /// <summary>
    /// Use it only once CreateAgent has run; navAgent is null before that.
    /// </summary>
    private RouteAgent Agent => navAgent!;

    /// <summary>
    /// The grandparent: for a tank holding a hull that holds this object, it is the tank. With
    /// fewer levels above, the root serves.
    /// </summary>
    private Transform Top => Transform.Parent?.Parent ?? Transform.Root;

    public void Reset_Settings()
    {
        if (!IsReady)
            return;

        // Must precede Get_Follow_Transform, which advances the index, so that an ordered patrol
        // begins again at waypoint 0.
        nextWayPoint = -1;
        Get_Follow_Transform();
        Lost_Target();
    }

    public void MainBody_Destroyed_Linkage()
    {
        // The agent hangs under Top and not under this object, so it has to be destroyed
        // separately.
        navAgent?.SceneObject.Destroy();
        SceneObject.Destroy();
    }

    /// <summary>
    /// Aiming_Control_Unit answers this by switching to automatic turning and lead and by taking
    /// over the AI's firing angle.
    /// </summary>
    protected override void WhenCreated() => Top.SceneObject.SendDown(nameof(ControlledUnit.Get_AI_Unit), this);

    protected override void WhenStarted() => Initialize();

    protected override void EachFrame()
    {
        if (!IsReady)
            return;

        HoldLeash();
        if (Target_Transform.IsAlive())
            Search_Target();

        // Checked again after the search, since the target may be gone by now. Auto_Drive is
        // skipped for this frame.
        if (Action_Type == Attacking && !Target_Transform.IsAlive())
        {
            Lost_Target();
            return;
        }

        if (Action_Type == Patrolling)
            Patrol();
        else if (Settings_Script.Breakthrough)
            Breakthrough_Mode();
        else
            Chase_Mode();

        // Comes after the mode, which may have set a distance. Zero makes SpeedFor return 0, so
        // the tank stands still but can still turn.
        if (handScript is { Is_Working: true })
            drivingTargetDistance = 0f;

        Auto_Drive();
    }

    private void Initialize()
    {
        (Settings_Script, eyeTransform) = (GetInParents<AI_Settings_Unit>()!, Transform.Find(EyeName)!);
        // Leaving before CreateAgent keeps navAgent null, and so IsReady false.
        if (Settings_Script is null || eyeTransform is null)
        {
            Log.Error(Settings_Script is null ? "'AI_Unit' requires 'AI_Settings_Unit' in the top object." : "'AI_Eye' can not be found. ");
            DestroyComponent();
            return;
        }

        (aimingScript, driveControlScript) = (GetInParents<Aiming_Control_Unit>(), GetInParents<Drive_Control_Unit>());
        handScript = GetInChildren<AI_Hand_Unit>();
        bulletGeneratorScripts = (Transform.Parent ?? Transform).GetAllInChildren<Bullet_Generator_Unit>();
        currentMaxSpeedRate = Max_Speed_Rate * Settings_Script.Patrol_Speed_Rate;
        // The agent must exist before Get_Follow_Transform, which may send it to the first
        // waypoint straight away.
        CreateAgent();
        Get_Follow_Transform();
        Settings_Script.AI_State_Text?.SceneObject.GetOrAdd<UI_AIState_Control_Unit>().Get_AI_Script(this);
        if (Settings_Script.Commander.IsAlive())
            SceneObject.Add(new AI_Share_Target_Unit { AI_Script = this });
    }

    private void CreateAgent()
    {
        SceneObject guide = NavMeshAgent_Prefab?.Instantiate(Top) ?? new SceneObject("AI_Agent", Top);
        guide.Transform.Pose = Transform.Pose;
        navAgent = guide.GetOrAdd<RouteAgent>();
        navAgent.Acceleration = AgentAcceleration;
    }

    /// <summary>
    /// The agent slows as it draws ahead and stops at the end of the leash. With the default
    /// lengths and the tank at rest, a lead of 2.5 gives half of AgentTopSpeed, 32, and a lead of 5
    /// gives 0. At half speed Momentum is 0.25 and the leash 6.25. Past 10, the full length, the
    /// agent is put back at the tank.
    /// </summary>
    private void HoldLeash()
    {
        float navAgentDistance = Vector3.Distance(Agent.Transform.Position, Transform.Position);
        if (navAgentDistance > Agent_Distance + Agent_Additional_Distance)
            Agent.NextPosition = Transform.Position;
        else
            Agent.Speed = AgentTopSpeed * Maths.Clamp01(1f - navAgentDistance / (Agent_Distance + Agent_Additional_Distance * Momentum));
    }

    private void RecallAgent() => Agent.Warp(Transform.Position);
}
