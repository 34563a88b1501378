/*
 * Keeps Target_Position up to date and tells the turrets and guns below the hull when to track it.
 * Player input or the AI sets a target and a Mode, and Switch_Mode passes the mode on to each
 * GunLayingUnit, which then reads the point by itself. Code that writes Mode directly must call
 * Switch_Mode afterwards, as Enter does, or the drivers keep their former state.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>On the hull: owns the point that all turrets and guns of the tank are laid on.</summary>
public sealed partial class Aiming_Control_Unit : ControlledUnit
{
    public const int AtRest = 0;
    public const int FreeAiming = 1;
    public const int LockedOn = 2;

    /// <summary>A turret or gun is ready to fire while it has no further than this to turn.</summary>
    public float OpenFire_Angle = 180f;

    /// <summary>Off, the turrets and guns follow the two turn rates and not the target.</summary>
    public bool Use_Auto_Turn;

    public bool Use_Auto_Lead;
    public float Aiming_Blur_Multiplier = 1f;
    public bool reticleAimingFlag;
    public int Mode = AtRest;
    public Vector3 Target_Position;
    public Transform? Target_Transform;
    public Body? Target_Rigidbody;

    /// <summary>Its x is added to the turrets' angle, and its y to the guns'.</summary>
    public Vector3 Adjust_Angle;

    public float Turret_Speed_Multiplier = 1f;
    public bool TargetPositionClamp;
    public float Turret_Turn_Rate;
    public float Cannon_Turn_Rate;

    /// <summary>
    /// Empty until WhenStarted, so a mode switched before then reaches no turret or gun.
    /// </summary>
    private List<GunLayingUnit> drivers = [];
    private Aiming_Control_Input_00_Base_Unit? deviceInput;
    private Body? thisRigidbody;
    /// <summary>
    /// Measured along the target's own axes, so the point aimed at turns with the target.
    /// </summary>
    private Vector3 targetOffset;

    public override void Get_AI_Unit(AI_Unit ai)
    {
        base.Get_AI_Unit(ai);
        (Use_Auto_Turn, Use_Auto_Lead, Aiming_Blur_Multiplier, OpenFire_Angle) = (true, true, 1f, ai.Fire_Angle);
    }

    public override void Selected(bool isSelected)
    {
        base.Selected(isSelected);
        if (isSelected)
            UI_HP_Bars_Target_Unit.Instance?.Get_Aiming_Script(this);
    }

    public override void Set_Input_Script(int type)
    {
        base.Set_Input_Script(type);
        // Types without a case, InputTypes.AI among them, get no device, and EachFrame then skips
        // reading one.
        deviceInput = type switch
        {
            InputTypes.KeyboardStepwise or InputTypes.KeyboardPressing => new Aiming_Control_Input_01_Mouse_Keyboard_Unit(),
            InputTypes.SingleStick => new Aiming_Control_Input_02_For_Single_Stick_Drive_Unit(),
            InputTypes.TwinSticks => new Aiming_Control_Input_03_For_Twin_Sticks_Drive_Unit(),
            InputTypes.Triggers => new Aiming_Control_Input_04_For_Triggers_Drive_Unit(),
            _ => null,
        };
        deviceInput?.Prepare(this);
    }

    public void Switch_Mode()
    {
        // Only LockedOn keeps a target, so the target has to be set before that mode is entered,
        // as AI_Lock_On does.
        if (Mode is AtRest or FreeAiming)
            (Target_Transform, Target_Rigidbody) = (null, null);

        foreach (GunLayingUnit driver in drivers)
        {
            if (Mode == AtRest)
                driver.Stop_Tracking();
            else if (Mode is FreeAiming or LockedOn)
                driver.Start_Tracking();
        }
    }

    /// <summary>
    /// Call only with a target set. For a wreck the target is dropped but the point stays where it
    /// was; Mode does not change.
    /// </summary>
    public void Update_Target_Position()
    {
        if (Target_Transform!.IsWreck())
            Target_Transform = null;
        else
            Target_Position = Target_Transform!.Pose * targetOffset;
    }

    public void AI_Lock_On(Transform target)
    {
        (Target_Transform, Target_Rigidbody) = (target, target.Get<Body>());
        Enter(LockedOn);
    }

    public void AI_Lock_Off() => Enter(AtRest);

    public void AI_Random_Offset()
    {
        // Up to half a unit along the target's x, 0 to 1 up and up to 1 along its z. The blur is
        // drawn between half and one and a half times normal.
        targetOffset = new Vector3(Chance.Range(-0.5f, 0.5f), Chance.Value, Chance.Range(-1f, 1f));
        Aiming_Blur_Multiplier = Chance.Range(0.5f, 1.5f);
    }

    public void MainBody_Destroyed_Linkage()
    {
        inputScript?.DestroyComponent();
        DestroyComponent();
    }

    protected override void WhenStarted()
    {
        thisRigidbody = Get<Body>();
        drivers = GetAllInChildren<GunLayingUnit>();
        // For the AI, the value from Get_AI_Unit stands.
        if (inputType != InputTypes.AI)
            Use_Auto_Lead = General_Settings_Unit.Use_Auto_Lead;

        BindInput();
        inputScript?.AimingControlPrepare(this);
    }

    protected override void EachFrame()
    {
        // Selection gates only the input; the target point of an unselected tank is still updated
        // in the physics step.
        if (!Is_Selected)
            return;

        inputScript?.AimingControlUpdate();
        deviceInput?.Get_Input();
    }

    protected override void EachPhysicsStep()
    {
        if (Target_Transform.IsAlive())
            Update_Target_Position();
        else if (thisRigidbody is not null)
            Target_Position += thisRigidbody.Velocity * Clock.Step;
    }

    private void Enter(int mode)
    {
        Mode = mode;
        Switch_Mode();
    }
}
