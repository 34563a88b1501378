/*
 * Turns the hub of one steered wheel. While the tank takes orders and is not stopped, each frame
 * reads a steering input, scales it to a goal angle, moves the current angle towards that goal at
 * a limited rate, and hands it to the spring of the hinge. Set_Input_Script decides where the
 * input comes from.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;

/// <summary>The hub of a steered wheel, which the spring of its hinge turns.</summary>
public sealed class Steer_Wheel_Unit : ControlledUnit
{
    public float Reverse = 1f;
    public float Max_Angle = 35f;
    public float Rotation_Speed = 45f;
    public float Horizontal_Input;

    private Hinge hinge = null!;
    private Drive_Control_Unit? driveScript;
    private Steer_Wheel_Input_00_Base_Unit? steeringInput;
    private float currentAng;

    public override void Set_Input_Script(int type)
    {
        // Null is a valid outcome, also for AI without an AI script: EachFrame then steers by the
        // drive script's Turn_Brake_Rate.
        steeringInput = type switch
        {
            InputTypes.KeyboardStepwise or InputTypes.KeyboardPressing => new Steer_Wheel_Input_01_Mouse_Unit(),
            InputTypes.SingleStick => new Steer_Wheel_Input_02_For_Single_Stick_Drive_Unit(),
            InputTypes.TwinSticks => new Steer_Wheel_Input_03_For_Twin_Sticks_Drive_Unit(),
            InputTypes.Triggers => new Steer_Wheel_Input_04_For_Triggers_Drive_Unit(),
            InputTypes.AI when aiScript is not null => new Steer_Wheel_Input_99_AI_Unit(aiScript),
            _ => null,
        };
    }

    public void MainBody_Destroyed_Linkage() => DestroyComponent();

    protected override void WhenStarted()
    {
        hinge = Require<Hinge>();
        driveScript = GetInParents<Drive_Control_Unit>();
        BindInput();
    }

    protected override void EachFrame()
    {
        // A missing drive script counts as stopped. The spring keeps its last target meanwhile, so
        // the wheel is not straightened.
        if (!TakesOrders || driveScript is not { Stop_Flag: false })
            return;

        // The game's tanks have no steering of their own, and follow the turn that is wished of the tracks.
        Horizontal_Input = steeringInput?.Read() ?? driveScript.Turn_Brake_Rate;
        Steer();
    }

    private void Steer()
    {
        // From straight ahead, an input of 1 asks for 35 degrees, which at 45 degrees a second
        // takes about 0.78 seconds.
        currentAng = Maths.MoveTowardsAngle(currentAng, Max_Angle * Horizontal_Input, Rotation_Speed * Clock.DeltaTime);
        // Reverse is applied only here, so currentAng stays comparable with the unreversed goal.
        hinge.Spring = hinge.Spring.GetValueOrDefault() with { TargetAngle = currentAng * Reverse };
    }
}
